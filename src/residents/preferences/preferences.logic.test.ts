import { chosenReminders, storedReminders } from '../shared/reminderChoices';
import { callsSummary, remindersSummary } from './preferences.logic';

test.each([
  ['', [], 'Disabled'],
  ['NONE', [], 'Disabled'],
  ['NONE,TO_ADMIN', [], 'Enabled'],
  ['TO_FAMILY,FROM_FAMILY', [], 'Disabled'],
  ['TO_FAMILY,FROM_FAMILY', ['Family'], 'Enabled'],
  ['TO_DOCTOR', ['Family'], 'Disabled'],
])('calls of %p with %p: %s', (video_call_preferences, modules, summary) => {
  expect(callsSummary({ video_call_preferences }, modules)).toBe(summary);
});

test.each([
  ['REMINDERS,SMS,REMOTE_CHIME', true, 'Enabled', 'REMINDERS,SMS,REMOTE_CHIME'],
  ['REMINDERS', false, 'Disabled', 'REMINDERS,REMOTE_CHIME'],
  ['SMS,REMINDERS,OTHER', true, 'Enabled', 'SMS,REMINDERS,REMOTE_CHIME'],
  ['TV_ON', true, 'Disabled', 'NONE'],
  ['REMOTE_CHIME', true, 'Disabled', 'NONE'],
  ['NONE', true, 'Disabled', 'NONE'],
])('notifications %s, active %p: %s, saved as %s', (reminder_preferences, active, summary, saved) => {
  const resident = { reminder_preferences, active };
  expect(remindersSummary(resident)).toBe(summary);
  expect(storedReminders(chosenReminders(resident))).toBe(saved);
});
