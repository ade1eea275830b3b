import { selectedCommunity } from '@/core/api/request';
import { briefly, tell, tellFailure } from '@/core/dialogs/tell';
import type { Id } from '@/core/records/common';
import { navigateTo } from '@/core/routes/navigateTo';
import { rememberPlace } from '@/core/routes/rememberPlace';
import { useBusy } from '@/core/routes/useBusy';
import { dispatch } from '@/core/store/access';
import { socketActions } from '@/core/store/socket';

import { deleteRoom } from './roomRequests';

/** Deletes the open apartment or community space, and leaves it for the dashboard. */
export function useDeleteRoom(id: Id) {
  const { busy: deleting, cover } = useBusy();
  return {
    deleting,
    async deleteRoom(heading: string) {
      const community = selectedCommunity();
      const isHere = rememberPlace('ROOMS');
      const answer = await cover(deleteRoom(id));
      if (!answer.ok) {
        tellFailure(answer, answer.data.error ?? 'Failed to Delete', heading, briefly);
        return;
      }
      tell(heading, 'Deleted Successfully', { ...briefly, type: 'success' });
      dispatch(socketActions.broadcastMessage({ type: 'REMOVE_APARTMENT', payload: { apmt_id: id }, community }));
      if (isHere()) navigateTo('RESIDENTS');
    },
  };
}
