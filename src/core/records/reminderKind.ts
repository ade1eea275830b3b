import type { Reminder } from './reminders';

export type ReminderKind =
  | 'Quick Announcement'
  | 'event'
  | 'daily check-in'
  | 'personal reminder'
  | 'wellness check'
  | 'community reminder';

/** All kinds share one record; the first mark that is there tells. */
export function reminderKind(reminder: Partial<Reminder>): ReminderKind {
  if (reminder.special_announcement) return 'Quick Announcement';
  if ('event_start_date' in reminder) return 'event';
  if (reminder.daily_checkin) return 'daily check-in';
  if (reminder.global === false) return 'personal reminder';
  return reminder.wellness_check ? 'wellness check' : 'community reminder';
}
