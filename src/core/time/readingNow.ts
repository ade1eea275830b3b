import type { ClockReading } from './clockReading';
import { currentTimeInTimeZone } from './communityTime';

/** What a clock shows now where the TVs stand, wherever this phone is. */
export const readingNow = (): ClockReading => currentTimeInTimeZone().toFormat("yyyy-MM-dd'T'HH:mm:ss");
