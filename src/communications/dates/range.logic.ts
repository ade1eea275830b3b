import type { communicationDoc } from '@/core/records/community';
import type { DateRange } from '@/core/store/communication';
import { addToReading, type ClockReading, clockReading, storedReading } from '@/core/time/clockReading';

/** "YYYY-MM-DD" of a reading; days compare as texts. */
export const dayOf = (reading: ClockReading) => reading.slice(0, 10);

const DATE = /(\d{1,2})-(\d{1,2})-(\d{4})/;

/** The first day of a PDF, from a name such as "Menu 5-1-2030.pdf". */
export function dateInName(name: string): ClockReading | null {
  const [, month = '', day = '', year = ''] = DATE.exec(name) ?? [];
  const text = `${year}-${month.padStart(2, '0')}-${day.padStart(2, '0')}T00:00:00`;
  const reading = clockReading(text);
  // The library reads the 31st of June as the 1st of July.
  return reading && addToReading(reading, 0, 'day') === text ? text : null;
}

export const rangesInUse = (docs: readonly communicationDoc[]): DateRange[] =>
  docs.flatMap(({ start_date, end_date }) => {
    const [startDate, endDate] = [clockReading(start_date), clockReading(end_date)];
    return startDate && endDate ? [{ startDate, endDate }] : [];
  });

const DAY = 24 * 60 * 60 * 1000;
/** In UTC, where every day is 24 hours long. */
const momentOf = (reading: ClockReading) => Date.parse(`${dayOf(reading)}T00:00:00Z`);

export const countDays = ({ startDate, endDate }: DateRange) => (momentOf(endDate) - momentOf(startDate)) / DAY + 1;

/** Every day from the first to the last. */
export const daysIn = (range: DateRange) =>
  Array.from({ length: Math.max(0, countDays(range)) }, (_, index) =>
    new Date(momentOf(range.startDate) + index * DAY).toISOString().slice(0, 10),
  );

/** Whether the days from `start` to `end` leave out those of other PDFs. */
export const isDateValid = (start: ClockReading, end: ClockReading, inUse: readonly DateRange[]) =>
  !inUse.some(({ startDate, endDate }) => dayOf(start) < dayOf(startDate) && dayOf(end) > dayOf(endDate));

/** As the server keeps it: the last day counts as a whole. */
export const storedRange = ({ startDate, endDate }: DateRange) => ({
  start_date: storedReading(startDate),
  end_date: storedReading(`${dayOf(endDate)}T23:59:59`),
});
