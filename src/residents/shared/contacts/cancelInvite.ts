import { residentApi } from '@/core/api/residentApi';
import { ask } from '@/core/dialogs/ask';
import { tell } from '@/core/dialogs/tell';
import type { popupAlert } from '@/core/records/dialogs';
import type { Id } from '@/core/records/common';
import { dispatch } from '@/core/store/access';
import { socketActions } from '@/core/store/socket';
import { dangerous } from '@/ui/popups/dangerous';

import { announceInvitation } from './announce';

/** Withdraws an invitation after a question; true once it is gone. The lists hear of it only then. */
export async function cancelInvite(
  { uuid, email, residentId }: { uuid: string; email: string; residentId: Id },
  question: popupAlert,
  failure: { heading: string; id: string },
) {
  const sure = await ask({
    version: 2,
    body: [`Are you sure you want to cancel Invite for ${email}?`],
    boldText: [email],
    ...dangerous,
    ...question,
  });
  if (!sure) return false;
  const answer = await residentApi.removeContactInvite({ uuid });
  if (!answer.ok) {
    tell(failure.heading, 'Error Unlinking Contact. Please try again later', { type: 'error', id: failure.id });
    return false;
  }
  announceInvitation(residentId);
  dispatch(socketActions.broadcastMessage({ type: 'COMM_CONTACT_INVITE_UPDATED' }));
  return true;
}

export const tellCancelled = (id: string) =>
  tell('Cancel Invite', 'Account invite cancelled successfully.', {
    id,
    type: 'success',
    submitTxt: undefined,
    duration: 10000,
  });
