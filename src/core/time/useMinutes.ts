import { useEffect, useState } from 'react';
import { AppState } from 'react-native';

import { useInView } from '@/core/routes/useInView';

import { currentTimeInTimeZone } from './communityTime';

const MINUTE = 60_000;

/**
 * The community's time, taken anew every minute, and when the app comes to the front: timers stand still while a phone sleeps.
 * Below another screen it rests, and so does what loads with it.
 */
export function useMinutes() {
  const [now, setNow] = useState(currentTimeInTimeZone);
  const inView = useInView();
  useEffect(() => {
    if (!inView) return undefined;
    const take = () => setNow(currentTimeInTimeZone());
    const timer = setTimeout(take, Math.min(MINUTE, now.toMillis() + MINUTE - Date.now()));
    const front = AppState.addEventListener('change', (state) => state === 'active' && take());
    return () => {
      clearTimeout(timer);
      front.remove();
    };
  }, [inView, now]);
  return now;
}
