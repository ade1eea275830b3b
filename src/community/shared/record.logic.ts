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

const valuesOf = (callers: readonly DndCaller[] = []) => callers.map(({ value }) => value).join(',');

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

/** What the screens may change, as the server takes it. `flags` are the record's call permissions. */
export const settingsOf = (
  facility: CommunityRecord,
  callers: readonly DndCaller[] | undefined,
  flags: readonly string[],
): Record<string, unknown> => ({
  dnd_start: facility.dnd_start,
  dnd_end: facility.dnd_end,
  dnd_disabled: facility.dnd_disabled,
  dnd_allow_calls_from: valuesOf(callers),
  allow_auto_connect: facility.allow_auto_connect,
  assist_report_time: secondsOf(facility.assist_report_time),
  assist_reportee_emails: facility.assist_reportee_emails?.join(','),
  assist_reportee_types: facility.assist_reportee_types,
  ...Object.fromEntries(flags.map((flag) => [flag, facility[flag]])),
});

/** Only what was changed is sent: the rest may be newer on the server, or never have been set. */
export const changesOf = <Fields extends object>(stored: Partial<Fields>, settings: Fields) =>
  Object.fromEntries(
    Object.entries(settings).filter(([name, value]) => value != null && value !== stored[name as keyof Fields]),
  ) as Partial<Fields>;
