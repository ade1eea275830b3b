import { NavigationContext } from '@react-navigation/native';
import { use, useCallback, useSyncExternalStore } from 'react';

/** Whether the screen around is on top. What stands outside of all screens always is. */
export function useInView() {
  const navigation = use(NavigationContext);
  const subscribe = useCallback(
    (listener: () => void) => {
      const stops = [navigation?.addListener('focus', listener), navigation?.addListener('blur', listener)];
      return () => stops.forEach((stop) => stop?.());
    },
    [navigation],
  );
  const isInView = () => navigation?.isFocused() ?? true;
  return useSyncExternalStore(subscribe, isInView, isInView);
}
