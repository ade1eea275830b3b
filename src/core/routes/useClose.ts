import { NavigationContext, NavigationRouteContext, StackActions } from '@react-navigation/native';
import { use, useCallback } from 'react';

/**
 * Closes the screen around, and no other, as after a save: who has gone elsewhere by the answer stays there, and doesn't
 * find the screen on their return.
 */
export function useClose() {
  const navigation = use(NavigationContext);
  const key = use(NavigationRouteContext)?.key;
  return useCallback(() => {
    if (!navigation || navigation.isFocused()) return navigation?.goBack();
    if (!navigation.getState().routes.some((route) => route.key === key)) return undefined;
    let place = navigation;
    // A navigator goes with its only screen.
    while (place.getState().routes.length === 1 && place.getParent()) place = place.getParent();
    return place.dispatch({ ...StackActions.pop(), target: place.getState().key });
  }, [navigation, key]);
}
