import { useCallback, useRef } from 'react';
import type { View } from 'react-native';

/** Who presses within it aims at what they saw before. */
const MOMENT = 300;
/** Less leaves every button under the finger. */
const FAR = 20;

/**
 * A card that loads late pushes the page down just as someone presses, and "Message" becomes "Video Call". `hasJustMoved`
 * tells, so that nobody is called by mistake. The page reports each change of its height.
 */
export function usePressGuard() {
  const anchor = useRef<View>(null);
  const place = useRef<number>(undefined);
  const moved = useRef(-Infinity);

  const onLayout = useCallback(() => {
    anchor.current?.measure((_, top) => {
      if (place.current !== undefined && Math.abs(place.current - top) > FAR) moved.current = performance.now();
      place.current = top;
    });
  }, []);
  const hasJustMoved = useCallback(() => performance.now() - moved.current < MOMENT, []);
  return { anchor, onLayout, hasJustMoved };
}
