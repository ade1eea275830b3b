import type { FeedMediaEntry } from '@/core/records/activityFeed';
import { sameId } from '@/core/records/common';
import { getTimeInTimeZone } from '@/core/time/communityTime';

import type { ViewerPicture } from '../shared/pictures/MirunPictures';

/** Pages come ordered away from the photo that they were asked from; older ones belong before it. */
export function joinPage(list: readonly FeedMediaEntry[], page: readonly FeedMediaEntry[], newer: boolean) {
  const added = page.filter(({ id }) => !list.some((known) => sameId(known.id, id)));
  return newer ? [...list, ...added] : [...added.reverse(), ...list];
}

export const viewerPicture = (entry: FeedMediaEntry, ind: number): ViewerPicture => ({
  ind,
  id: entry.id,
  picture_url: entry.url,
  photo_status: entry.other_info,
  feedback_added: entry.feedback_added,
});

/** The words for a healthy sitting time of so many hours. */
const sittingLabel = (hours: number) => (hours ? `${hours} ${hours > 1 ? 'hours' : 'hour'}` : '');

export const eventLabel = (name: string | undefined, sittingHours: number) =>
  name?.replace('${sittingTime}', () => sittingLabel(sittingHours));

export const whenTaken = (time: string) => getTimeInTimeZone(time).formatTZ('h:mm a TZ, MMM dd');

export function deletionLine({ other_info, media_deleted_by, media_deleted_at }: FeedMediaEntry) {
  if (other_info !== 'media_deleted' || !media_deleted_at) return undefined;
  const when = getTimeInTimeZone(media_deleted_at).formatTZ("h:mm a TZ 'on' MMM dd',' yyyy");
  return `This photo was deleted by ${media_deleted_by ?? ''} at ${when}.`;
}
