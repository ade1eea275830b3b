/*
 * Asks for the room's vision setting, copies the answer into the store and returns the store's
 * value, so a change made there by other code shows here too.
 */
import { useEffect } from 'react';

import { roomApi } from '@/core/api/roomApi';
import { useAnswer } from '@/core/http/useAnswer';
import { dispatch } from '@/core/store/access';
import { activityFeedActions } from '@/core/store/activityFeed';
import { useAppSelector } from '@/core/store/appStore';

import type { FeedRoom } from './useFeedRoom';

/** Whether the camera may notice people in the room: what was last heard or chosen. */
export function useVision({ residentId, roomId }: FeedRoom) {
  const { data: enable } = useAnswer(
    () => roomApi.getVelmoraTvVisionSetting({ resident_id: residentId, facility_sub_room_id: roomId }),
    residentId,
    roomId,
  );
  // Undefined means there is no answer yet, and the stored value is left alone.
  useEffect(() => {
    if (enable !== undefined)
      dispatch(activityFeedActions.setIsVelmoraTvVisionEnabled({ subRoomId: roomId, enable: enable === true }));
  }, [roomId, enable]);
  // A room without an entry counts as off.
  return useAppSelector(({ activityFeed }) => activityFeed.isVelmoraTvVisionEnabled[roomId] === true);
}
