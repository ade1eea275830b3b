import type { FeedItem } from '@/core/records/activityFeed';
import { getTimeInTimeZone } from '@/core/time/communityTime';
import { communityIn } from '@/testing/community';

import type { FeedColumn } from '../shared/feed.logic';
import { endOfHour, hourRow, hoursOf, rowOfNow, transformFeedData } from './day.logic';

beforeAll(() => void communityIn('EST', 'America/New_York'));

const event = (event_type: string, event_time: string, fields: Partial<FeedItem> = {}) =>
  ({ id: `${event_type} ${event_time}`, event_type, event_time, ...fields }) as FeedItem;
const at = (time: string, day = '2026-01-12') => `${day}T${time}:00-05:00`;
const moment = (text: string) => getTimeInTimeZone(text).toMillis();
const day = (items: FeedItem[], column: FeedColumn = 'tv', now = Infinity, date = '2026-01-12') =>
  transformFeedData(items, hoursOf(getTimeInTimeZone(date)), column, now);
/** [hour, from, minutes, began here] */
const bars = ({ hourlyActivies }: ReturnType<typeof day>) =>
  hourlyActivies.flatMap((hour, index) => hour.map(({ from, minutes, inital }) => [index, from, minutes, inital]));

it('draws what lasts from its beginning to the next, hour by hour', () => {
  expect(bars(day([event('tv_off', at('22:30'))]))).toEqual([
    [22, 30, 30, true],
    [23, 0, 60, false],
  ]);
  expect(bars(day([event('tv_off', at('08:10'))], 'tv', moment('2026-01-12T10:40:30')))).toEqual([
    [8, 10, 50, true],
    [9, 0, 60, false],
    [10, 0, 40.5, false],
  ]);
});

it('begins with what was going on the evening before, which is no event of the day', () => {
  const found = day([event('tv_off', at('01:30')), event('tv_on', at('21:00', '2026-01-11'))]);
  expect(bars(found).slice(0, 3)).toEqual([
    [0, 0, 60, false],
    [1, 0, 30, false],
    [1, 30, 30, true],
  ]);
  expect([0, 1].map((hour) => hourRow(hour, found, undefined).count)).toEqual([0, 1]);
});

it('starts a long rest when it began, not when it was noticed, and lets no bar run backwards', () => {
  const rest = event('user_idle_prolonged_start', at('10:20'), { event_start_time: at('09:50') });
  expect(bars(day([rest, event('user_presence', at('09:55'))], 'activity', moment('2026-01-12T10:00')))).toEqual([
    [9, 55, 0, true],
    [9, 50, 10, true],
  ]);
});

it('counts what happened in an hour: minutes of remote use, other moments, and what somebody did to the TV', () => {
  const tv = day([
    event('remote_used', at('10:16')),
    event('remote_used', at('10:15')),
    event('remote_used', at('10:15')),
    event('tv_off', at('10:12'), { triggered_by: 'network_reconnected' }),
    event('tv_on', at('10:11'), { media: { url: '/tv' } }),
    event('cc_on', at('10:10')),
    event('tv_on', at('10:05'), { heartbeat: true }),
  ]);
  const people = day(
    [
      event('cc_on', at('10:40')),
      event('cough', at('10:30')),
      event('user_presence', at('10:20'), { other_info: 'web_cam_off' }),
    ],
    'activity',
  );
  expect(hourRow(10, tv, undefined)).toMatchObject({ count: 4, photos: [{ url: '/tv' }] });
  expect(hourRow(10, tv, people)).toMatchObject({ count: 6, photos: [{}, { other_info: 'web_cam_off' }] });
});

it.each([
  ['in autumn, when 1 AM comes twice', '2026-11-01', [60, 120, 60, 60], '2026-11-01T01:30:00-05:00', [1, 90, 1]],
  ['in spring, when 2 AM is missing', '2026-03-08', [60, 60, 0, 60], '2026-03-08T03:30:00-04:00', [3, 30, 30]],
])('keeps 24 rows %s', (_, date, lengths, time, [row, from, minutes]) => {
  const hours = hoursOf(getTimeInTimeZone(date));
  expect(hours.slice(0, 4).map(({ start, end }) => (end - start) / 60_000)).toEqual(lengths);
  const found = day(
    [event('tv_off', time), event('tv_on', at('12:00', '2026-01-01'))],
    'tv',
    Date.parse(time) + minutes! * 60_000,
    date,
  );
  expect(bars(found).at(-1)).toEqual([row, from, minutes, true]);
  expect(hours[23]!.end).toBe(getTimeInTimeZone(date).endOf('day').toMillis() + 1);
});

it('opens both hours of a row that covers two', () => {
  const ends = ['2026-11-01T01:00:00-04:00', '2026-11-01T01:00:00-05:00', '2026-01-12T09:00:00-05:00'];
  expect(ends.map((start) => endOfHour(getTimeInTimeZone(start)).toMillis() - Date.parse(start))).toEqual(
    [120, 60, 60].map((minutes) => minutes * 60_000),
  );
});

it.each([
  ['2026-01-12T14:30', { row: 14, minutes: 30 }],
  ['2026-01-12T14:59:30', { row: 15, minutes: -0.5 }],
  ['2026-01-13T00:30', undefined],
])('finds the present minute at %s', (now, place) =>
  expect(rowOfNow(hoursOf(getTimeInTimeZone('2026-01-12')), moment(now))).toEqual(place),
);
