import type { ClockReading } from './clockReading';

/** What this phone's clock shows now. Without the date library: the store needs it before the sign-in. */
export function readingNow(): ClockReading {
  const now = new Date();
  return new Date(now.getTime() - now.getTimezoneOffset() * 60_000).toISOString().slice(0, 19);
}
