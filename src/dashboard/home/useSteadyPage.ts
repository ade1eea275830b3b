import { useCallback, useRef } from 'react';
import type { View } from 'react-native';

import { usePressGuard } from '@/ui/widgets/usePressGuard';

/** Less leaves every button under the finger. */
const FAR = 20;

/**
 * Guards against presses that a card which loads late has led to "Video Call". `page` is for the column that holds the
 * cards, `anchor` for what stands right above the buttons.
 */
export function useSteadyPage() {
  const anchor = useRef<View>(null);
  const place = useRef<number>(undefined);
  const { moved, touch, isMeant } = usePressGuard();

  const onLayout = useCallback(() => {
    anchor.current?.measure((_, top, width) => {
      // In a browser a page has no places while another screen covers it: it doesn't move by coming back.
      const now = width > 0 ? top : undefined;
      if (now !== undefined && place.current !== undefined && Math.abs(now - place.current) > FAR) moved();
      place.current = now;
    });
  }, [moved]);
  return { anchor, page: { onLayout, ...touch }, isMeant };
}
