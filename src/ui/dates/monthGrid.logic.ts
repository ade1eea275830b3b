/** A day of the calendar; months count from 1. */
export type CalendarDay = { dateString: string; day: number; month: number; year: number };

const twoDigits = (value: number) => String(value).padStart(2, '0');

const dayOf = (date: Date): CalendarDay => {
  const [year, month, day] = [date.getUTCFullYear(), date.getUTCMonth() + 1, date.getUTCDate()];
  return { dateString: `${year}-${twoDigits(month)}-${twoDigits(day)}`, day, month, year };
};

/** The weeks that a month touches, from Sunday to Saturday. */
export function monthWeeks({ year, month }: Pick<CalendarDay, 'year' | 'month'>): CalendarDay[][] {
  // UTC has no summer time, so that every day is 24 hours long.
  const before = new Date(Date.UTC(year, month - 1, 1)).getUTCDay();
  const length = new Date(Date.UTC(year, month, 0)).getUTCDate();
  return Array.from({ length: Math.ceil((before + length) / 7) }, (_, week) =>
    Array.from({ length: 7 }, (__, weekday) =>
      dayOf(new Date(Date.UTC(year, month - 1, week * 7 + weekday + 1 - before))),
    ),
  );
}

/** The first day of the month that lies so many months away. */
export const shiftMonth = ({ year, month }: Pick<CalendarDay, 'year' | 'month'>, by: number) =>
  dayOf(new Date(Date.UTC(year, month - 1 + by, 1)));

/** "YYYY-MM-DD" as a day. */
export const toDay = (dateString: string) => dayOf(new Date(`${dateString}T00:00:00Z`));
