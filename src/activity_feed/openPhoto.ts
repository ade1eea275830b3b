/*
 * Puts the entry into the store as a gallery of one, then opens the gallery screen, whose params
 * carry only the room.
 */
import type { FeedMediaEntry } from '@/core/records/activityFeed';
import type { Id } from '@/core/records/common';
import { navigateTo } from '@/core/routes/navigateTo';
import { dispatch } from '@/core/store/access';
import { activityFeedActions } from '@/core/store/activityFeed';

/** The gallery of a room, at this photo. */
export function openPhoto(entry: FeedMediaEntry, facility_sub_room_id: Id) {
  // Comes before navigating, so that the screen finds its photo when it first renders.
  dispatch(activityFeedActions.setGallery([entry]));
  navigateTo('ACTIVITY_FEED_GALLERY_SCREEN', { facility_sub_room_id });
}
