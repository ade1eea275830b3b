import { useInsertionEffect, useRef } from 'react';

import { followStore } from '@/core/store/followStore';
import { network } from '@/platform/network';

const running = new Set<() => void>();
network.onPageEnd(() => running.forEach((end) => end()));

/**
 * Begins when the screen opens and ends once: when it closes, the user signs out or the browser's page goes. A screen that
 * rests beneath another one goes on, for which ordinary effects are no measure.
 */
export function useSessionLife(begin: () => () => void) {
  const first = useRef(begin);
  useInsertionEffect(() => {
    let end = () => {};
    // Neither may change the store while React draws.
    queueMicrotask(() => {
      const finish = first.current();
      const stop = followStore(
        ({ user }) => user.signingOut,
        (out) => out && queueMicrotask(() => end()),
      );
      end = () => {
        if (!running.delete(end)) return;
        stop();
        finish();
      };
      running.add(end);
    });
    return () => queueMicrotask(() => end());
  }, []);
}
