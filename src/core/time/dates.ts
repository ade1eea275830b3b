import dayjs from 'dayjs';
import advancedFormat from 'dayjs/plugin/advancedFormat';
import customParseFormat from 'dayjs/plugin/customParseFormat';
import isBetween from 'dayjs/plugin/isBetween';
import isSameOrAfter from 'dayjs/plugin/isSameOrAfter';
import localizedFormat from 'dayjs/plugin/localizedFormat';
import timezone from 'dayjs/plugin/timezone';
import utc from 'dayjs/plugin/utc';

import { withZoneLabel } from './community';

declare module 'dayjs' {
  interface Dayjs {
    /** As `format`, with the community's zone in place of the first "TZ": "hh:mm A TZ" gives "10:30 AM (EST)". */
    formatTZ(format: string): string;
  }
}

for (const plugin of [utc, timezone, customParseFormat, localizedFormat, isSameOrAfter, advancedFormat, isBetween])
  dayjs.extend(plugin);
dayjs.extend((_, Dayjs) => {
  const { format } = Dayjs.prototype;
  /** An invalid date shows as nothing. */
  Dayjs.prototype.format = function formatValid(template) {
    return this.isValid() ? format.call(this, template) : '';
  };
  Dayjs.prototype.formatTZ = function formatTZ(format) {
    return this.format(withZoneLabel(format, (label) => `[${label}]`)).trim();
  };
});

/** Dates in the phone's own zone. For the community's, see `communityTime`. */
export const DateLib = dayjs;
