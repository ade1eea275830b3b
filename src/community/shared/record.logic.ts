import { ticked, tickedIn, type Ticks } from '@/core/forms/lists';
import type { Facility } from '@/core/records/community';
import { formatReading } from '@/core/time/clockReading';
import { DateLib } from '@/core/time/dates';
import { readingNow } from '@/core/time/readingNow';

import { byRole, type CallLists, listsOf } from './callLists.logic';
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
  const selectedDndCallPref = (facility.dnd_calls_from ?? '')
    .split(',')
    .flatMap((value) => dndPrefs.find((caller) => caller.value === value) ?? []);
  const record: CommunityRecord = {
    ...facility,
    facility_id: facility.id,
    pic_uri: facility.profile_picture?.url ?? '',
    assist_report_time: reportTimeOf(facility.assist_report_time),
  };
  return { facility: record, lineup: facility.lineup ?? '', selectedDndCallPref };
}

const hourText = (time: string | null | undefined) =>
  formatReading(time ? `2000-01-01T${time}` : readingNow(), 'h:mm A');

/** Hours that nobody has chosen yet begin at the time of now. */
export const dndHours = ({ dnd_start, dnd_end }: Pick<Facility, 'dnd_start' | 'dnd_end'>) => [
  hourText(dnd_start),
  hourText(dnd_end),
];

type Settings = Record<string, unknown>;

const callersIn = (settings: Settings) =>
  tickedIn(settings as Ticks).flatMap((field) => (field.startsWith('dnd ') ? field.replace('dnd ', '') : []));

/**
 * What the screens may change, for `editsOf`: each caller during do-not-disturb is a field, and so are the `calls` of each role.
 * The daily report goes to everybody of some kind or to single people: they are one field.
 */
export const settingsOf = (facility: CommunityRecord, callers: readonly DndCaller[], calls: CallLists): Settings => ({
  dnd_start: facility.dnd_start,
  dnd_end: facility.dnd_end,
  dnd_disabled: facility.dnd_disabled,
  assist_report_time: secondsOf(facility.assist_report_time),
  reportees: {
    assist_reportee_types: facility.assist_reportee_types ?? '',
    assist_reportee_emails: facility.assist_reportee_emails?.filter(Boolean).join() ?? '',
  },
  ...ticked(callers.map(({ value }) => `dnd ${value}`)),
  ...Object.fromEntries(Object.entries(byRole(calls)).map(([role, ofRole]) => [`calls ${role}`, ofRole])),
});

/** The changes as the server takes them: of a list, the whole of it with the changes made here. `chosen` is what shows here. */
export function requestOf(
  chosen: Settings,
  whole: Settings,
  changes: Settings,
  flags: Readonly<Record<string, string>>,
) {
  const ofRoles = Object.entries(whole).filter(([name]) => name.startsWith('calls '));
  const { options, autoConnect } = listsOf(Object.fromEntries(ofRoles) as Record<string, string>);
  const fieldsOf = (name: string): Settings => {
    const [list, entry = ''] = name.split(' ');
    // Two people may each have taken away one of two: the screen asks for at least one.
    if (list === 'dnd') return { dnd_allow_calls_from: callersIn(whole).join() || callersIn(chosen).join() };
    if (list === 'reportees') return changes.reportees as Settings;
    if (list !== 'calls') return { [name]: changes[name] };
    const ofRole = Object.entries(flags).filter(([, call]) => call.endsWith(`_${entry}`));
    return {
      ...Object.fromEntries(ofRole.map(([flag, call]) => [flag, options.includes(call)])),
      allow_auto_connect: autoConnect.join(),
    };
  };
  return Object.assign({}, ...Object.keys(changes).map(fieldsOf)) as Settings;
}
