import { ticked, tickedIn, type Ticks } from '@/core/forms/lists';
import type { Facility } from '@/core/records/community';
import { formatReading } from '@/core/time/clockReading';
import { DateLib } from '@/core/time/dates';
import { readingNow } from '@/core/time/readingNow';

import type { CommunityRecord, DndCaller, ReportTime } from './records';

/** The server keeps the time of the daily report as seconds after midnight. */
const reportTimeOf = (seconds: Facility['assist_report_time']): ReportTime =>
  seconds == null || seconds === '' || Number(seconds) === -1
    ? -1
    : DateLib.utc(Number(seconds) * 1000).format('HH:mm');

function secondsOf(time: ReportTime | '') {
  if (time === -1 || time === '') return -1;
  const [hours = 0, minutes = 0] = time.split(':').map(Number);
  return hours * 3600 + minutes * 60;
}

/** The record as the screens of the administration work on it. */
export function toRecord(facility: Facility, dndPrefs: readonly DndCaller[]) {
  const reportTime = reportTimeOf(facility.assist_report_time);
  const selectedDndCallPref = (facility.dnd_calls_from ?? '')
    .split(',')
    .flatMap((value) => dndPrefs.find((caller) => caller.value === value) ?? []);
  const record: CommunityRecord = {
    ...facility,
    facility_id: facility.id,
    pic_uri: facility.profile_picture?.url ?? '',
    assist_report_time: reportTime,
  };
  return {
    facility: record,
    lineup: facility.lineup ?? '',
    selectedDndCallPref,
    reportTime,
  };
}

const hourText = (time: string | null | undefined) =>
  formatReading(time ? `2000-01-01T${time}` : readingNow(), 'h:mm A');

/** Hours that nobody has chosen yet begin at the time of now. */
export const dndHours = ({ dnd_start, dnd_end }: Pick<Facility, 'dnd_start' | 'dnd_end'>) => [
  hourText(dnd_start),
  hourText(dnd_end),
];

/** Of a community's record: which of its fields stands for which call, as "FROM_STAFF". */
type Flags = Readonly<Record<string, string>>;
type Settings = Record<string, unknown>;

const entriesOf = (text: string | null | undefined) =>
  text?.split(',').filter((entry) => entry && entry !== 'NONE') ?? [];
/** Also of those whose calls connect without an answer, who are listed as "STAFF". */
const roleOf = (call: string) => call.replace(/^(FROM|TO)_/, '');

function callsByRole(facility: CommunityRecord, flags: Flags) {
  const calls = Object.entries(flags).flatMap(([flag, call]) => (facility[flag] ? call : []));
  const all = [...calls, ...entriesOf(facility.allow_auto_connect)];
  return Object.fromEntries(
    all.map(roleOf).map((role) => [`calls ${role}`, all.filter((call) => roleOf(call) === role).join()]),
  );
}

const listed = (name: string, entries: readonly string[] = []) => ticked(entries.map((entry) => `${name} ${entry}`));
const listIn = (settings: Settings, name: string) =>
  tickedIn(settings as Ticks).flatMap((field) => (field.startsWith(`${name} `) ? field.slice(name.length + 1) : []));

/**
 * What the screens may change, for `editsOf`: the entries of a list are fields of their own, and what belongs together is
 * one, such as a role's calls and whether they connect without an answer.
 */
export const settingsOf = (facility: CommunityRecord, callers: readonly DndCaller[], flags: Flags): Settings => ({
  dnd_start: facility.dnd_start,
  dnd_end: facility.dnd_end,
  dnd_disabled: facility.dnd_disabled,
  assist_report_time: secondsOf(facility.assist_report_time),
  ...listed('reportee', entriesOf(facility.assist_reportee_types)),
  ...listed('reportee', facility.assist_reportee_emails?.filter(Boolean)),
  ...listed(
    'dnd',
    callers.map(({ value }) => value),
  ),
  ...callsByRole(facility, flags),
});

const isEmail = (reportee: string) => reportee.includes('@');

/** The changes as the server takes them: lists go whole, as they are in the record under the changes. */
export function requestOf(whole: Settings, changes: Settings, flags: Flags): Settings {
  const calls = Object.keys(whole).flatMap((name) =>
    name.startsWith('calls ') ? entriesOf(whole[name] as string | undefined) : [],
  );
  // The report goes to everybody of some kind or to single people: what was added here decides.
  const [added] = listIn(changes, 'reportee');
  const reportees = listIn(whole, 'reportee').filter((one) => !added || isEmail(one) === isEmail(added));
  const fieldsOf = (name: string): Settings => {
    const [list, entry] = name.split(' ');
    if (list === 'dnd') return { dnd_allow_calls_from: listIn(whole, 'dnd').join() };
    if (list === 'reportee')
      return {
        assist_reportee_types: reportees.filter((one) => !isEmail(one)).join(),
        assist_reportee_emails: reportees.filter(isEmail).join(),
      };
    if (list !== 'calls') return { [name]: changes[name] };
    const ofRole = Object.entries(flags).filter(([, call]) => roleOf(call) === entry);
    return {
      ...Object.fromEntries(ofRole.map(([flag, call]) => [flag, calls.includes(call)])),
      allow_auto_connect: calls.filter((call) => roleOf(call) === call).join(),
    };
  };
  return Object.assign({}, ...Object.keys(changes).map(fieldsOf)) as Settings;
}

/** Only what was changed is sent: the rest may be newer on the server, or never have been set. */
export const changesOf = <Fields extends object>(stored: Partial<Fields>, settings: Fields) =>
  Object.fromEntries(
    Object.entries(settings).filter(([name, value]) => value != null && value !== stored[name as keyof Fields]),
  ) as Partial<Fields>;
