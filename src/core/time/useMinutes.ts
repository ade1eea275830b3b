import { useEffect, useState } from 'react';
import { AppState } from 'react-native';

import { currentTimeInTimeZone } from './communityTime';

const MINUTE = 60_000;

/** The community's time, taken anew every minute, and when the app comes to the front: timers stand still while a phone sleeps. */
export function useMinutes() {
  const [now, setNow] = useState(currentTimeInTimeZone);
  useEffect(() => {
    const take = () => setNow(currentTimeInTimeZone());
    const timer = setInterval(take, MINUTE);
    const front = AppState.addEventListener('change', (state) => state === 'active' && take());
    return () => {
      clearInterval(timer);
      front.remove();
    };
  }, []);
  return now;
}
