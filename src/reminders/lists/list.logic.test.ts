import { runInThisContext } from 'node:vm';

import type { Reminder } from '@/core/records/reminders';

import { rowOf, type RowType, type SectionType, sorted } from './list.logic';

const daily: Reminder = {
  id: 1,
  start_date: '2026-03-01T05:30:00Z',
  next_exec_time: '2026-03-08T05:30:00-04:00',
  last_exec_time: '2026-03-29T00:30:00-04:00',
  repeat_new: { type: 'Every Day' },
};

/** Jest gives tests a copy of the environment; dates follow the real one. */
const setZone = (zone: string) => void runInThisContext(`process.env.TZ = '${zone}'`);
const home = process.env.TZ!;
afterAll(() => setZone(home));

test.each(['America/New_York', 'America/Los_Angeles', 'Europe/London', 'Asia/Kolkata'])(
  'runs are shown by the clock where the TV stands, from %s',
  (zone) => {
    setZone(zone);
    expect(rowOf(daily, 'activePersonal', 'resident')).toMatchObject({
      time: 'Next: Mar 08, 2026 at 5:30 AM',
      repeat: 'Repeats: Every day at 05:30 AM',
    });
    expect(rowOf(daily, 'expiredPersonal', 'resident').time).toBe('Expired: Mar 29, 2026 at 12:30 AM');
  },
);

test.each<[string, Partial<Reminder>, SectionType, RowType, object]>([
  [
    'without a next run',
    { next_exec_time: '' },
    'activePersonal',
    'resident',
    { time: 'Next: NA', repeat: 'Repeats: Every day at 05:30 AM' },
  ],
  ['that comes once', { repeat_new: { type: 'Once' } }, 'activePersonal', 'resident', { switches: false }],
  ['of the community, at a resident', {}, 'activeCommunity', 'resident', { switches: false, edits: false }],
  ['that has expired', {}, 'expiredPersonal', 'resident', { switches: false, edits: true }],
  [
    'of the community, off',
    { disabled: true },
    'activePublicReminders',
    'public_reminders',
    { switches: true, starts: true, reports: false },
  ],
  [
    'that is a wellness check, off',
    { disabled: true },
    'activeWellness',
    'wellness',
    { switches: true, starts: false, reports: false },
  ],
])('a reminder %s', (_, fields, section, type, expected) =>
  expect(rowOf({ ...daily, ...fields }, section, type)).toMatchObject(expected),
);

const of = (id: number, fields: Partial<Reminder>) => ({ id, ...fields }) as Reminder;
test.each<[string, Reminder[], number[]]>([
  [
    'execution_time',
    [
      of(1, { next_exec_time: '' }),
      of(2, { next_exec_time: '2026-11-01T01:15:00-05:00' }),
      of(3, { next_exec_time: '2026-11-01T01:45:00-04:00' }),
    ],
    [3, 2, 1],
  ],
  [
    'execution_time',
    [
      of(1, { expired: true }),
      of(2, { expired: true, last_exec_time: '2026-01-01T09:00:00-05:00' }),
      of(3, { expired: true, last_exec_time: '2026-02-01T09:00:00-05:00' }),
    ],
    [3, 2, 1],
  ],
  ['time', [of(1, { start_date: '2026-01-01T09:00:00Z' }), of(2, { start_date: '2026-02-01T08:00:00Z' })], [2, 1]],
  ['title', [of(1, { label: 'tea' }), of(2, { label: 'Coffee' })], [2, 1]],
  ['recent', [of(1, {}), of(2, {})], [2, 1]],
  ['something else', [of(1, {})], []],
])('by %s', (key, list, ids) => expect(sorted(key, list).map(({ id }) => id)).toEqual(ids));
