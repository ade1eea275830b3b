import { useCallback, useState } from 'react';

import { atMost } from '@/core/time/atMost';

import { useClose } from './useClose';

/** Covers a screen while what was pressed waits for its answer. */
export type Cover = <Answer>(work: Promise<Answer>) => Promise<Answer>;

/**
 * For a screen that sends something: `busy` while work that was given to `cover` runs. With `patience`, work that takes longer
 * than these milliseconds goes on uncovered. `close` closes this screen, even if the user has gone elsewhere by then.
 */
export function useBusy(patience?: number) {
  const [running, setRunning] = useState(0);
  const cover: Cover = useCallback(
    async (work) => {
      setRunning((count) => count + 1);
      const end = () => setRunning((count) => count - 1);
      void (patience ? atMost(work, patience) : work).then(end, end);
      return work;
    },
    [patience],
  );
  return { busy: running > 0, cover, close: useClose() };
}
