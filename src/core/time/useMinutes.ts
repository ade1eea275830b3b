import { useEffect, useState } from 'react';

import { useLookedAt } from '@/core/routes/useLookedAt';

import { currentTimeInTimeZone } from './communityTime';

const MINUTE = 60_000;

/** The community's time, taken anew every minute. While nobody looks it rests, and so does what loads with it. */
export function useMinutes() {
  const [now, setNow] = useState(currentTimeInTimeZone);
  const looked = useLookedAt();
  useEffect(() => {
    if (!looked) return undefined;
    const take = () => setNow(currentTimeInTimeZone());
    const timer = setTimeout(take, Math.min(MINUTE, now.toMillis() + MINUTE - Date.now()));
    return () => clearTimeout(timer);
  }, [looked, now]);
  return now;
}
