import { useEffect, useRef } from 'react';

import { useLookedAt } from '@/core/routes/useLookedAt';
import { useAppSelector } from '@/core/store/appStore';
import { pauseAfter } from '@/core/time/pauses';
import { network } from '@/platform/network';

interface Settings {
  /** Something couldn't be loaded: calls back after growing pauses while this is true. */
  missing?: boolean;
  /** Calls back as soon as the app hears again, also at a start; else phones spread their loads after a server's restart. */
  urgent?: boolean;
}

/**
 * For loads that `useAnswer` can't make, such as those of a page at a time: calls back when what was loaded may be out of
 * date, because the app didn't hear for a time, and somebody looks at it.
 */
export function useHearing(loadAgain: () => unknown, { missing = false, urgent = false }: Settings = {}) {
  const heard = useAppSelector(({ socket, user }) => (urgent ? socket.hearings : user.syncApp));
  const looked = useLookedAt();
  const known = useRef(heard);
  const newest = useRef(loadAgain);
  useEffect(() => {
    newest.current = loadAgain;
  });
  useEffect(() => {
    if (!looked) return;
    if (heard > known.current) void newest.current();
    known.current = heard;
  }, [looked, heard]);

  const tries = useRef(0);
  useEffect(() => {
    if (!missing) tries.current = 0;
    if (!missing || !looked) return undefined;
    let timer: ReturnType<typeof setTimeout>;
    const wait = () => {
      tries.current += 1;
      timer = setTimeout(() => {
        void newest.current();
        wait();
      }, pauseAfter(tries.current));
    };
    wait();
    const stop = network.onReturn(() => void newest.current());
    return () => {
      clearTimeout(timer);
      stop();
    };
  }, [missing, looked]);
}
