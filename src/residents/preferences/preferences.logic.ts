import type { Resident } from '@/core/records/residents';

import { listOf } from '../shared/callLists';

const isEnabled = (on: boolean) => (on ? 'Enabled' : 'Disabled');

export const remindersSummary = ({ active, reminder_preferences }: Partial<Resident>) =>
  isEnabled(active === true && listOf(reminder_preferences).includes('REMINDERS'));

/** Whether anybody whom the package knows can call the resident or be called. */
export function callsSummary({ video_call_preferences }: Partial<Resident>, modules: readonly string[] = []) {
  const ignored = [
    'CARE_GIVER',
    'DOCTOR',
    ...(modules.includes('ResidentResidentVideoCall') ? [] : ['RESIDENT']),
    ...(modules.includes('Family') ? [] : ['FAMILY']),
  ];
  const options = listOf(video_call_preferences).filter(
    (option) => !ignored.some((role) => [`TO_${role}`, `FROM_${role}`].includes(option)),
  );
  return isEnabled(options.length > 0);
}

const reminderOptions = [
  { id: 'REMINDERS', name: 'Enable Notifications' },
  { id: 'TV_ON', name: 'Enable TV Turn On' },
  { id: 'SMS', name: 'Enable SMS' },
];
export type ReminderOption = (typeof reminderOptions)[number];
export { reminderOptions };

export const chosenReminders = ({ reminder_preferences }: Partial<Resident>) =>
  listOf(reminder_preferences).flatMap((id) => reminderOptions.find((option) => option.id === id) ?? []);

/** As the servers keep it: whoever gets notifications gets the remote's chime too. */
export const storedReminders = (chosen: readonly ReminderOption[]) =>
  chosen.some(({ id }) => id === 'REMINDERS') ? [...chosen.map(({ id }) => id), 'REMOTE_CHIME'].join(',') : 'NONE';
