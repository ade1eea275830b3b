import { tickedIn, type Ticks } from '@/core/forms/lists';
import type { favChannel } from '@/core/records/favourites';
import { beginsWith } from '@/core/text/contains';

import { channelById, channelId, channelToPick, type favTile } from '../shared/favourites/tiles.logic';

/** As many as are there from the start; what comes later must not move the list. */
const FIRST_PAGE = 50;

/**
 * The channels to choose from. In front stand the favourites that don't come with the first of them, which may no longer
 * be on offer at all. Each number is listed once.
 */
export function channelRows(channels: readonly favChannel[], favourites: readonly string[]) {
  const first = new Set(channels.slice(0, FIRST_PAGE).map(channelId));
  const numbers = new Set<string>();
  const rows: favTile[] = [
    ...favourites.filter((id) => !first.has(id)).map(channelById),
    ...channels.map(channelToPick),
  ];
  return rows.filter(({ number }) => !numbers.has(String(number)) && numbers.add(String(number)));
}

/** A choice keeps the order in which it was made. */
export const withChoice = <Id>(chosen: readonly Id[], id: Id, selected: boolean) =>
  selected ? (chosen.includes(id) ? chosen : [...chosen, id]) : chosen.filter((other) => other !== id);

/** The favourites to save: those chosen here in their order, and after them what others have added meanwhile. */
export const inOrder = (whole: Ticks, chosen: readonly string[]) => [
  ...chosen.filter((id) => whole[id]),
  ...tickedIn(whole).filter((id) => !chosen.includes(id)),
];

export const sameOrder = (a: readonly unknown[], b: readonly unknown[]) =>
  a.length === b.length && a.every((item, index) => item === b[index]);

export const beginningWith = (tiles: readonly favTile[], text: string) =>
  tiles.filter(({ name }) => beginsWith(name, text));
