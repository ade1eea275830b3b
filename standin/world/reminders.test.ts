/*
 * Checks when a reminder runs next, with the clock set to fixed moments in March, January and
 * February 2026. Each test sets the clock before it builds its world, so that dates counted from
 * the present fit the pretended one.
 */
import { addReminder } from './buildCare';
import type { Execution } from './careRecords';
import { fromWallClock, iso, now, setClock } from './clock';
import { reminderFor } from './reminders';
import { roads } from './roads';

// The clock's shift is shared by the whole module, so it is put back to the present at the end.
afterAll(() => setClock());

test.each([
  [
    'skips the hour that a clock change takes, once',
    'Every Day',
    '2026-03-01T02:30',
    '2026-03-08T12:00',
    '2026-03-09T02:30:00-04:00',
  ],
  [
    'whose first run falls into that hour is late once',
    'Every Day',
    '2026-03-08T02:30',
    '2026-03-08T12:00',
    '2026-03-09T02:30:00-04:00',
  ],
  [
    'weekly without weekdays runs on that of its start',
    'Custom',
    '2026-01-06T09:00',
    '2026-01-07T12:00',
    '2026-01-13T09:00:00-05:00',
  ],
  [
    'the 31st is the last day of a shorter month',
    'Every Month',
    '2026-01-31T09:00',
    '2026-02-01T12:00',
    '2026-02-28T09:00:00-05:00',
  ],
])('a reminder %s', (_, type, start, present, next) => {
  setClock(present);
  const world = roads();
  const rule = { type, ...(type === 'Custom' && { custom_data: { frequency: 'Weekly', every: 1, weekly_days: [] } }) };
  const [court] = world.communities.all();
  // The added "Z" is literal, not UTC: 02:30 means the community's 02:30. On 8 March that time
  // does not exist in New York, and Luxon reads it as 03:30.
  const fields = { repeat_new: rule, start_date: `${start}:00Z` };
  const reminder = addReminder(world, court!, 'Tea', fromWallClock(start), [], fields);
  expect(reminderFor(world, reminder).next_exec_time).toBe(next);
});

test('after a morning’s check-in the next one is tomorrow’s', () => {
  setClock('2026-03-10T08:30');
  const world = roads();
  const start = fromWallClock('2026-03-01T10:00');
  const checkIn = addReminder(world, world.communities.all()[0]!, 'Up?', start, [], { daily_checkin: true });
  // A function, so that the second look computes the time again after the execution is added.
  const next = () => reminderFor(world, checkIn).next_exec_time;
  expect(next()).toBe('2026-03-10T10:00:00-04:00');
  world.executions.add({ reminder_id: checkIn.id, at: iso(now()) } as Omit<Execution, 'id'>);
  expect(next()).toBe('2026-03-11T10:00:00-04:00');
});
