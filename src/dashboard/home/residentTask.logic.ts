import type { LinkedResident } from '@/core/records/residents';

const reminderPrefOptions = [
  { id: 'REMINDERS', name: 'Enable Notifications' },
  { id: 'TV_ON', name: 'Enable TV Turn On' },
  { id: 'SMS', name: 'Enable SMS' },
];

type Reminded = Pick<LinkedResident, 'reminder_preferences' | 'active'>;

/** How the resident is reminded, as the preferences screens edit it. */
export function reminderChoices(chosen: string | null | undefined) {
  const [selectedReminderPref, disabledReminderPref] =
    chosen === 'NONE'
      ? [[], reminderPrefOptions.slice(1)]
      : [(chosen ?? '').split(',').flatMap((id) => reminderPrefOptions.find((option) => option.id === id) ?? []), []];
  return { selectedReminderPref, disabledReminderPref };
}

/** The same when the home opens: then only who gets reminders at all has choices. */
export function remindersAtStart({ reminder_preferences: chosen, active }: Reminded) {
  if (chosen === 'NONE') return reminderChoices(chosen);
  if (!chosen?.includes('REMINDERS')) return reminderChoices('');
  return { ...reminderChoices(chosen), enableReminder: active === true ? 'Enabled' : 'Disabled' };
}
