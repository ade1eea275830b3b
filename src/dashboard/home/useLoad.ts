import { useEffect, useRef, useState } from 'react';

import { useHearing } from '@/core/http/useHearing';

type Given = string | number | boolean | undefined;

/**
 * Starts something now, and whenever one of the given values changes. An answer that comes after such a change, or after the
 * home has closed, belongs to nobody: who waits for one asks before anything is kept.
 */
export function useStart(start: (stillWanted: () => boolean) => unknown, ...given: Given[]) {
  const newest = useRef(start);
  useEffect(() => {
    newest.current = start;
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

/** The same for a load, which also starts again when events may have been missed. */
export function useLoad(load: (stillWanted: () => boolean) => unknown, ...given: Given[]) {
  const [heard, setHeard] = useState(0);
  useHearing(() => setHeard((count) => count + 1));
  useStart(load, heard, ...given);
}
