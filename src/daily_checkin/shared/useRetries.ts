import { useCallback, useEffect, useRef, useState } from 'react';

import type { ServerResponse } from '@/core/http/serverResponse';

const PAUSE = 15_000;

/** Loads anew a while after an answer failed to come: it may be the one that says "overdue". */
export function useRetries(load: () => void) {
  const [failing, setFailing] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  const persist = useCallback(
    async <Data>(request: Promise<ServerResponse<Data>>) => {
      const answer = await request;
      const isRefused = !answer.ok && answer.status !== undefined && answer.status < 500;
      clearTimeout(timer.current);
      if (!answer.ok && !isRefused) timer.current = setTimeout(load, PAUSE);
      setFailing(!answer.ok);
      return answer;
    },
    [load],
  );
  return { persist, failing };
}
