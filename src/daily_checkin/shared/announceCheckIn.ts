import type { Id } from '@/core/records/common';
import { dispatch } from '@/core/store/access';
import { socketActions } from '@/core/store/socket';

/** The check-in may have changed: all open screens of the user's devices read it anew, also here. */
export const announceCheckIn = (resident_id: Id) =>
  void dispatch(
    socketActions.broadcastMessage({ type: 'DAILY_CHECKIN_UPDATED', payload: { resident_id }, recipient: 'user' }),
  );
