import { useEffect, useRef } from 'react';

import { useLookedAt } from '@/core/routes/useLookedAt';
import { useAppSelector } from '@/core/store/appStore';

/**
 * Calls back when what was loaded may be out of date, because the app didn't hear for a time, and somebody looks at it. What
 * is urgent loads again at a start too, and waits for no other phones.
 */
export function useHearing(loadAgain: () => unknown, urgent = false) {
  const missed = useAppSelector(({ socket, user }) => (urgent ? socket.hearings : user.syncApp));
  const looked = useLookedAt();
  const known = useRef(missed);
  const newest = useRef(loadAgain);
  useEffect(() => {
    newest.current = loadAgain;
  });
  useEffect(() => {
    if (!looked) return;
    if (missed > known.current) void newest.current();
    known.current = missed;
  }, [looked, missed]);
}
