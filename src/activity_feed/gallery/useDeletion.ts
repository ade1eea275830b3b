import { useState } from 'react';

import { roomApi } from '@/core/api/roomApi';
import { ask } from '@/core/dialogs/ask';
import { tellUncertain } from '@/core/dialogs/tell';
import { log } from '@/core/logging/log';
import type { FeedMediaEntry } from '@/core/records/activityFeed';
import type { Id } from '@/core/records/common';
import { dispatch, getState } from '@/core/store/access';
import { activityFeedActions } from '@/core/store/activityFeed';
import { usePopup } from '@/ui/popups/usePopup';

import { deletedBy } from '../shared/pictures/media.logic';
import type { FeedRoom } from '../useFeedRoom';

/** Deletes one photo, or all of the room. */
export function useDeletion(
  { residentId, roomId }: FeedRoom,
  patch: (id: Id, fields: Partial<FeedMediaEntry>) => void,
) {
  const { openInfoPopup } = usePopup();
  const [deleting, setDeleting] = useState(false);
  const remove = async (activity_id: Id | 'all') => {
    setDeleting(true);
    const place = { resident_id: residentId, facility_sub_room_id: roomId };
    const answer = await roomApi.deleteActivityFeedMedia({ ...place, activity_id });
    setDeleting(false);
    if (!answer.ok) log.error('error deleting picture', answer.data);
    tellUncertain(answer);
    return answer.ok;
  };

  return {
    deleting,
    async deleteOne(id: Id) {
      const sure = await ask({
        version: 2,
        id: 'deleteActivityFeedPhoto',
        heading: 'Delete this photo?',
        body: ['This photo will be permanently deleted.'],
        submitTxt: 'Delete Photo',
        cancelTxt: 'Cancel',
        data: { id },
      });
      if (!sure || !(await remove(id))) return;
      patch(id, { ...deletedBy(getState().user.profile?.user_name), url: null });
      dispatch(activityFeedActions.updateDeletedMedia(id));
      void ask({ body: ['Photo was deleted successfully.'] });
    },
    async deleteAll() {
      if (!(await remove('all'))) return;
      openInfoPopup({
        heading: 'Activity Feed photos are being deleted...',
        info: [
          'Your photos are in the process of being deleted. This could up to 5 minutes.',
          'You may continue to see photos in the Activity Feed until this process is complete.',
        ],
      });
    },
  };
}
