import { useCallback, useEffect, useRef, useState } from 'react';

import { network } from '@/platform/network';

import type { ServerResponse } from './serverResponse';

type Given = string | number | boolean | null | undefined;

/** How far something that is loaded has come. `LoadState` shows it where there is nothing else to show yet. */
export interface Load {
  /** Nothing is there yet, and an answer is awaited. */
  loading: boolean;
  /** Nothing is there, because it couldn't be loaded. What is there stays when a later load fails. */
  failed: boolean;
  reload: () => unknown;
}

/** Of what needs several: it lacks something when one of them failed, and asks for that again. */
export function wholeLoad(...loads: readonly Load[]): Load {
  const failed = loads.filter((load) => load.failed);
  return {
    loading: loads.some(({ loading }) => loading),
    failed: failed.length > 0,
    reload: () => failed.forEach(({ reload }) => void reload()),
  };
}

/**
 * What a request answers: asked while the component shows, and again when one of the given values changes, when `reload`
 * is called, or when the connection is back that the last request lacked. A failure keeps the answer before it; of
 * overlapping requests only the newest counts. Where an answer belongs to one thing, as the events of a day do, take
 * `useAnswerAbout`: no day shows another's.
 */
export const useAnswer = <Data>(request: () => Promise<ServerResponse<Data>>, ...given: Given[]) =>
  useAnswerAbout('', request, ...given);

/** The same for the thing named first: with another one it starts anew. */
export function useAnswerAbout<Data>(about: string, request: () => Promise<ServerResponse<Data>>, ...given: Given[]) {
  const [state, setState] = useState<{ about: string; data?: Data; failed: boolean; loading: boolean }>({
    about,
    failed: false,
    loading: true,
  });
  if (state.about !== about) setState({ about, failed: false, loading: true });
  const newest = useRef(request);
  const run = useRef(0);
  /** The last request got no answer: what shows may be out of date. */
  const missed = useRef(false);
  useEffect(() => {
    newest.current = request;
  });

  const load = useCallback(async () => {
    const mine = (run.current += 1);
    const answer = await newest.current();
    if (mine !== run.current) return;
    missed.current = !answer.ok && answer.status === undefined;
    setState((before) =>
      answer.ok
        ? { ...before, data: answer.data, failed: false, loading: false }
        : { ...before, failed: before.data === undefined, loading: false },
    );
  }, []);

  const reload = useCallback(() => {
    setState((before) => (before.data === undefined ? { ...before, failed: false, loading: true } : before));
    return load();
  }, [load]);

  useEffect(() => network.onReturn(() => missed.current && void reload()), [reload]);

  /** What was just saved holds without asking again; an answer that is still on its way is older. */
  const update = (change: (data: Data) => Data) => {
    if (state.data === undefined) return;
    run.current += 1;
    setState((before) => (before.data === undefined ? before : { ...before, data: change(before.data) }));
  };

  const key = JSON.stringify([about, ...given]);
  useEffect(() => {
    void load();
    return () => {
      run.current += 1;
    };
  }, [load, key]);
  return { ...state, reload, update };
}
