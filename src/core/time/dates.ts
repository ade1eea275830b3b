import dayjs, { type ConfigType } from 'dayjs';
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
  Dayjs.prototype.formatTZ = function formatTZ(format) {
    return this.format(withZoneLabel(format, (label) => `[${label}]`)).trim();
  };
});

/** Dates in the phone's own zone. For the community's, see `communityTime`. */
export const DateLib = dayjs;

type MaybeText = string | null | undefined;

/** Takes the Z or the offset off, which leaves the wall-clock time. */
export const stripTZ = <Text extends MaybeText>(text: Text) =>
  (text ? text.replace('Z', '').replace(/[+-]\d{2}:\d{2}/, '') : text) as Text;

/** The instant of a text that ends in an offset, in that offset. */
export const tfTzToLocalTime = <Text extends MaybeText>(text: Text) =>
  (text ? dayjs(text).utcOffset(text.slice(-6)) : text) as Text extends string ? dayjs.Dayjs : Text;

/** Reads a date as its UTC clock shows it: "10:00:00Z" is ten o'clock on this phone, whatever its zone. */
export const getStandardDate = (date: ConfigType) => dayjs(dayjs(date).utc().format('YYYY-MM-DDTHH:mm:ss.SSS'));

/** Today at "HH:mm" or "HH:mm:ss"; now, when there is no text. */
export function getDateTimeObject(time?: MaybeText) {
  const date = new Date();
  const [hours, minutes, seconds] = (time || '').split(':').map(Number);
  if (time) date.setHours(hours ?? 0, minutes ?? 0, seconds ?? date.getSeconds());
  return date;
}

/** 1 is Monday. */
export const getDayName = (day: number) => [undefined, 'Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat', 'Sun'][day];
