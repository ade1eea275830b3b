import type { DateTime } from 'luxon';

import type { FeedEventType, FeedItem } from '@/core/records/activityFeed';
import { getTimeInTimeZone } from '@/core/time/communityTime';
import type { ColorName } from '@/ui/theme/colors';

// Lists come from the server newest first, and stay so unless a name says otherwise.

/** The events that last until the next one; the others are moments. */
export const eventsToPlot: readonly FeedEventType[] = [
  'tv_off',
  'tv_on',
  'tv_unknown',
  'user_presence',
  'cc_off',
  'msp_disconnected',
  'msp_not_calibrated',
  'msp_not_setup',
  'activity_unknown',
  'user_idle_prolonged_start',
  'vtv_vision_enabled',
  'vtv_vision_disabled',
];

const tvStates: readonly FeedEventType[] = ['tv_on', 'tv_off', 'tv_unknown'];
const notByAnybody = [
  'msp_connected',
  'network_reconnected',
  'setup_completed',
  'dynamic_setup_completed',
  'msp_disconnected',
];

/** False for a state that the TV box only found out: nobody touched the TV. */
export const keepTvEvent = ({ event_type, triggered_by = '' }: FeedItem) =>
  !tvStates.includes(event_type) || !notByAnybody.includes(triggered_by);

const counted: readonly FeedEventType[] = ['remote_used', 'cough', 'sneeze'];
const MINUTE = 'YYYY-MM-DDTHH:mm'.length;

/** The events as rows: what happened several times within one minute is one of them, with its count. */
export function aggregateFeedData(items: readonly FeedItem[]): FeedItem[] {
  const rows = new Map<string, FeedItem>();
  for (const [index, item] of items.entries()) {
    const { event_type, event_time, heartbeat, other_info } = item;
    if (heartbeat || (event_type === 'user_idle_prolonged_end' && other_info === 'presence_count_changed')) continue;
    const key = counted.includes(event_type)
      ? `${event_time.slice(0, MINUTE)}_${event_type}`
      : `${event_time}_${index}`;
    const row = rows.get(key);
    rows.set(key, row ? { ...row, count: (row.count || 1) + 1 } : { ...item });
  }
  return [...rows.values()];
}

export type FeedColumn = 'tv' | 'activity';

const eventColors: { [Type in FeedEventType]?: ColorName } = {
  tv_off: 'tv_off',
  tv_on: 'tv_on',
  tv_unknown: 'tv_power_unknown',
  msp_disconnected: 'tv_power_unknown',
  msp_not_calibrated: 'tv_power_unknown',
  msp_not_setup: 'tv_power_unknown',
  activity_unknown: 'activity_unknown',
  user_idle_prolonged_start: 'one_person_stationary',
  vtv_vision_enabled: 'activity_unknown',
  vtv_vision_disabled: 'no_data_available',
};

/** The colour of an event in the charts, by the names that their key explains. */
export function eventColorSelector({ event_type, count }: FeedItem, column: FeedColumn): ColorName | undefined {
  if (event_type === 'cc_off') return column === 'tv' ? 'console_offline' : 'no_data_available';
  if (event_type === 'user_presence')
    return count === 0 ? 'no_one_present' : count === 1 ? 'one_person_present' : 'two_plus_people';
  return eventColors[event_type];
}

/** The hours that the home's strip shows: two full ones and the present one. */
export const stripWindow = (now: DateTime) => ({
  start: now.startOf('hour').minus({ hours: 2 }),
  end: now.endOf('hour'),
});

interface StripSegment {
  id: string;
  /** Minutes from the start of the strip. */
  from: number;
  minutes: number;
  color: ColorName | undefined;
}

/** What lasted from when to when, oldest first; the last of it until now, or until the room was last heard of. */
export function stripSegments(
  items: readonly FeedItem[],
  column: FeedColumn,
  now: DateTime,
  until = now.toMillis(),
): StripSegment[] {
  const { start } = stripWindow(now);
  const offset = (time: DateTime) => Math.max(0, time.diff(start, 'minutes').minutes);
  const end = offset(now) - Math.max(0, now.toMillis() - until) / 60_000;
  const events = items
    .filter(({ heartbeat, event_type }) => !heartbeat && eventsToPlot.includes(event_type))
    .map((item) => ({ item, from: offset(getTimeInTimeZone(item.event_time)) }))
    .reverse();
  return events
    .map(({ item, from }, index) => ({
      id: item.id,
      from,
      minutes: (events[index + 1]?.from ?? end) - from,
      color: eventColorSelector(item, column),
    }))
    .filter(({ minutes }) => minutes > 0);
}

const aboutPresence: readonly FeedEventType[] = [
  'user_presence',
  'activity_unknown',
  'cc_off',
  'vtv_vision_enabled',
  'vtv_vision_disabled',
];

/** The last that is known of who is in the room. */
export const latestPresence = (items: readonly FeedItem[]) =>
  items.find(({ heartbeat, event_type }) => !heartbeat && aboutPresence.includes(event_type));

/** "Today at 08:42 AM (EST)" */
export function dayAndTime(time: string, now: DateTime) {
  const moment = getTimeInTimeZone(time);
  const days = now.startOf('day').diff(moment.startOf('day'), 'days').days;
  const day = days === 0 ? 'Today' : Math.round(days) === 1 ? 'Yesterday' : moment.toFormat('MMM d');
  return `${day} at ${moment.formatTZ('hh:mm a TZ')}`;
}
