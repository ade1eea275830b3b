/*
 * Feeds the app's push handling from a socket and from the page's address. Whoever's profile is
 * loaded gets a socket whose events go to arrive, which treats them by whether the app is in
 * front. The address is read once per call of playPushes.
 */
import { AppState } from 'react-native';

import { log } from '@/core/logging/log';
import { Notification } from '@/core/push/notification';
import { openPush, pushInBackground, pushInForeground } from '@/core/push/receivePush';
import type { PushMessage } from '@/core/records/push';
import { initiateSocket } from '@/core/socket/socketClient';
import { dispatch } from '@/core/store/access';
import { followStore } from '@/core/store/followStore';
import { shareActions } from '@/core/store/share';

// Browsers get no pushes. For developers the local service plays the push service; only builds with extras load this.

function arrive(push: PushMessage) {
  if (AppState.currentState === 'active') {
    pushInForeground(push);
    return;
  }
  void pushInBackground(push);
  const { title = '', body = '' } = push.notification ?? {};
  // A push with neither title nor body is handled without showing a notification.
  if (title || body)
    Notification.localNotification({ id: String(Date.now()), title, message: body, userInfo: push.data ?? {} });
}

/** "/?push={"type":"…","payload":{…}}" opens the app by a tapped push, "/?share=[{"data":"…","mimeType":"…"}]" by a share. */
function readAddress() {
  const { location, history } = globalThis;
  const query = new URLSearchParams(location?.search);
  const [push, shared] = [query.get('push'), query.get('share')];
  if (!push && !shared) return;
  // The query goes before it is parsed, so a reload doesn't play the same push or share again,
  // even if parsing fails.
  history?.replaceState(null, '', location?.pathname);
  if (shared) dispatch(shareActions.setSharedData(JSON.parse(shared)));
  if (!push) return;
  const { type, payload } = JSON.parse(push) as { type: string; payload?: object };
  // The payload was parsed along with the rest of the query, but goes into data as JSON text.
  openPush({ data: { type, payload: JSON.stringify(payload) } });
}

export function playPushes() {
  followStore(
    ({ user }) => user.profile?.id,
    (id) => {
      if (id) void initiateSocket(`standin_push_${id}`, (_, event) => arrive(event as PushMessage));
    },
  );
  // JSON.parse throws on malformed text; that is logged and doesn't stop the caller.
  try {
    readAddress();
  } catch (error) {
    log.error('The address holds no push', error);
  }
}
