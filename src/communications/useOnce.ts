import { useRef } from 'react';

import { useBusy } from '@/core/routes/useBusy';

/** One work at a time: a second press comes before the page shows that it is busy. */
export function useOnce() {
  const running = useRef(false);
  const { busy: working, cover, close } = useBusy();
  const once = async (work: () => Promise<unknown>) => {
    if (running.current) return;
    running.current = true;
    try {
      await cover(work());
    } finally {
      running.current = false;
    }
  };
  return { working, once, close };
}
