import { useEffect, useState } from 'react';

import { currentTimeInTimeZone } from './communityTime';

const MINUTE = 60_000;

/** The community's time, taken anew every minute. */
export function useMinutes() {
  const [now, setNow] = useState(currentTimeInTimeZone);
  useEffect(() => {
    const timer = setInterval(() => setNow(currentTimeInTimeZone()), MINUTE);
    return () => clearInterval(timer);
  }, []);
  return now;
}
