import type { DailyCheckin } from '@/core/api/residentApi';
import type { Id } from '@/core/records/common';
import type { ListItem } from '@/core/records/lists';
import type { Relative } from '@/core/records/residents';
import type { DailyCheckInDraft } from '@/core/store/dailyCheckIn';
import { fill } from '@/core/text/fill';
import { addToReading, type ClockReading, clockReading, minutesBetween, storedReading } from '@/core/time/clockReading';

import { intervalText } from '../shared/checkIn.logic';

/** `title` and `message` are what the TV shows. */
export interface CheckInTexts {
  title?: string;
  message?: string;
  photo_message?: string;
  photoIncludeOptions?: PhotoOption[];
}
export interface PhotoOption {
  id: string;
  name: string;
  desc?: string;
  disclaimer?: string;
  disclaimer_confirm?: string;
}

export const TOO_EARLY = 'Alert Time should be set after the Start Time.';

/** A picked time of day on the day of another reading. */
export const onDayOf = (day: ClockReading, time: ClockReading): ClockReading =>
  `${day.slice(0, 10)}T${time.slice(11, 16)}:00`;

export const nameOf = ({ user, admin }: Relative) => `${user.name || user.email || ''}${admin ? ' (admin)' : ''}`;

/** An existing check-in, as the review page changes it. */
export function draftFromRecord(checkIn: DailyCheckin): DailyCheckInDraft {
  const alert_time = clockReading(checkIn.start_date);
  const interval = Number(checkIn.alert_frequency);
  return {
    mode: 'edit',
    id: checkIn.id,
    alert_time,
    start_time: alert_time && addToReading(alert_time, -(checkIn.alert ?? 0), 'minute'),
    includePhoto: checkIn.photo_ack ?? false,
    alertInterval: interval ? { id: interval, name: intervalText(interval).trim() } : undefined,
    dciOwnerEmail: checkIn.primary_admin_email,
  };
}

/** The interval in force stays on offer, also when the server no longer lists it. */
export const withChosen = (options: readonly ListItem[], chosen: ListItem | undefined) =>
  chosen && !options.some(({ id }) => id === chosen.id) ? [...options, chosen] : options;

export interface Settings {
  /** One field, since the alert has to come after the start. */
  times: { start: ClockReading; alert: ClockReading };
  photo: boolean;
  interval: ListItem | undefined;
  owner: string;
}

/** The settings of a stored check-in; what it lacks is as `shown` on the page. */
export function settingsOf(checkIn: DailyCheckin, shown: Settings): Settings {
  const { start_time, alert_time, includePhoto = false, alertInterval, dciOwnerEmail } = draftFromRecord(checkIn);
  return {
    times: start_time && alert_time ? { start: start_time, alert: alert_time } : shown.times,
    photo: includePhoto,
    interval: alertInterval,
    owner: dciOwnerEmail || shown.owner,
  };
}

export interface CheckInChoices extends Settings {
  id: Id | number | undefined;
  residentId: Id;
  residentName: string;
}

/** The alert counts as the reminder's time; the check-in starts that many minutes before. */
export const reminderForm = (
  { times: { start, alert }, ...choices }: CheckInChoices,
  communityId: Id | null,
  texts: CheckInTexts | undefined,
) => ({
  reminder_id: choices.id ?? '',
  facility_id: communityId,
  daily_checkin: true,
  label: fill(texts?.title, { RESIDENT_NAME: choices.residentName }),
  message: (choices.photo ? texts?.photo_message : texts?.message) ?? '',
  version: 2,
  by_family: true,
  wellness_check: true,
  global: false,
  sound: true,
  repeat_new: JSON.stringify({ type: 'Every Day' }),
  action_alert: 'NONE',
  action_trigger: 'MIRUN_BUTTON',
  notify_type: '',
  auto_dismiss: 0,
  start_date: storedReading(onDayOf(alert, alert)),
  alert: minutesBetween(onDayOf(start, start), onDayOf(alert, alert)),
  subscriber_ids_2: `Resident:${choices.residentId}`,
  alert_frequency: choices.interval?.id ?? '',
  photo_ack: choices.photo,
  primary_admin_email: choices.owner,
});

const chosen = ['start_date', 'alert', 'alert_frequency', 'photo_ack', 'primary_admin_email'] as const;

/** Whether a stored check-in is as it was sent. */
export const holds = (checkIn: DailyCheckin, sent: ReturnType<typeof reminderForm>) =>
  chosen.every((field) => String(checkIn[field] ?? '') === String(sent[field]));
