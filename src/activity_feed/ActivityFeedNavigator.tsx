/*
 * Guards the way into the activity feed. A selector answers yes, no or not known yet from the
 * store, and the navigator mounts the feed, leaves for the resident index or shows a loading view
 * to match. Once opened, the feed stays mounted, and its unmounting empties the deleted media in
 * the store.
 */
import { useEffect, useState } from 'react';

import { allows } from '@/core/access/allows';
import { openRecordSelector, useOpenId } from '@/core/residents/openRecord';
import { useRight } from '@/core/residents/useRight';
import type { ScreenProps } from '@/core/routes/area';
import { navigateTo } from '@/core/routes/navigateTo';
import { dispatch } from '@/core/store/access';
import { activityFeedActions } from '@/core/store/activityFeed';
import { type RootState, useAppSelector } from '@/core/store/appStore';
import { MirunLoadingView } from '@/ui/widgets/MirunLoadingView';

/** As the resident's home decides it; links come here without it. Nothing while it isn't known. */
function mayReadFeed(state: RootState) {
  const { user } = state;
  if (!user.appConfig || !user.roleConfig) return undefined;
  const xtra = openRecordSelector(state)?.admin;
  return user.appConfig.activity_feed === true && allows({ role: 'activity_feed', xtra }, user);
}

export function ActivityFeedNavigator({ Navigator }: ScreenProps) {
  const allowed = useAppSelector(mayReadFeed);
  const residentId = useOpenId();
  useRight('Activity Feed', residentId, () => navigateTo('RESIDENT_INDEX'));
  useEffect(() => {
    // Strictly false: undefined means still loading and must not send anyone away.
    if (allowed === false) navigateTo('RESIDENT_INDEX');
  }, [allowed]);
  // The permissions are loaded anew now and then: what is open stays meanwhile.
  const [opened, setOpened] = useState(allowed === true);
  // Setting state while rendering makes React render again at once; the check on opened ends the
  // loop.
  if (allowed && !opened) setOpened(true);
  useEffect(() => () => void dispatch(activityFeedActions.setDeletedMedia([])), []);
  return opened ? <Navigator opensOn="ACTIVITY_FEED_CHART_SCREEN" /> : <MirunLoadingView />;
}
