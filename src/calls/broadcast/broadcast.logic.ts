import type { Subscriber } from '@/core/records/subscriber';

/** How many receive it, and what they are; they are of one kind. */
export function sendToLabel(chosen: readonly Subscriber[]) {
  if (!chosen.length) return 'None';
  return `${chosen.length} ${chosen[0]!.subType === 'group' ? 'Group' : 'Care Settings'}`;
}

/** The largest 4:3 area in a window. */
export const pictureArea = (width: number, height: number) =>
  width / height > 4 / 3 ? { width: (height * 4) / 3, height } : { width, height: (width * 3) / 4 };
