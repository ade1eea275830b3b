import { apiRoutes } from '@/core/http/apiRoutes';
import { authorization } from '@/core/http/userAgent';

import { post } from './request';

export const pushTokenApi = {
  /** The token goes with this request alone: as everyone's default it would break into a sign-in under way. */
  registerFirebase: (access_token: string | undefined, token: string) =>
    post(
      apiRoutes.client.register_firebase,
      { token },
      {
        options: access_token ? { headers: authorization(access_token) } : {},
        logResponse: false,
        sets: ['push token'],
        alone: true,
      },
    ),
};

/** The servers can send pushes to browsers. The web app doesn't subscribe to them: nothing calls this. */
export const webPushApi = {
  subscribeWpn: (subscription: object, unsubscribe = false) =>
    post(
      apiRoutes.notificn[unsubscribe ? 'wpn_unsub' : 'wpn_sub'],
      { device: 'device', browser: 'browser', subscription_obj: JSON.stringify(subscription) },
      { sets: ['browser pushes'] },
    ),
};
