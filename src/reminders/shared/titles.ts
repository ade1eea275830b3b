import type { NewReminder, ReminderDraftType } from '@/core/records/reminderDraft';

export const kindOf = (type: ReminderDraftType) => (type === 'wellness' ? 'Wellness Check' : 'Reminder');
export const titleOf = ({ type, mode }: { type: ReminderDraftType; mode?: NewReminder['mode'] }) =>
  `${mode === 'edit' ? 'Edit' : 'Create'} ${kindOf(type)}`;
