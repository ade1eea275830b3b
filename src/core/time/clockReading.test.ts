import { runInThisContext } from 'node:vm';

import { addToReading, byMoment, clockReading, formatReading, minutesBetween, storedReading } from './clockReading';

/** Jest gives tests a copy of the environment; dates follow the real one. */
const setZone = (zone: string) => void runInThisContext(`process.env.TZ = '${zone}'`);
const home = process.env.TZ!;
afterAll(() => setZone(home));

/** Both changes of 2026: the hours that clocks skip and repeat in America (02, 01) and in Britain (01). */
const changes = ['2026-03-08', '2026-11-01', '2026-03-29', '2026-10-25'];
const readings = changes.flatMap((date) => ['00:30', '01:30', '02:30', '23:30'].map((time) => `${date}T${time}:00`));

describe.each(['America/New_York', 'America/Los_Angeles', 'Europe/London', 'Asia/Kolkata'])('a phone in %s', (zone) => {
  beforeAll(() => setZone(zone));

  test('is there', () =>
    expect(new Intl.DateTimeFormat().resolvedOptions().timeZone.replace('Calcutta', 'Kolkata')).toBe(zone));

  test.each(readings)('reads, shows and writes %s as it stands', (reading) => {
    for (const zoneOfText of ['', 'Z', '.000Z', '-04:00', '+05:30'])
      expect(clockReading(reading + zoneOfText)).toBe(reading);
    expect(formatReading(reading, 'YYYY-MM-DD[T]HH:mm:ss')).toBe(reading);
    expect(storedReading(reading)).toBe(`${reading}Z`);
    expect(addToReading(addToReading(reading, 1, 'day'), -1440, 'minute')).toBe(reading);
    expect(minutesBetween(reading, addToReading(reading, 26, 'hour'))).toBe(26 * 60);
  });
});

test.each([
  ['2026-01-08', '2026-01-08T00:00:00'],
  ['2026-01-08T09:05', '2026-01-08T09:05:00'],
  ['', undefined],
  [null, undefined],
  ['NA', undefined],
])('reads %p as %p', (text, reading) => expect(clockReading(text)).toBe(reading));

test('without a reading nothing is shown', () => expect(formatReading(undefined, 'h:mm A')).toBe(''));

test('runs are sorted by their moment, also where the clocks fall back; those without a time come last', () => {
  const [first, second] = ['2026-11-01T01:45:00-04:00', '2026-11-01T01:15:00-05:00'];
  expect(['', second, null, first].sort(byMoment)).toEqual([first, second, '', null]);
});
