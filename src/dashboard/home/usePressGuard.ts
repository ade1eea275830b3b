import { useCallback, useEffect, useRef, useState } from 'react';
import type { View } from 'react-native';

const MOMENT = 500;

/**
 * A card that loads late pushes the page down just as someone presses, and "Message" becomes "Video Call". For a moment
 * after the anchor has moved nothing can be pressed. The page reports each change of its height.
 */
export function usePressGuard() {
  // A new object for each move: a count could come back to the same number in one go, and nothing would end the pause.
  const [move, setMove] = useState<object>();
  const anchor = useRef<View>(null);
  const place = useRef<number>(undefined);
  useEffect(() => {
    if (!move) return undefined;
    const timer = setTimeout(() => setMove(undefined), MOMENT);
    return () => clearTimeout(timer);
  }, [move]);

  const onLayout = useCallback(() => {
    anchor.current?.measure((_, top) => {
      if (place.current !== undefined && place.current !== top) setMove({});
      place.current = top;
    });
  }, []);
  return { anchor, onLayout, blocked: move !== undefined };
}
