import type { Resident } from '@/core/records/residents';

import { listOf } from './callLists';

export const reminderOptions = [
  { id: 'REMINDERS', name: 'Enable Notifications' },
  { id: 'TV_ON', name: 'Enable TV Turn On' },
  { id: 'SMS', name: 'Enable SMS' },
];
type ReminderOption = (typeof reminderOptions)[number];

/** How notifications reach a resident; nothing when they don't. */
export function chosenReminders({ reminder_preferences }: Partial<Resident>) {
  const ids = listOf(reminder_preferences);
  if (!ids.includes('REMINDERS')) return [];
  return ids.flatMap((id) => reminderOptions.find((option) => option.id === id) ?? []);
}

/** As the servers keep it: whoever gets notifications gets the remote's chime too. */
export const storedReminders = (chosen: readonly ReminderOption[]) =>
  chosen.some(({ id }) => id === 'REMINDERS') ? [...chosen.map(({ id }) => id), 'REMOTE_CHIME'].join(',') : 'NONE';
