import type { DateTime } from 'luxon';

import type { DayOfContact } from '@/core/api/residentApi';

import type { Contacts } from '../shared/inTouch';

/** How far back the counts are asked for: the month shown, and a week. */
export const FIRST_DAYS = 36;
export const MONTH = 30;

/** "1 photo", "2 photos". */
export const some = (count: number, one: string) => `${count} ${count === 1 ? one : `${one}s`}`;

/** The sums of today and the six days before it. */
export function weekTotals(days: Contacts, today: DateTime): Required<DayOfContact> {
  const week = Array.from({ length: 7 }, (_, ago) => days[today.minus({ days: ago }).toISODate() ?? '']);
  const sum = (count: keyof DayOfContact) => week.reduce((total, day) => total + (day?.[count] ?? 0), 0);
  return {
    video_call_total: sum('video_call_total'),
    text: sum('text'),
    image: sum('image'),
    video_total: sum('video_total'),
  };
}
