import type { FeedItem, FeedMediaEntry } from '@/core/records/activityFeed';
import { type Id, sameId } from '@/core/records/common';

/** The photo brings fields of its own; where both have one, such as the id, the event's counts. */
export const mediaEntry = ({ media, ...event }: FeedItem): FeedMediaEntry => ({ ...media, ...event });

export const deletedBy = (name: string | undefined) => ({
  other_info: 'media_deleted',
  media_deleted_by: name ?? '',
  media_deleted_at: new Date().toISOString(),
});

/** Says of photos that were deleted here what the server will say at the next load. */
export function markDeleted<Item extends FeedItem>(
  items: readonly Item[],
  deleted: readonly Id[],
  name: string | undefined,
): readonly Item[] {
  if (!deleted.length) return items;
  return items.map((item) =>
    item.media?.url && deleted.some((id) => sameId(id, item.id)) ? { ...item, ...deletedBy(name) } : item,
  );
}
