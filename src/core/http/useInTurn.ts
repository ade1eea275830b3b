import { useCallback, useEffect, useRef } from 'react';

import { inTurn } from './inTurn';

/** For the reload of a list: one at a time, and one more for all that changed meanwhile. */
export function useInTurn(load: () => Promise<unknown>) {
  const newest = useRef(load);
  useEffect(() => {
    newest.current = load;
  });
  const turn = useRef<() => Promise<void>>(undefined);
  return useCallback(() => {
    turn.current ??= inTurn(() => newest.current());
    return turn.current();
  }, []);
}
