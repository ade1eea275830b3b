import { CommonActions, NavigationContext, NavigationRouteContext, StackActions } from '@react-navigation/native';
import { use, useCallback } from 'react';

import { navigationRef } from './navigateTo';

interface Level {
  routes: readonly { key?: string; state?: Level }[];
}

/** A navigator that has gone still names its screens: only the whole tree tells. */
const isThere = (key: string | undefined, level: Level | undefined): boolean =>
  level?.routes.some((route) => route.key === key || isThere(key, route.state)) ?? false;

/**
 * Closes the screen around, and no other, as after a save: who has gone elsewhere by the answer stays there, and doesn't
 * find the screen on their return. With `steps`, those that led to it go along.
 */
export function useClose(steps = 1) {
  const navigation = use(NavigationContext);
  const key = use(NavigationRouteContext)?.key;
  return useCallback(() => {
    if (!navigation || navigation.isFocused())
      return navigation?.dispatch(steps > 1 ? StackActions.pop(steps) : CommonActions.goBack());
    if (!isThere(key, navigationRef.getRootState())) return undefined;
    let place = navigation;
    // A navigator goes with its only screen.
    while (place.getState().routes.length === 1 && place.getParent()) place = place.getParent();
    return place.dispatch({ ...StackActions.pop(place === navigation ? steps : 1), target: place.getState().key });
  }, [navigation, key, steps]);
}
