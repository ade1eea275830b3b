import { useCallback, useEffect, useRef, useState } from 'react';

const SHOWN = 15_000;

/** Whether the keys lie over the picture. One timer turns that around: a row hidden by a tap comes back by itself. */
export function useKeyRow() {
  const [shown, setShown] = useState(true);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const used = useCallback(() => {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => setShown((now) => !now), SHOWN);
  }, []);
  useEffect(() => {
    if (shown) used();
  }, [shown, used]);
  useEffect(() => () => clearTimeout(timer.current), []);
  return {
    shown,
    used,
    toggle: () => setShown((now) => !now),
    show: () => setShown(true),
    /** Keys must not go away under a text that is being written. */
    typing(typing: boolean) {
      if (typing) clearTimeout(timer.current);
    },
  };
}
