import { selectedCommunity } from '@/core/api/request';
import { residentApi } from '@/core/api/residentApi';
import { ask } from '@/core/dialogs/ask';
import { tell, tellFailure } from '@/core/dialogs/tell';
import { isGone } from '@/core/http/serverResponse';
import type { Id } from '@/core/records/common';
import type { popupAlert } from '@/core/records/dialogs';
import { dispatch } from '@/core/store/access';
import { socketActions } from '@/core/store/socket';
import { dangerous } from '@/ui/popups/dangerous';

import { announceInvitation } from './announce';

/** Withdraws an invitation after a question; true once it is gone. The lists load anew, unless nothing was sent. */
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
  const community = selectedCommunity();
  const answer = await residentApi.removeContactInvite({ uuid });
  const gone = isGone(answer);
  // They may have accepted it meanwhile.
  if (answer.ok || answer.reason !== 'notSent') {
    announceInvitation(residentId, community);
    dispatch(socketActions.broadcastMessage({ type: 'COMM_CONTACT_INVITE_UPDATED', community }));
  }
  if (!gone)
    tellFailure(answer, 'Error Unlinking Contact. Please try again later', failure.heading, { id: failure.id });
  return gone;
}

export const tellCancelled = (id: string) =>
  tell('Cancel Invite', 'Account invite cancelled successfully.', {
    id,
    type: 'success',
    submitTxt: undefined,
    duration: 10000,
  });
