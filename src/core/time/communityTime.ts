import { DateTime, type DefaultValidity } from 'luxon';

import { getZone, withZoneLabel } from './community';

declare module 'luxon' {
  interface DateTime<IsValid extends boolean = DefaultValidity> {
    /** As `toFormat`, with the community's zone in place of the first "TZ": "h:mm a TZ" gives "10:30 AM (EST)". */
    formatTZ(format: string): string;
  }
}

const { toFormat } = DateTime.prototype;
/** An invalid date shows as nothing. */
DateTime.prototype.toFormat = function formatValid(...how) {
  return this.isValid ? toFormat.apply(this, how) : '';
};
DateTime.prototype.formatTZ = function formatTZ(format) {
  return this.toFormat(withZoneLabel(format, (label) => `'${label}'`)).trim();
};

export const currentTimeInTimeZone = () => DateTime.now().setZone(getZone().tzone);

/** A text without an offset is the community's wall-clock time; one with an offset is converted. */
export const getTimeInTimeZone = (text: string) => DateTime.fromISO(text, { zone: getZone().tzone });

export const getTimeInTimeZoneFromFormat = (text: string, format: string) =>
  DateTime.fromFormat(text, format, { zone: getZone().tzone });
