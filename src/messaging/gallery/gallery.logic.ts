import type { chatMessage } from '@/core/records/chat';
import { type Id, sameId } from '@/core/records/common';
import { sentIn } from '@/core/records/leaveOut';

/** A page of the server. */
export const PER_PAGE = 80;
export const EVERYONE = 'everyone';

/** The photos or videos of one sender, or of everyone, as far as they were asked for. */
export interface Listing {
  items: readonly chatMessage[];
  page: number;
  complete: boolean;
  failed: boolean;
}
export const notLoaded: Listing = { items: [], page: 1, complete: false, failed: false };

/** The newest first; what arrived by itself meanwhile stands there already. */
export function withPage(listing: Listing, messages: readonly chatMessage[]): Listing {
  const known = new Set(listing.items.map(({ id }) => String(id)));
  const further = messages.filter(({ id, is_deleted }) => !is_deleted && !known.has(String(id)));
  return {
    items: [...listing.items, ...further],
    page: listing.page + 1,
    complete: sentIn(messages) < PER_PAGE,
    failed: false,
  };
}

/** The listing with its first page read again. Later pages stay, unless photos may be missing between them and the first. */
export function withNewest(listing: Listing, messages: readonly chatMessage[]): Listing {
  const newest = withPage(notLoaded, messages);
  const oldest = Math.min(...messages.map(({ id }) => Number(id)));
  const meets = listing.items.some(({ id }) => messages.some((message) => sameId(message.id, id)));
  if (newest.complete || !meets) return newest;
  return { ...listing, items: [...newest.items, ...listing.items.filter(({ id }) => Number(id) < oldest)] };
}

export const withArrival = (listing: Listing, message: chatMessage): Listing => ({
  ...listing,
  // It joins the slideshow by itself.
  items: [{ ...message, selected: true }, ...listing.items.filter(({ id }) => !sameId(id, message.id))],
});

export const withSelected = (listing: Listing, id: Id, selected: boolean): Listing => ({
  ...listing,
  items: listing.items.map((item) => (sameId(item.id, id) ? { ...item, selected } : item)),
});

export const without = (listing: Listing, id: Id): Listing => ({
  ...listing,
  items: listing.items.filter((item) => !sameId(item.id, id)),
});
