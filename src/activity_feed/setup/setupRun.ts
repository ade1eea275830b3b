import { type Id, sameId } from '@/core/records/common';
import type { SubRoom } from '@/core/records/rooms';
import { dispatch, getState } from '@/core/store/access';
import { activityFeedActions } from '@/core/store/activityFeed';
import { useAppSelector } from '@/core/store/appStore';
import { fill } from '@/core/text/fill';
import { useOpenResidentName } from '@/ui/text/useOpenResidentName';

import { useFeedRoom } from '../useFeedRoom';

/** Begins with a room, without what was chosen for another. The home may read its list of rooms anew meanwhile: the run keeps its room. */
export function setUp(room: SubRoom | undefined) {
  dispatch(activityFeedActions.setSelectedRoom(room ?? null));
  dispatch(activityFeedActions.setFeedSetupData(null));
}

/** The room is done; gives back the next one that waits. */
export function finishRoom(roomId: Id) {
  const rest = getState().activityFeed.roomsToSetup.filter(({ id }) => !sameId(id, roomId));
  dispatch(activityFeedActions.setRoomsToSetup(rest));
  return rest[0];
}

/** The room that is being set up, with what the pages of the set-up say about it. */
export function useSetupRoom() {
  const { selectedRoom, feedSetupData } = useAppSelector(({ activityFeed }) => activityFeed);
  const room = useFeedRoom(selectedRoom?.id);
  const resident = useOpenResidentName();
  const [sitting] = (feedSetupData?.sitting_time ?? []) as { desc?: string }[];
  return {
    ...room,
    title: `${selectedRoom?.name ?? ''} Activity Feed Setup`,
    record: feedSetupData,
    vision: feedSetupData?.enable_velmora_tv_vision === true,
    fill: (text: string | undefined) => fill(text, { RESIDENT_NAME: resident, sittingHours: sitting?.desc ?? '0' }),
    fillAll: (text: string | undefined) => fill(text, { RESIDENT_NAME: resident }, true),
  };
}
