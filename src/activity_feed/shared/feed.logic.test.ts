/*
 * Checks the feed's rules on small sets of made-up events: which become rows, which TV states are
 * kept, how a strip is cut into coloured stretches, and how times and events are put into words.
 * The cases run in New York time, set once before the first of them, and take their events from
 * one builder. The lists for strips are given newest first, because stripSegments reverses its
 * input and doesn't sort it.
 */
import type { FeedItem } from '@/core/records/activityFeed';
import { getTimeInTimeZone } from '@/core/time/communityTime';
import { communityIn } from '@/testing/community';

import { eventRow, remoteUse, triggerLine } from './eventRow.logic';
import { aggregateFeedData, dayAndTime, type FeedColumn, keepTvEvent, stripSegments } from './feed.logic';

beforeAll(() => void communityIn('EST', 'America/New_York'));

/**
 * The id is made of type and time, so a row's id tells which event it came from, and two equal
 * events share one. The given fields are spread last and win over the defaults.
 */
const event = (event_type: string, time = '10:15:00', fields: Partial<FeedItem> = {}) =>
  ({ id: `${event_type} ${time}`, event_type, event_time: `2026-01-12T${time}-05:00`, ...fields }) as FeedItem;

it('makes one row of what happened several times in a minute', () => {
  const rows = aggregateFeedData([
    event('remote_used', '10:16:02'),
    event('remote_used', '10:15:40'),
    event('cough'),
    event('remote_used', '10:15:05'),
    event('sneeze'),
    event('tv_on'),
    event('tv_on'),
    event('tv_on', '10:14:00', { heartbeat: true }),
    event('user_idle_prolonged_end', '10:13:00', { other_info: 'presence_count_changed' }),
  ]);
  // Counted types are keyed by minute and type: 10:15:40 and 10:15:05 meet under 2026-01-12T10:15
  // and keep the id of the one met first. The two equal tv_on events stay apart because their keys
  // hold the index.
  expect(rows.map(({ id, count }) => [id, count])).toEqual([
    ['remote_used 10:16:02', undefined],
    ['remote_used 10:15:40', 2],
    ['cough 10:15:00', undefined],
    ['sneeze 10:15:00', undefined],
    ['tv_on 10:15:00', undefined],
    ['tv_on 10:15:00', undefined],
  ]);
});

// The trigger matters for TV states only, so cc_on stays although the same trigger hides tv_off.
it.each([
  ['tv_off', 'network_reconnected', false],
  ['tv_off', 'cc_remote', true],
  ['cc_on', 'network_reconnected', true],
])('%s by %s is shown: %s', (type, triggered_by, shown) =>
  expect(keepTvEvent(event(type, undefined, { triggered_by }))).toBe(shown),
);

// The strip starts at 12:00 and now is minute 145. Earlier events are moved to 0, so tv_off at
// 11:40 and tv_on at 11:50 both start there, and the first is dropped for having no length. The
// tv_on at 14:27 gets 145 - 147 = -2 minutes and is dropped too, yet it still ends cc_off after
// 27.
it.each<[string, FeedColumn, FeedItem[], [from: number, minutes: number, color: string][]]>([
  [
    'what was going on before goes on',
    'tv',
    [event('tv_off', '13:10:00'), event('remote_used', '12:30:00'), event('tv_on', '11:40:00')],
    [
      [0, 70, 'tv_on'],
      [70, 75, 'tv_off'],
    ],
  ],
  [
    'only the last before the strip counts',
    'tv',
    [event('tv_on', '11:50:00'), event('tv_off', '11:40:00')],
    [[0, 145, 'tv_on']],
  ],
  [
    'an event ahead of the phone has no length yet',
    'tv',
    [event('tv_on', '14:27:00'), event('cc_off', '14:00:00')],
    [[120, 27, 'console_offline']],
  ],
  [
    'people',
    'activity',
    [
      event('cc_off', '14:20:00'),
      event('user_presence', '14:00:00', { count: 3 }),
      event('user_presence', '13:00:00', { count: 1 }),
      event('user_presence', '12:00:00', { count: 0 }),
    ],
    [
      [0, 60, 'no_one_present'],
      [60, 60, 'one_person_present'],
      [120, 20, 'two_plus_people'],
      [140, 5, 'no_data_available'],
    ],
  ],
])('draws a strip: %s', (_, column, items, segments) => {
  const now = getTimeInTimeZone('2026-01-12T14:25:00');
  expect(stripSegments(items, column, now).map(({ from, minutes, color }) => [from, minutes, color])).toEqual(segments);
});

// Calendar days count, not spans of 24 hours: 04:05 UTC on the 12th is 23:05 on the 11th in New
// York, hence Yesterday.
it.each([
  ['2026-01-12T09:05:00-05:00', 'Today at 09:05 AM (EST)'],
  ['2026-01-12T04:05:00Z', 'Yesterday at 11:05 PM (EST)'],
  ['2026-01-02T09:05:00-05:00', 'Jan 2 at 09:05 AM (EST)'],
])('says when %s was', (time, text) => expect(dayAndTime(time, getTimeInTimeZone('2026-01-12T14:25:00'))).toBe(text));

const texts = {
  sneeze: { title: 'Sneezing', description: 'Someone sneezed' },
  user_idle_prolonged_start: { title: 'Resting', description: 'Resting since' },
  two_people_present: { title: '2+', description: 'Company' },
};
it.each([
  [event('tv_on', undefined, { triggered_by: '' }), 'TV On', 'TV powered on by a non-VelmoraTV source.'],
  [event('tv_off', undefined, { triggered_by: 'reminder' }), 'TV Off', 'TV powered off by a Reminder.'],
  [event('cc_on', undefined, { triggered_by: '' }), 'Console online', ''],
  [
    event('remote_used', undefined, { count: 3 }),
    'VelmoraTV remote use',
    '3 buttons were pressed on the VelmoraTV remote.',
  ],
  [event('sneeze'), 'Sneezing', 'Someone sneezed 1 time.'],
  [event('user_presence', undefined, { count: 5 }), '2+', 'Company'],
  [
    event('user_idle_prolonged_start', undefined, { event_start_time: '2026-01-12T09:50:00-05:00' }),
    'Resting',
    'Resting since 09:50 AM (EST). ',
  ],
  [event('news'), undefined, ''],
])('puts an event into words, %#', (item, badge, text) => {
  // The three texts are joined, so a case also fails when one of them speaks where it should be
  // silent.
  const row = eventRow(item, texts, 2);
  expect([row?.badge, (row?.description ?? '') + remoteUse(item) + triggerLine(item)]).toEqual([badge, text]);
});
