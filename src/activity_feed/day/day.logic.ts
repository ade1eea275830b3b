import type { DateTime } from 'luxon';

import type { FeedItem, FeedMediaEntry } from '@/core/records/activityFeed';
import { getTimeInTimeZone } from '@/core/time/communityTime';

import { aggregateFeedData, eventsToPlot, type FeedColumn, keepTvEvent } from '../shared/feed.logic';
import { mediaEntry } from '../shared/pictures/media.logic';

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;

/** One row of the day, in milliseconds. In autumn the row of the hour that comes twice covers both, in spring one covers none. */
export interface HourSpan {
  start: number;
  end: number;
}

/** The 24 hours of the clock on a day of the community. */
export function hoursOf(day: DateTime): HourSpan[] {
  const first = day.startOf('day');
  const last = first.plus({ days: 1 }).toMillis();
  const starts: (number | undefined)[] = [];
  for (let time = first.toMillis(); time < last; time += HOUR)
    starts[first.plus({ milliseconds: time - first.toMillis() }).hour] ??= time;
  const hours: HourSpan[] = [];
  for (let hour = 23, end = last; hour >= 0; hour -= 1) {
    const start = starts[hour] ?? end;
    hours[hour] = { start, end };
    end = start;
  }
  return hours;
}

/** Where the hour ends that begins, or goes on, at this moment. */
export function endOfHour(moment: DateTime) {
  const next = moment.startOf('hour').plus({ hours: 1 });
  return next.hour === moment.hour ? next.plus({ hours: 1 }) : next;
}

/** What lasted within one hour of the day. */
export type FeedSegment = FeedItem & {
  /** Minutes from the start of the hour. */
  from: number;
  minutes: number;
  /** The event began here, on this day: it is counted and shows its photo. */
  inital: boolean;
};

const withOffset = /(Z|[+-]\d{2}:?\d{2})$/;
const millisOf = (time: string) => (withOffset.test(time) ? Date.parse(time) : getTimeInTimeZone(time).toMillis());

/** A day of events in its 24 hours: what lasts as segments, moments as a count. Thousands come at once, so it counts in milliseconds. */
export function transformFeedData(
  items: readonly FeedItem[],
  hours: readonly HourSpan[],
  column: FeedColumn,
  now: number,
) {
  const hourlyActivies: FeedSegment[][] = hours.map(() => []);
  const otherEventsCountMap: Record<number, number> = {};
  const dayStart = hours[0]!.start;
  const dayEnd = hours[23]!.end;
  const hourAt = (time: number) => hours.findIndex(({ start, end }) => time >= start && time < end);
  const count = (time: number) => {
    const hour = hourAt(time);
    if (hour >= 0) otherEventsCountMap[hour] = (otherEventsCountMap[hour] ?? 0) + 1;
  };

  const lasting: { item: FeedItem; time: number; carried: boolean }[] = [];
  for (const item of items) {
    if (item.heartbeat || item.event_type === 'remote_used') continue;
    const stillSince = item.event_type === 'user_idle_prolonged_start' && item.event_start_time;
    const time = millisOf(stillSince || item.event_time);
    if (eventsToPlot.includes(item.event_type)) {
      const carried = time < dayStart;
      lasting.push({ item, carried, time: carried ? dayStart : Math.floor(time / MINUTE) * MINUTE });
    } else if (column === 'tv' || item.event_type !== 'cc_on') count(time);
  }
  // However often the remote was pressed within a minute, that is one event.
  for (const press of aggregateFeedData(items.filter(({ event_type }) => event_type === 'remote_used')))
    count(millisOf(press.event_time));

  const until = Math.min(now, dayEnd);
  lasting.reverse().forEach(({ item, time, carried }, index) => {
    const end = lasting[index + 1]?.time ?? until;
    const firstHour = hourAt(time);
    if (firstHour < 0 || end < hours[firstHour]!.start) return;
    for (let hour = firstHour; hour < 24 && (hour === firstHour || hours[hour]!.start < end); hour += 1) {
      const span = hours[hour]!;
      if (hour !== firstHour && span.start === span.end) continue;
      const start = Math.max(time, span.start);
      hourlyActivies[hour]!.push({
        ...item,
        from: (start - span.start) / MINUTE,
        minutes: Math.max(0, Math.min(end, span.end) - start) / MINUTE,
        inital: hour === firstHour && !carried,
      });
    }
  });
  return { hourlyActivies, otherEventsCountMap };
}

export type FeedDay = ReturnType<typeof transformFeedData>;

/** The row of the present minute and how far into it, if the day is today; from the last minute of an hour on the next one. */
export function rowOfNow(hours: readonly HourSpan[], now: number) {
  const row = hours.map(({ start, end }) => start < end && now > start - MINUTE && now < end).lastIndexOf(true);
  return row < 0 ? undefined : { row, minutes: (now - hours[row]!.start) / MINUTE };
}

const withoutPhoto = ['web_cam_off', 'on_going_video_call', 'web_cam_in_use', 'media_deleted'];

export const lacksPhoto = ({ other_info = '' }: Pick<FeedItem, 'other_info'>) => withoutPhoto.includes(other_info);

/** How much happened in an hour, and its photos or why there are none. */
export function hourRow(hour: number, tv: FeedDay, presence: FeedDay | undefined) {
  const begun = (day: FeedDay | undefined) => day?.hourlyActivies[hour]!.filter(({ inital }) => inital) ?? [];
  const [tvEvents, people] = [begun(tv), begun(presence)];
  const count =
    (tv.otherEventsCountMap[hour] ?? 0) +
    tvEvents.filter(keepTvEvent).length +
    (presence?.otherEventsCountMap[hour] ?? 0) +
    people.filter(({ event_type }) => event_type !== 'cc_off').length;
  const photos: FeedMediaEntry[] = [...tvEvents, ...people]
    .filter((event) => event.media?.url || lacksPhoto(event))
    .map(mediaEntry);
  return { count, photos };
}
