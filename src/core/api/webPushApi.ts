/*
 * Signs a browser's subscription up for pushes or off again, sending it as JSON text within the
 * form's fields.
 */
import { apiRoutes } from '@/core/http/apiRoutes';

import { post } from './request';

const { notificn } = apiRoutes;

/** Pushes to browsers. */
export const webPushApi = {
  subscribeWpn: (subscription: object, unsubscribe = false) =>
    post(unsubscribe ? notificn.wpn_unsub : notificn.wpn_sub, {
      device: 'device',
      browser: 'browser',
      subscription_obj: JSON.stringify(subscription),
    }),
};
