import { DateLib } from './dates';

/** What a clock shows, without a zone: "2026-03-08T09:00:00". Readings compare as texts. */
export type ClockReading = string;

const READING = /^(\d{4}-\d{2}-\d{2})(?:[T ](\d{2}:\d{2})(:\d{2})?)?/;

type Text = string | null | undefined;

/**
 * The clock reading in a text of the servers, as it stands: neither a "Z" nor an offset moves it, whatever the zone of this
 * phone. A date alone is its midnight. Nothing for a text that is no date.
 */
export function clockReading(text: Text): ClockReading | undefined {
  const [, date, time = '00:00', seconds = ':00'] = READING.exec(text ?? '') ?? [];
  return date && DateLib.utc(date).isValid() ? `${date}T${time}${seconds}` : undefined;
}

/** As the servers keep readings: the "Z" says nothing about the zone. */
export const storedReading = (reading: ClockReading) => `${reading}Z`;

/** In a format of the date library; "TZ" stands for the community's zone. "" without a reading. */
export const formatReading = (reading: ClockReading | undefined, format: string) =>
  reading ? DateLib.utc(reading)[format.includes('TZ') ? 'formatTZ' : 'format'](format) : '';

export const addToReading = (
  reading: ClockReading,
  amount: number,
  unit: 'minute' | 'hour' | 'day' | 'week' | 'year',
) => DateLib.utc(reading).add(amount, unit).format('YYYY-MM-DDTHH:mm:ss');

/** Minutes on the clock from one reading to another. */
export const minutesBetween = (from: ClockReading, to: ClockReading) => DateLib.utc(to).diff(from + 'Z', 'minute');

/** Sorts texts with a true offset by their moment, those without a time last. */
export const byMoment = (a: Text, b: Text) => momentOf(a) - momentOf(b) || 0;
const momentOf = (text: Text) => {
  const moment = Date.parse(text ?? '');
  return Number.isNaN(moment) ? Infinity : moment;
};
