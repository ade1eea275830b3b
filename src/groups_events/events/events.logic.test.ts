import { eventsIn, shortLabel, sortedEvents, startText } from './events.logic';

const records = [
  { id: 9, label: 'tea', event_start_date: '2026-05-05T15:30:00Z' },
  { id: 10, label: 'Élan', event_start_date: '2026-05-04T15:30:00Z' },
  { id: 2, label: 'Reminder', start_date: '2026-05-04T15:30:00Z' },
  { id: 8, label: 'Film', event_start_date: '', start_date: '2026-05-06T09:00:00Z' },
];

test.each([
  [0, [10, 8, 9]],
  [1, [8, 10, 9]],
  [2, [10, 9, 8]],
  ['unknown', [9, 10, 8]],
])('events in the order %s', (order, ids) =>
  expect(sortedEvents(eventsIn(records), order).map(({ id }) => id)).toEqual(ids),
);

test('a row says when, and cuts a long name between characters; an event may have lost its name', () => {
  expect(records.filter(({ id }) => id !== 2).map(startText)).toEqual(['05 May 3:30 PM', '04 May 3:30 PM', '9:00 AM']);
  expect(['Fifteen letters', 'Summer Party for all', 'Fourteen lett 🎉🎉', null].map(shortLabel)).toEqual([
    'Fifteen letters',
    'Summer Party fo...',
    'Fourteen lett ...',
    null,
  ]);
});
