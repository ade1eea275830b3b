import { useMemo } from 'react';

import type { FeedItem } from '@/core/records/activityFeed';
import { useAppSelector } from '@/core/store/appStore';

import { markDeleted } from './shared/pictures/media.logic';

/** The events, with the photos gone that the user has deleted since they were loaded. */
export function useDeletions(items: readonly FeedItem[]) {
  const deleted = useAppSelector(({ activityFeed }) => activityFeed.deletedMedia);
  const name = useAppSelector(({ user }) => user.profile?.user_name);
  return useMemo(() => markDeleted(items, deleted, name), [items, deleted, name]);
}
