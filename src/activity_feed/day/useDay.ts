import { useMemo } from 'react';

import type { FeedItem } from '@/core/records/activityFeed';
import { getTimeInTimeZone } from '@/core/time/communityTime';
import { useMinutes } from '@/core/time/useMinutes';

import type { FeedColumn } from '../shared/feed.logic';
import { type Events, useFeed } from '../shared/useFeed';
import { useDeletions } from '../useDeletions';
import type { FeedRoom } from '../useFeedRoom';
import { useVision } from '../useVision';
import { hoursOf, type HourSpan, transformFeedData } from './day.logic';

const nothing: FeedItem[] = [];
/** Also said while nobody may watch. */
const withoutCamera = ['vtv_vision_disabled', 'cc_on', 'cc_off'];

/** What happened in a room on the chosen day; without one, today, which is read anew each minute. */
export function useDay(room: FeedRoom, chosen: string) {
  const time = useMinutes();
  const today = time.toISODate() ?? '';
  const date = chosen && chosen < today ? chosen : today;
  const now = date === today ? time.toMillis() : undefined;
  const hours = useMemo(() => hoursOf(getTimeInTimeZone(date)), [date]);
  const day = getTimeInTimeZone(date);
  const vision = useVision(room);

  const wanted = {
    residentId: room.residentId,
    roomId: room.roomId,
    window: { start: day, end: day.endOf('day') },
    ongoing: true,
    about: `${room.residentId} ${room.roomId} ${date}`,
  };
  const tvLoad = useFeed({ ...wanted, kind: 'non_ambient' }, now ?? 0);
  const peopleLoad = useFeed({ ...wanted, kind: 'ambient', wanted: room.zorvek }, now ?? 0);

  const tv = useTable('tv', tvLoad.data, hours, now);
  const people = useTable('activity', peopleLoad.data, hours, now);
  const noticed = peopleLoad.data?.data.some(({ event_type }) => !withoutCamera.includes(event_type));
  const daysOffset = Math.round(time.startOf('day').diff(day, 'days').days);
  return {
    today,
    daysOffset,
    /** The present time of day, on the day shown. */
    moment: time.minus({ days: daysOffset }),
    day,
    hours,
    now,
    tvLoad,
    peopleLoad,
    tv,
    presence: room.zorvek && (vision || noticed) ? people : undefined,
  };
}

function useTable(column: FeedColumn, events: Events | undefined, hours: readonly HourSpan[], now = Infinity) {
  const shown = useDeletions(events?.data ?? nothing);
  const until = Math.min(now, events?.until ?? now);
  return useMemo(() => transformFeedData(shown, hours, column, until), [shown, hours, column, until]);
}
