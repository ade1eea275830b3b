import type { ClockReading } from './clockReading';
import { getZone } from './community';

const full = {
  hourCycle: 'h23',
  year: 'numeric',
  month: '2-digit',
  day: '2-digit',
  hour: '2-digit',
  minute: '2-digit',
  second: '2-digit',
} as const;

/** What a clock shows now where the TVs stand, wherever this phone is. Without a date library: the store needs it before the sign-in. */
export function readingNow(): ClockReading {
  const [month, day, year, ...time] = new Date()
    .toLocaleString('en-US', { ...full, timeZone: getZone().tzone })
    .match(/\d+/g)!;
  return `${year}-${month}-${day}T${time.join(':')}`;
}
