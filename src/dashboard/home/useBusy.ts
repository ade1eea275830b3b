import { useCallback, useState } from 'react';

/** Covers for as long as at least one of the given works runs. */
export function useBusy() {
  const [running, setRunning] = useState(0);
  const cover = useCallback(async <Answer>(work: Promise<Answer>) => {
    setRunning((count) => count + 1);
    try {
      return await work;
    } finally {
      setRunning((count) => count - 1);
    }
  }, []);
  return { busy: running > 0, cover };
}
