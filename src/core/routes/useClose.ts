import { NavigationContext, NavigationRouteContext, StackActions } from '@react-navigation/native';
import { use, useCallback, useInsertionEffect, useRef } from 'react';

/**
 * Gives a function that closes the screen it is called in, as after a save. If the user has gone elsewhere meanwhile, they stay
 * there, and don't find this screen on their return. `steps` counts the screens to close: this one and those that led to it.
 * "whole" closes all screens of the stack, as after a set-up; so does closing the first of them.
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
