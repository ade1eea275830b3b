import { ticked, tickedIn, type Ticks } from '@/core/forms/lists';
import type { Facility } from '@/core/records/community';
import { formatReading } from '@/core/time/clockReading';
import { DateLib } from '@/core/time/dates';
import { readingNow } from '@/core/time/readingNow';

import { type CallLists, callTicks, listsOf } from './callLists.logic';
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

const entriesIn = (settings: Settings, list: 'dnd ' | 'calls ') =>
  tickedIn(settings as Ticks).flatMap((field) => (field.startsWith(list) ? field.replace(list, '') : []));

/**
 * What the screens may change, for `editsOf`: each caller during do-not-disturb is a field, and so is each entry of the `calls`.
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
  ...ticked(Object.keys(callTicks(calls)).map((call) => `calls ${call}`)),
});

/** The changes as the server takes them: of a list, the whole of it with the changes made here. `chosen` is what shows here. */
export function requestOf(
  chosen: Settings,
  whole: Settings,
  changes: Settings,
  flags: Readonly<Record<string, string>>,
) {
  const { options, autoConnect } = listsOf(ticked(entriesIn(whole, 'calls ')));
  const fieldsOf = (name: string): Settings => {
    const [list, entry = ''] = name.split(' ');
    // Two people may each have taken away one of two: the screen asks for at least one.
    if (list === 'dnd')
      return { dnd_allow_calls_from: entriesIn(whole, 'dnd ').join() || entriesIn(chosen, 'dnd ').join() };
    if (list === 'reportees') return changes.reportees as Settings;
    if (list !== 'calls') return { [name]: changes[name] };
    const flag = Object.keys(flags).find((name) => flags[name] === entry);
    return {
      ...(flag && { [flag]: options.includes(entry) }),
      // Outgoing calls have nothing to do with it.
      ...(!entry.startsWith('TO_') && { allow_auto_connect: autoConnect.join() }),
    };
  };
  return Object.assign({}, ...Object.keys(changes).map(fieldsOf)) as Settings;
}
