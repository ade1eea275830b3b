import type { ReactElement, Ref } from 'react';

/** Who is no further from the end than this, in points, hasn't scrolled up to read. */
export const NEAR_END = 100;

export interface LatestListHandle {
  /** At once: a list that still moved when an item came would stop above it. */
  toEnd(): void;
}

export interface LatestListProps<Item> {
  ref?: Ref<LatestListHandle>;
  /** Oldest first. */
  items: readonly Item[];
  keyOf: (item: Item) => string;
  renderItem: (item: Item) => ReactElement;
  /** Above the oldest. */
  top?: ReactElement | null;
  /** Called while the oldest is near: again and again, until there are more. */
  onTop: () => void;
  /** Only phones have a gesture for it. */
  onRefresh: () => void;
}

/**
 * A list that opens at its end and follows it, until one scrolls up to read: then what is read stays in its place, whatever
 * comes above or below.
 */
export type LatestList = <Item>(props: LatestListProps<Item>) => ReactElement;
