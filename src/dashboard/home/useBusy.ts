import { useCallback, useState } from 'react';

import { wait } from '@/core/time/wait';

import { PATIENCE } from './inTime';

/** Covers while at least one of the given works runs; what takes too long goes on uncovered. */
export function useBusy() {
  const [running, setRunning] = useState(0);
  const cover = useCallback(async <Answer>(work: Promise<Answer>) => {
    setRunning((count) => count + 1);
    void Promise.race([work, wait(PATIENCE)]).finally(() => setRunning((count) => count - 1));
    return work;
  }, []);
  return { busy: running > 0, cover };
}
