import { useCallback, useEffect, useRef, useState } from 'react';

import { useLookedAt } from '@/core/routes/useLookedAt';
import { getState } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { isLookedAt } from '@/core/store/lookedAt';
import { pauseAfter } from '@/core/time/pauses';
import { network } from '@/platform/network';

import { mayComeYet, type ServerResponse } from './serverResponse';

type Given = string | number | boolean | null | undefined;
/**
 * `again`: the app asks by itself, because the last answer may be out of date or didn't come. Then the request must really ask
 * the server, and open no popup when it fails.
 */
type Request<Data> = (again: boolean) => Promise<ServerResponse<Data>>;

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
 * What a request answers: asked while the component shows, and again when one of the given values changes or `reload` is
 * called. The app keeps it up to date by itself while somebody looks at it: it asks again when events may have been missed,
 * and after growing pauses when no answer came. A failure keeps the answer before it; of overlapping requests only the
 * newest counts. Where an answer belongs to one thing, as the events of a day do, take `useAnswerAbout`: no day shows another's.
 */
export const useAnswer = <Data>(request: Request<Data>, ...given: Given[]) =>
  useAsking('', request, JSON.stringify(given));

/** The same for the thing named first: with another one it starts anew. */
export const useAnswerAbout = <Data>(about: string, request: Request<Data>, ...given: Given[]) =>
  useAsking(about, request, JSON.stringify([about, ...given]));

/** The same for what a form begins with or offers: once it has come, it stays, so that nothing changes under the user's hands. */
export const useAnswerOnce = <Data>(request: Request<Data>, ...given: Given[]) =>
  useAsking('', request, JSON.stringify(given), true);

interface State<Data> {
  about: string;
  data?: Data;
  failed: boolean;
  loading: boolean;
  /** The last try failed: what shows may be out of date. */
  outdated: boolean;
  /** How often in a row no answer came. */
  failures: number;
}

const nothing = { failed: false, loading: true, outdated: false, failures: 0 };
/** Smaller than any number of hearings: the answer counts as out of date. */
const NEVER = -1;

function useAsking<Data>(about: string, request: Request<Data>, key: string, once = false) {
  const [state, setState] = useState<State<Data>>({ about, ...nothing });
  if (state.about !== about) setState({ about, ...nothing });
  const newest = useRef(request);
  useEffect(() => {
    newest.current = request;
  });
  const run = useRef(0);
  const underWay = useRef(0);
  /** The `socket.hearings` at which the answer was asked for: what happened later reaches the app by events. */
  const hearing = useRef(NEVER);

  const load = useCallback(
    async (again: boolean) => {
      const mine = (run.current += 1);
      underWay.current = mine;
      hearing.current = getState().socket.hearings;
      const answer = await newest.current(again);
      if (mine !== run.current) return;
      underWay.current = 0;
      if (mayComeYet(answer)) hearing.current = NEVER;
      else if (answer.ok && once) hearing.current = Infinity;
      setState((before) => ({
        ...before,
        ...(answer.ok && { data: answer.data }),
        failed: !answer.ok && before.data === undefined,
        loading: false,
        outdated: !answer.ok,
        failures: mayComeYet(answer) ? before.failures + 1 : 0,
      }));
    },
    [once],
  );

  /** While nobody looks, the answer is only marked as out of date. */
  const loadIfSeen = useCallback(async () => {
    if (isLookedAt(getState())) await load(false);
    else hearing.current = NEVER;
  }, [load]);

  const reload = useCallback(() => {
    setState((before) => (before.data === undefined ? { ...before, failed: false, loading: true } : before));
    return loadIfSeen();
  }, [loadIfSeen]);

  const opened = useRef(false);
  useEffect(() => {
    void (opened.current ? loadIfSeen() : load(false));
    opened.current = true;
    return () => {
      run.current += 1;
    };
  }, [load, loadIfSeen, key]);

  const looked = useLookedAt();
  const missed = useAppSelector(({ user }) => user.syncApp);
  useEffect(() => {
    if (looked && hearing.current < missed) void load(true);
  }, [looked, missed, load]);

  const { failures } = state;
  useEffect(() => {
    if (!looked || failures === 0) return undefined;
    const tryAgain = () => void load(true);
    const timer = setTimeout(tryAgain, pauseAfter(failures));
    const stop = network.onReturn(tryAgain);
    return () => {
      clearTimeout(timer);
      stop();
    };
  }, [looked, failures, load]);

  /** What was just saved holds without asking again; an answer that is still on its way is older. */
  const update = (change: (data: Data) => Data) => {
    if (state.data === undefined) return;
    const isLate = underWay.current === run.current;
    run.current += 1;
    setState((before) => (before.data === undefined ? before : { ...before, data: change(before.data) }));
    if (isLate) void load(true);
  };
  return { ...state, reload, update };
}
