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
 * Whether the user still is where they pressed: an answer that comes later opens nothing elsewhere. What ends a set-up, or
 * leaves what is gone, names the navigator around it: one step back within it is no leaving.
 */
export function rememberPlace(around?: RouteKey) {
  const sameCommunity = rememberAsker();
  const pressed = onTop(around);
  return () => sameCommunity() && onTop(around) === pressed;
}
