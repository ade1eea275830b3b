/*
 * Chooses between two pages by the route's `mode`: the settings of a room that is already set up,
 * or the step of its first set-up.
 */
import { useRouteParams } from '@/core/routes/useRouteParams';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';

import { SetupEventPhotos } from '../setup/EventStep';
import { useFeedRoom } from '../useFeedRoom';
import { useVision } from '../useVision';
import { EventSettings } from './EventSettings';

/** Which events are photographed and how often: a page of a room's first set-up, or of its settings. */
export function ActivityFeedWellnessEvent() {
  // Anything but `edit`, a missing mode included, leads to the set-up.
  const { mode } = useRouteParams('ACTIVITY_FEED_PICTURE_SETTING_SCREEN');
  return mode === 'edit' ? <RoomPhotos /> : <SetupEventPhotos />;
}

/**
 * A component of its own, so that its hooks for the room and its vision run only in edit mode.
 */
function RoomPhotos() {
  const { facility_sub_room_id } = useRouteParams('ACTIVITY_FEED_PICTURE_SETTING_SCREEN');
  const room = useFeedRoom(facility_sub_room_id);
  return (
    <Screen headerTitle={`${room.name} Activity Feed Settings`}>
      <PageColumn>
        <EventSettings kind="photos" room={room} vision={useVision(room)} />
      </PageColumn>
    </Screen>
  );
}
