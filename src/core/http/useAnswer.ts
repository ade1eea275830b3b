import { useCallback, useEffect, useRef, useState } from 'react';

import type { ServerResponse } from './serverResponse';

type Given = string | number | boolean | null | undefined;

/**
 * What a request answers: asked while the component shows, and again when one of the given values changes or `reload` is
 * called. A failure keeps the answer before it; of overlapping requests only the newest counts.
 */
export function useAnswer<Data>(request: () => Promise<ServerResponse<Data>>, ...given: Given[]) {
  const [state, setState] = useState<{ data?: Data; failed: boolean; loading: boolean }>({
    failed: false,
    loading: true,
  });
  const newest = useRef(request);
  const run = useRef(0);
  useEffect(() => {
    newest.current = request;
  });

  const reload = useCallback(async () => {
    const mine = (run.current += 1);
    const answer = await newest.current();
    if (mine !== run.current) return;
    setState(({ data }) => ({ data: answer.ok ? answer.data : data, failed: !answer.ok, loading: false }));
  }, []);

  const key = JSON.stringify(given);
  useEffect(() => {
    void reload();
    return () => {
      run.current += 1;
    };
  }, [reload, key]);
  return { ...state, reload };
}
