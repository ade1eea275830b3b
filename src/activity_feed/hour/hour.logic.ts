import type { DateTime } from 'luxon';

import type { FeedItem } from '@/core/records/activityFeed';
import { getZone } from '@/core/time/community';

import { aggregateFeedData, keepTvEvent } from '../shared/feed.logic';

/** An hour as a list, the oldest first. */
export const hourRows = (items: readonly FeedItem[]) => aggregateFeedData(items.filter(keepTvEvent)).reverse();

/** "May 1, 9 AM - 10 AM (EST)" */
export const hourTitle = (start: DateTime, end: DateTime) =>
  `${start.toFormat('MMM d, h a')} - ${end.toFormat('h a')} (${getZone().tz ?? ''})`;
