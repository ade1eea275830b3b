import { NavigationContext, NavigationRouteContext, StackActions } from '@react-navigation/native';
import { use, useCallback, useInsertionEffect, useRef } from 'react';

/**
 * Closes the screen around, and no other, as after a save: who has gone elsewhere by the answer stays there, and doesn't
 * find the screen on their return. With `steps`, those that led to it go along. A stack goes with its first screen; the
 * "whole" one goes from each, as after a set-up.
 */
export function useClose(steps: number | 'whole' = 1) {
  const navigation = use(NavigationContext);
  const key = use(NavigationRouteContext)?.key;
  const isThere = useRef(false);
  // Unlike other effects this one lasts while the screen rests.
  useInsertionEffect(() => {
    isThere.current = true;
    return () => {
      isThere.current = false;
    };
  }, []);
  return useCallback(() => {
    if (!navigation || !isThere.current) return;
    isThere.current = false;
    const goesWhole = steps === 'whole' || navigation.getState().routes[0]?.key === key;
    let holder = (goesWhole && navigation.getParent()) || navigation;
    while (holder.getState().routes.length === 1 && holder.getParent()) holder = holder.getParent();
    const count = holder === navigation && steps !== 'whole' ? steps : 1;
    holder.dispatch({ ...StackActions.pop(count), target: holder.getState().key });
  }, [navigation, key, steps]);
}
