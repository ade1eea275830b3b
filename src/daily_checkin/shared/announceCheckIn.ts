import { messageService } from '@/core/bus/messageService';
import type { Id } from '@/core/records/common';
import { dispatch } from '@/core/store/access';
import { socketActions } from '@/core/store/socket';

/** The check-in may have changed: all open screens of the user's devices read it anew, here also without a socket. */
export function announceCheckIn(resident_id: Id, community: Id) {
  const change = { type: 'DAILY_CHECKIN_UPDATED', payload: { resident_id } } as const;
  dispatch(socketActions.broadcastMessage({ ...change, recipient: 'user', community }));
  messageService.send(change);
}
