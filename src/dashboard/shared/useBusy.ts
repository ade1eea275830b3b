import { useCallback, useState } from 'react';

import { atMost } from '@/core/time/atMost';

/** Covers a screen while what was pressed waits for its answer. */
export type Cover = <Answer>(work: Promise<Answer>) => Promise<Answer>;

/** Covers while at least one of the given works runs; what takes too long goes on uncovered. */
export function useBusy() {
  const [running, setRunning] = useState(0);
  const cover: Cover = useCallback(async (work) => {
    setRunning((count) => count + 1);
    void atMost(work).finally(() => setRunning((count) => count - 1));
    return work;
  }, []);
  return { busy: running > 0, cover };
}
