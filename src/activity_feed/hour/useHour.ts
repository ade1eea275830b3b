/*
 * Turns a start in Unix seconds into a window of one hour, has `useFeed` read it, and passes the
 * sorted rows through `useDeletions`.
 */
import { useEffect, useMemo, useState } from 'react';

import { loadActivityFeedTexts } from '@/core/community/appTexts';
import { useAppSelector } from '@/core/store/appStore';
import { getTimeInTimeZone } from '@/core/time/communityTime';
import { useMinutes } from '@/core/time/useMinutes';

import { endOfHour } from '../day/day.logic';
import { useFeed } from '../shared/useFeed';
import { useDeletions } from '../useDeletions';
import type { FeedRoom } from '../useFeedRoom';
import { hourRows } from './hour.logic';

/** The events of one hour, oldest first; those of the hour in which it opens are read again every minute. */
export function useHour(room: FeedRoom, startTimestamp: number) {
  const now = useMinutes();
  const start = getTimeInTimeZone(new Date(startTimestamp * 1000).toISOString());
  const end = endOfHour(start);
  const isCurrent = now >= start && now < end;
  // Fixed at the first render, unlike `isCurrent`, so a screen opened during its hour goes on
  // reading after that hour has ended.
  const [live] = useState(isCurrent);
  // `void` makes the effect return undefined; React would take a returned value for a clean-up
  // function.
  useEffect(() => void loadActivityFeedTexts(), []);

  const reported = useAppSelector(({ activityFeed }) => activityFeed.refetchData);
  const about = { residentId: room.residentId, roomId: room.roomId, window: { start, end } };
  // The time changes this argument for a live hour; for others it stays 0.
  const load = useFeed(about, live ? now.toMillis() : 0, reported);
  const items = useMemo(() => hourRows(load.data?.data ?? []), [load.data]);
  return { start, end, isCurrent, load, items: useDeletions(items) };
}
