import { isUserAnAdmin } from '@/core/access/roles';
import type { Id } from '@/core/records/common';
import { dispatch, getState } from '@/core/store/access';
import { socketActions } from '@/core/store/socket';

/** Staff tell the whole community, family users their own other devices. */
const recipient = () => (isUserAnAdmin(getState().user.profile?.role) ? undefined : 'user');

export const announceContacts = (community: Id) =>
  dispatch(socketActions.broadcastMessage({ type: 'CONTACT_UPDATED', recipient: recipient(), community }));

/** The resident's lists of contacts load anew. */
export const announceInvitation = (residentId: Id, community: Id) =>
  dispatch(
    socketActions.broadcastMessage({
      type: 'CONTACT_INVITE_UPDATED',
      payload: { id: residentId },
      recipient: recipient(),
      community,
    }),
  );
