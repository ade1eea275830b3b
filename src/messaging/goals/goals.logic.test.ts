/*
 * Tests the pure rules of goals: turning a form into a request and back, toggling days, and
 * wording the result. A fixed now makes the expected dates exact, and forms from newGoal serve as
 * the starting point for most cases.
 */
import '@/core/store/appStore';
import type { RepeatRule, sitGoalRequest, sitReminder } from '@/core/records/reminders';

import { formOfGoal, goalLine, type GoalForm, newGoal, requestOf, savedGoals, withDay } from './goals.logic';
import { generateRepeatTxt } from './repeatText';

/** A Wednesday. */
const now = '2026-05-06T15:30:00';
/**
 * The cases below rely on its defaults: Wednesday and Sunday, every 14 days, at 16:00.
 */
const call = newGoal('video_call', now);
const message = newGoal('text/image', now);

// At 15:30 on Wednesday, 16:00 is still to come, so the goal starts today; 15:00 is over, so it
// starts a week later, on the 13th. The message's 00:01 is over as well. Sunday falls on the 10th,
// and Monday, already past this week, on the 11th. The clock digits go into the request unchanged.
test.each<[string, GoalForm, Partial<GoalForm>, string, object]>([
  ['a call on some days', call, {}, '2026-05-06T16:00:00Z', { weekly_days: ['Wednesday', 'Sunday'] }],
  ['a call every few days', call, { startingOn: 'Wednesday' }, '2026-05-06T16:00:00Z', { every: 14 }],
  [
    'a call whose time is over today',
    call,
    { startingOn: 'Wednesday', startTime: '2026-05-06T15:00:00' },
    '2026-05-13T15:00:00Z',
    { every: 14 },
  ],
  ['a message every few days', message, { startingOn: 'Wednesday' }, '2026-05-13T00:01:00Z', { every: 14 }],
  ['from a later day of the week', call, { startingOn: 'Sunday' }, '2026-05-10T16:00:00Z', { every: 14 }],
  ['from an earlier one', call, { startingOn: 'Monday' }, '2026-05-11T16:00:00Z', { every: 14 }],
])('starts %s', (_, form, change, startDate, details) => {
  // The expected details tell which repeat choice the row is about.
  const selectedRepeat = 'every' in details ? 'every_no_days' : 'days_of_week';
  const request = requestOf({ ...form, ...change, selectedRepeat }, now);
  expect([request.startDate, request.disable]).toEqual([startDate, false]);
  expect(JSON.parse(request.repeat).custom_data).toMatchObject(details);
});

test('a saved goal opens as it was chosen', () => {
  const goal: sitReminder = {
    id: '1',
    message_type: 'video_call',
    start_date: '2026-05-04T00:01:00Z',
    repeat: { type: 'Custom', custom_data: { frequency: 'Daily', every: 3, weekly_days: ['Friday'] } },
  };
  // The 4th is a Monday, which gives startingOn. The time keeps its 00:01 but moves to the date of
  // now. Friday is passed over because the rule is daily, so the default days stand.
  expect(formOfGoal(goal, now)).toEqual({
    selectedRepeat: 'every_no_days',
    selectedDays: ['Wednesday', 'Sunday'],
    every: '3',
    startingOn: 'Monday',
    startTime: '2026-05-06T00:01:00',
  });
  // Being switched off outweighs the stored rule.
  expect(formOfGoal({ ...goal, disable: true }, now).selectedRepeat).toBe('dont_remind');
  expect(formOfGoal({ ...goal, repeat: { type: 'Every Day' } }, now)).toMatchObject({
    ...call,
    selectedRepeat: 'every_day',
    startTime: '2026-05-06T00:01:00',
  });
});

test('the seventh day is every day, and the six before it are kept', () => {
  // Wednesday and Sunday are chosen from the start, so four more make six.
  const six = ['Monday', 'Tuesday', 'Thursday', 'Friday'].reduce(withDay, call);
  expect(withDay(six, 'Saturday')).toEqual({ ...six, selectedRepeat: 'every_day' });
  // Pressing a chosen day takes it out again.
  expect(withDay(six, 'Sunday').selectedDays).not.toContain('Sunday');
});

test('the newest goals of this resident are summed up', () => {
  const goal = (residentId: string, form: GoalForm, messageType: sitReminder['message_type']) =>
    ({ residentId, messageType, ...requestOf(form, now) }) satisfies sitGoalRequest;
  // The later video call goal replaces the one that was switched off, and resident 2 is left out.
  // The call comes first in the result although the message came first in the list.
  const lines = savedGoals(
    [
      goal('1', message, 'text/image'),
      goal('1', { ...call, selectedRepeat: 'dont_remind' }, 'video_call'),
      goal('2', call, 'video_call'),
      goal('1', { ...call, selectedRepeat: 'every_no_days' }, 'video_call'),
    ],
    '1',
  ).map((one) => goalLine(one, 'Mom'));
  expect(lines).toEqual([
    'Video Call Mom Every 14 days (starting Monday) at 04:00 PM.',
    'Send Mom a message, photo or video Every Monday and Friday.',
  ]);
});

const custom = (custom_data: RepeatRule['custom_data']): RepeatRule => ({ type: 'Custom', custom_data });
// Rules with nothing to name give an empty text, and days are put in the order of the week.
test.each([
  [{ type: 'Every Day' } as const, 'Every day'],
  [{ type: 'Once' } as const, ''],
  [custom({ frequency: 'Daily', every: 3 }), 'Every 3 days'],
  [custom({ frequency: 'Weekly', weekly_days: [] }), ''],
  [custom({ frequency: 'Weekly', weekly_days: ['Friday'] }), 'Every Friday'],
  [
    custom({ frequency: 'Weekly', weekly_days: ['Friday', 'Monday', 'Wednesday'] }),
    'Every Monday, Wednesday and Friday',
  ],
])('words the rule %j', (rule, text) => expect(generateRepeatTxt(rule)).toBe(text));
