import { useRef } from 'react';

const TAPS = 5;
const HOLDS = 2;

/**
 * Entrances for support staff: taps and long presses are counted, and a long press after enough of both hands over the
 * taps beyond the first five. What it returns true for starts the count over. Several areas may share one count.
 */
export function useHiddenPresses() {
  const count = useRef({ taps: 0, holds: 0 });
  return (act: (extraTaps: number) => boolean) => ({
    onPress() {
      count.current.taps += 1;
    },
    onLongPress() {
      const { taps, holds } = count.current;
      if (taps >= TAPS && holds >= HOLDS && act(taps - TAPS)) count.current = { taps: 0, holds: 0 };
      else count.current.holds += 1;
    },
  });
}
