import type { LinkedResident } from '@/core/records/residents';

const reminderPrefOptions = [
  { id: 'REMINDERS', name: 'Enable Notifications' },
  { id: 'TV_ON', name: 'Enable TV Turn On' },
  { id: 'SMS', name: 'Enable SMS' },
];

type Reminded = Pick<LinkedResident, 'reminder_preferences' | 'active'>;

/** How the resident is reminded, as the preferences screens edit it. */
export function reminderChoices({ reminder_preferences: chosen, active }: Reminded) {
  const nothing = { selectedReminderPref: [], disabledReminderPref: [] };
  if (chosen === 'NONE') return { ...nothing, disabledReminderPref: reminderPrefOptions.slice(1) };
  if (!chosen?.includes('REMINDERS')) return nothing;
  return {
    ...nothing,
    enableReminder: active === true ? 'Enabled' : 'Disabled',
    selectedReminderPref: chosen.split(',').flatMap((id) => reminderPrefOptions.find((option) => option.id === id) ?? []),
  };
}
