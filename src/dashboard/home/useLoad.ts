import { useEffect, useRef } from 'react';

/**
 * Starts a load now and whenever one of the given values changes. An answer that comes after such a change, or after the
 * home has closed, belongs to nobody: the load asks before it keeps anything.
 */
export function useLoad(
  load: (stillWanted: () => boolean) => unknown,
  ...given: (string | number | boolean | undefined)[]
) {
  const newest = useRef(load);
  useEffect(() => {
    newest.current = load;
  });
  const key = JSON.stringify(given);
  useEffect(() => {
    let wanted = true;
    void newest.current(() => wanted);
    return () => {
      wanted = false;
    };
  }, [key]);
}
