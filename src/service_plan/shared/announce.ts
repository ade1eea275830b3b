import type { Id } from '@/core/records/common';
import { dispatch } from '@/core/store/access';
import { socketActions } from '@/core/store/socket';

/** Tells the user's other devices that the billing record has changed. */
export const announceChange = (community: Id) =>
  void dispatch(
    socketActions.broadcastMessage({ type: 'SUBSCRIPTION_UPDATE', payload: {}, recipient: 'user', community }),
  );
