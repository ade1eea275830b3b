import { useCallback, useRef } from 'react';
import type { View } from 'react-native';

/** Who touches the page within it aims at what they saw before. */
const MOMENT = 500;
/** Less leaves every button under the finger. */
const FAR = 20;

/**
 * A card that loads late pushes the page down just as someone reaches for "Message", and they touch "Video Call".
 * `mayBeMistaken` tells whether the last touch came that soon: nobody is called then without a question. `page` is for
 * the column that holds the cards, `anchor` for what stands right above the buttons.
 */
export function usePressGuard() {
  const anchor = useRef<View>(null);
  const place = useRef<number>(undefined);
  const moved = useRef(-Infinity);
  const mistaken = useRef(false);

  const onLayout = useCallback(() => {
    anchor.current?.measure((_, top, width) => {
      // In a browser a page has no places while another screen covers it: it doesn't move by coming back.
      const now = width > 0 ? top : undefined;
      if (now !== undefined && place.current !== undefined && Math.abs(now - place.current) > FAR)
        moved.current = performance.now();
      place.current = now;
    });
  }, []);
  const onStartShouldSetResponderCapture = useCallback(() => {
    mistaken.current = performance.now() - moved.current < MOMENT;
    return false;
  }, []);
  const mayBeMistaken = useCallback(() => mistaken.current, []);
  return { anchor, page: { onLayout, onStartShouldSetResponderCapture }, mayBeMistaken };
}
