/*
 * Holds what differs between community reminders and wellness checks, as two records with the same
 * keys. The home screen takes texts, draft and row from them; `useCommunityReminders` uses the
 * rest to address store and server.
 */
import { reminderActions } from '@/core/store/reminder';

const reminders = {
  title: 'Community Reminders',
  create: 'Create Community Reminder',
  info: 'Reminders can be used to remind a resident about their medication (repeating), a specific event (one time), etc...',
  list: 'publicReminders',
  setList: reminderActions.setPublicReminders,
  filter: 'reminderFilter',
  request: 'reminder',
  row: 'public_reminders',
  draft: 'public_reminder',
} as const;

/**
 * `list` and `setList` must belong together, or loaded checks would not show.
 */
const wellness = {
  title: 'Wellness Checks',
  create: 'Create Wellness Check',
  info: 'When you set a Wellness Check, residents who receive the Wellness Check and do not dismiss it will be marked in Red on the Home Dashboard to indicate they have not responded.',
  list: 'publicWellness',
  setList: reminderActions.setPublicWellness,
  filter: 'wellnessFilter',
  request: 'wellness_check',
  row: 'wellness',
  draft: 'wellness',
} as const;

/** The same screens serve both. */
export const tabs = { reminders, wellness };
export type Tab = (typeof tabs)[keyof typeof tabs];
