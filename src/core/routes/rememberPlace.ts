import { rememberAsker } from '@/core/community/asker';

import { navigationRef } from './navigateTo';
import { type RouteKey, routeNames } from './routeNames';

interface Open {
  key?: string;
  name: string;
  state?: { index?: number; routes: readonly Open[] };
}

/** The screen on top, or the given navigator around it. */
function onTop(around?: RouteKey) {
  let state: Open['state'] = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
  let key: string | undefined;
  while (state) {
    const route: Open | undefined = state.routes[state.index ?? state.routes.length - 1];
    if (around && route?.name === routeNames[around]) return route.key;
    key = route?.key;
    state = route?.state;
  }
  return around ? undefined : key;
}

/**
 * Called at a press, gives back a function that tells whether the user is still on that screen, for what an answer opens. With
 * `around` it is enough that they are within that navigator, as at the end of a set-up.
 */
export function rememberPlace(around?: RouteKey) {
  const sameCommunity = rememberAsker();
  const pressed = onTop(around);
  return () => sameCommunity() && onTop(around) === pressed;
}
