import type { chatRoomInfo } from '@/core/records/chat';
import type { Seconds } from '@/core/records/common';
import { DateLib } from '@/core/time/dates';

export const byActivity = (rooms: readonly chatRoomInfo[]) =>
  [...rooms].sort((a, b) => (b.chat_room.last_activity ?? 0) - (a.chat_room.last_activity ?? 0));

/** When somebody last wrote: the closer, the finer. */
export function activityLabel(activity: Seconds | undefined, now: number) {
  if (!activity) return '';
  const time = DateLib(activity * 1000);
  const today = DateLib(now);
  if (time.isAfter(today.startOf('day'))) return time.format('h:mma');
  const days = today.diff(time, 'day');
  if (days <= 1) return 'Yesterday';
  return time.format(days < 7 ? 'dddd' : 'DD/MM/YY');
}
