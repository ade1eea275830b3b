/*
 * Checks what a draft sends to the server, and that a stored reminder comes through a draft
 * unharmed. The first table lays a few fields over a new draft and compares only the named parts
 * of the request. The test by time zone goes from a record through `draftOf` and back, where any
 * conversion to local time would shift the dates. The last table covers the wording of
 * `repeatText`.
 */
import { runInThisContext } from 'node:vm';

import '@/core/store/appStore';
import { newReminder, type NewReminder, type ReminderDraftType } from '@/core/records/reminderDraft';
import type { Reminder } from '@/core/records/reminders';

import { draftOf, requestOf } from './draft.logic';
import { repeatText } from './repeatText';

const sender = { communityId: '1', residentId: '7', role: 'Relative' };
/**
 * The fields are laid over a new draft without an action, so a row names only what matters to it.
 */
const sent = (type: ReminderDraftType, fields: Partial<NewReminder> = {}) =>
  requestOf({ ...newReminder(type, false), ...fields }, sender);

// Some rows pin rules that are easy to miss. An end date is dropped for a reminder that comes
// once, and for a new wellness check although it repeats. “2 hours after” becomes 120, in minutes.
// Care settings are sent as groups, ticked days keep their order, and days left over from a weekly
// choice are not sent with a daily one.
test.each<[string, ReminderDraftType, Partial<NewReminder>, object]>([
  [
    'a personal reminder',
    'personal',
    { startDateTime: '2026-12-24T09:00:00', repeat: 'Every Day', reminderSendTo: [] },
    {
      reminder_id: undefined,
      start_date: '2026-12-24T09:00:00Z',
      end_date: '',
      repeat_new: '{"type":"Every Day"}',
      subscriber_ids_2: 'Resident:7',
      global: false,
      initial_receipt_time: 'NaN',
      notification_receipts: true,
      by_family: true,
      notification_receipts_family_type: 'Me',
    },
  ],
  [
    'a new wellness check',
    'wellness',
    { repeatEndDateTime: '2027-01-01T09:00:00' },
    { wellness_check: true, end_date: '', global: true, report_interval: 60, repeat_new: '{"type":"Every Day"}' },
  ],
  ['a reminder that comes once', 'personal', { repeatEndDateTime: '2027-01-01T09:00:00' }, { end_date: '' }],
  [
    'custom weeks, days as they were ticked',
    'personal',
    { repeat: 'Custom', frequency: 'Weekly', every: '2', repeatDays: [{ id: 'Wednesday' }, { id: 'Monday' }] },
    {
      repeat_new:
        '{"type":"Custom","custom_data":{"frequency":"Weekly","every":2,"weekly_days":["Wednesday","Monday"]}}',
    },
  ],
  [
    'custom days without a number',
    'personal',
    { repeat: 'Custom', every: '', repeatDays: [{ id: 'Monday' }] },
    { repeat_new: '{"type":"Custom","custom_data":{"frequency":"Daily","every":null}}' },
  ],
  [
    'several audiences',
    'public_reminder',
    {
      selectedSubscribers: [
        { id: '1', name: '', subType: 'group' },
        { id: '2', name: '', subType: 'care_setting' },
        { id: '3', name: '', subType: 'room' },
      ],
    },
    { subscriber_ids_2: 'Group:1,Group:2,Room:3' },
  ],
  [
    'both behaviours, and a time to go',
    'personal',
    { optionalBehavior: 'Turn on TV,Play Chime', autoDismiss: true, autoDismissTime: '2 hours after' },
    { notify_type: 'TV_ON,RINGTONE_PLAYBACK', auto_dismiss: '120' },
  ],
  [
    'an action that was given up',
    'personal',
    { userAction: 'command', command: 'weather', actionTrigger: 'AUTOMATIC' },
    { action_command: '', command_type: '', command_value: '', action_trigger: 'MIRUN_BUTTON' },
  ],
])('%s is sent', (_, type, fields, expected) => expect(sent(type, fields)).toMatchObject(expected));

/**
 * The dates are awkward on purpose of the zone test: on 8 March 2026 the clocks in New York and
 * Los Angeles skip 02:30, and on 1 November 01:30 comes twice. The null in `every` and the colon
 * in `command_value` have to survive as well.
 */
const stored: Reminder = {
  id: 4,
  label: 'Tea',
  start_date: '2026-03-08T02:30:00Z',
  end_date: '2026-11-01T01:30:00Z',
  repeat_new: { type: 'Custom', custom_data: { frequency: 'Weekly', every: null, weekly_days: ['Sunday'] } },
  notify_type: 'TV_ON',
  auto_dismiss: 90,
  command_type: 'tune_to_channel',
  command_value: '11:Garden & Home',
  action_command: 'Tune to channel 11',
  action_trigger: 'ANY_BUTTON',
  report_interval: 45,
  reportee_emails: ['a@example.com'],
  wellness_check: true,
  global: true,
  send_to: 'ALL_ROOMS',
};

/** Jest gives tests a copy of the environment; dates follow the real one. */
const setZone = (zone: string) => void runInThisContext(`process.env.TZ = '${zone}'`);
/**
 * Read before a test changes the zone, and put back after the last one.
 */
const home = process.env.TZ!;
afterAll(() => setZone(home));

test.each(['America/New_York', 'America/Los_Angeles', 'Europe/London', 'Asia/Kolkata'])(
  'a stored reminder whose title alone changes is sent as it was, from %s',
  (zone) => {
    // Must precede `draftOf`, so that reading and writing the dates both happen in this zone.
    setZone(zone);
    const draft = draftOf(stored, 'public_reminder');
    expect(requestOf({ ...draft, title: 'Coffee' }, sender)).toMatchObject({
      reminder_id: '4',
      label: 'Coffee',
      start_date: stored.start_date,
      end_date: stored.end_date,
      repeat_new: JSON.stringify(stored.repeat_new),
      notify_type: 'TV_ON',
      auto_dismiss: '90',
      command_value: '11:Garden & Home',
      action_command: 'Tune to channel 11',
      action_trigger: 'ANY_BUTTON',
      send_to: 'ALL_ROOMS',
    });
    // The same record read as a wellness check, to compare the report fields; the list of
    // recipients is sent as text.
    expect(requestOf(draftOf(stored, 'wellness'), sender)).toMatchObject({
      report_interval: 45,
      reportee_emails: 'a@example.com',
    });
    // The stored time is read as wall-clock time despite its Z. Converted from UTC, New York would
    // show 09:30 PM of the day before.
    expect(repeatText(draft.startDateTime, 'Every Day')).toBe('Every day at 02:30 AM');
  },
);

// `String` turns a null into the text 'null', so a single null field fails the test, while
// undefined passes.
test('what the server left out is sent as nothing', () =>
  expect(Object.values(requestOf(draftOf({ id: 1 }, 'public_reminder'), sender)).map(String)).not.toContain('null'));

// 30 September 2026 is a Wednesday, which gives the weekday in the texts. The dots belong to the
// expected wording, and an empty repeat reads “Never”.
test.each([
  ['Once (does not repeat)', 'Once (does not repeat)'],
  ['Every Week', 'Every Wednesday at 10:30 AM'],
  ['Every 2 Weeks', 'Every 2 weeks on Wednesday...'],
  ['Every Month', '30 of every month at 10:30 AM'],
  ['Every Year', 'Every year on September 30...'],
  ['Custom', 'Custom'],
  ['', 'Never'],
])('%p repeats: %p', (repeat, text) => expect(repeatText('2026-09-30T10:30:00', repeat)).toBe(text));
