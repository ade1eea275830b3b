import { dispatch } from '@/core/store/access';
import { socketActions } from '@/core/store/socket';

/** Tells the user's other devices that the billing record has changed. */
export const announceChange = () =>
  void dispatch(socketActions.broadcastMessage({ type: 'SUBSCRIPTION_UPDATE', payload: {}, recipient: 'user' }));
