import { useEffect, useRef, useState } from 'react';

import { mayComeYet, type ServerResponse } from '@/core/http/serverResponse';
import { useHearing } from '@/core/http/useHearing';

type Given = string | number | boolean | undefined;

/**
 * Starts something now, and whenever one of the given values changes. After such a change, and once the home has closed,
 * `stillWanted` says no: ask it before you keep an answer.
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

/** The same for a load. It also starts again when its answer didn't come, and when events may have been missed. */
export function useLoad(
  load: (stillWanted: () => boolean) => Promise<ServerResponse | undefined | void>,
  ...given: Given[]
) {
  const [times, setTimes] = useState(0);
  const [missing, setMissing] = useState(false);
  useHearing(() => setTimes((before) => before + 1), { missing });
  useStart(
    async (stillWanted) => {
      const answer = await load(stillWanted);
      if (stillWanted()) setMissing(answer ? mayComeYet(answer) : false);
    },
    times,
    ...given,
  );
}
