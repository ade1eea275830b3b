import { useCallback, useEffect, useRef, useState } from 'react';
import type { View } from 'react-native';

const MOMENT = 500;

/**
 * A card that loads late pushes the page down just as someone presses, and "Message" becomes "Video Call". For a moment
 * after the anchor has moved nothing can be pressed. The page reports each change of its height.
 */
export function usePressGuard() {
  const [moves, setMoves] = useState(0);
  const anchor = useRef<View>(null);
  const place = useRef<number>(undefined);
  useEffect(() => {
    if (moves === 0) return undefined;
    const timer = setTimeout(() => setMoves(0), MOMENT);
    return () => clearTimeout(timer);
  }, [moves]);

  const onLayout = useCallback(() => {
    anchor.current?.measure((_, top) => {
      if (place.current !== undefined && place.current !== top) setMoves((count) => count + 1);
      place.current = top;
    });
  }, []);
  return { anchor, onLayout, blocked: moves > 0 };
}
