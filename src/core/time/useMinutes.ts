import { useEffect, useRef, useState } from 'react';

import { useInView } from '@/core/routes/useInView';
import { useAppSelector } from '@/core/store/appStore';
import { isLookedAt } from '@/core/store/lookedAt';

import { currentTimeInTimeZone } from './communityTime';

const MINUTE = 60_000;

/**
 * The community's time, taken anew every minute, and when somebody turns to the app again. While nobody looks it rests, and so
 * do the loads that depend on it.
 */
export function useMinutes() {
  const [now, setNow] = useState(currentTimeInTimeZone);
  const inView = useInView();
  const active = useAppSelector(isLookedAt);
  const away = useRef(false);
  useEffect(() => {
    away.current ||= !active;
    if (!active || !inView) return undefined;
    const pause = away.current ? 0 : Math.min(MINUTE, now.toMillis() + MINUTE - Date.now());
    const timer = setTimeout(() => {
      away.current = false;
      setNow(currentTimeInTimeZone());
    }, pause);
    return () => clearTimeout(timer);
  }, [active, inView, now]);
  return now;
}
