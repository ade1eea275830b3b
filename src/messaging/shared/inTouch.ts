import { type DayOfContact, residentApi } from '@/core/api/residentApi';
import type { Id } from '@/core/records/common';

/** The user's goals of calling and writing. The server calls it an error when there are none. */
export async function loadGoals(resident_id: Id) {
  const answer = await residentApi.getAllStayInTouch({ resident_id });
  return answer.status === 404 ? { ok: true as const, status: 404, data: { sit_reminders: [] } } : answer;
}

/** By "YYYY-MM-DD". */
export type Contacts = Record<string, DayOfContact>;
const counts = ['video_call_total', 'text', 'image', 'video_total'] as const;

export const daysInTouch = (days: Contacts) =>
  Object.keys(days).filter((date) => counts.some((count) => days[date] && count in days[date]));
