/*
 * Pins down the day arithmetic for PDFs: a first day read out of a file name, the days of a range
 * counted and named, and a range refused when it encloses days already in use.
 */
import { countDays, dateInName, daysIn, isDateValid, rangesInUse, storedRange } from './range.logic';

test.each([
  ['Menu 5-1-2030.pdf', '2030-05-01T00:00:00'],
  ['Lunch 5-1-2024 to 5-7-2024.pdf', '2024-05-01T00:00:00'],
  ['Menu 6-31-2030.pdf', null],
  ['Menu 13-1-2030.pdf', null],
  ['Menu.pdf', null],
])('%s begins on %s', (name, day) => expect(dateInName(name)).toBe(day));

test('a range counts and names its days, also over a change of the clocks', () => {
  // US clocks go forward on 2030-03-10, which leaves that local day 23 hours. Counting in UTC
  // still gives two full days between the ends, plus 1, so 3.
  const range = { startDate: '2030-03-09T00:00:00', endDate: '2030-03-11T00:00:00' };
  expect(countDays(range)).toBe(3);
  expect(daysIn(range)).toEqual(['2030-03-09', '2030-03-10', '2030-03-11']);
  expect(storedRange(range)).toEqual({ start_date: '2030-03-09T00:00:00Z', end_date: '2030-03-11T23:59:59Z' });
});

test('a range can’t lie around the days of another PDF', () => {
  const inUse = rangesInUse([
    {
      id: '1',
      type: 'DINING',
      content_type: 'file',
      start_date: '2030-05-08T00:00:00Z',
      end_date: '2030-05-14T23:59:59Z',
    },
    { id: '2', type: 'DINING', content_type: 'file', start_date: '2030-05-20T00:00:00Z', end_date: null },
  ]);
  const from = (start: string, end: string) => isDateValid(`${start}T00:00:00`, `${end}T00:00:00`, inUse);
  expect(from('2030-05-01', '2030-05-07')).toBe(true);
  expect(from('2030-05-01', '2030-05-15')).toBe(false);
  // Only the first PDF counts here. The second has no end, so rangesInUse drops it and the 15th to
  // the 25th may lie across its start.
  expect(from('2030-05-15', '2030-05-25')).toBe(true);
});
