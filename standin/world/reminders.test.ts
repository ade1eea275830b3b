import { addReminder } from './buildCare';
import { fromWallClock, setClock } from './clock';
import { reminderFor } from './reminders';
import { roads } from './roads';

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
  const reminder = addReminder(world, court!, 'Tea', fromWallClock(start), [], { repeat_new: rule });
  expect(reminderFor(world, reminder).next_exec_time).toBe(next);
});
