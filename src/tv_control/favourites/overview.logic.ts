import { USAGE_MODE } from '@/core/config/options';
import type { sourceDevices } from '@/core/records/rooms';

import { type FavouriteKind, type FavouritesContext, kinds } from './contexts.logic';

type Device = sourceDevices[number]['devices'][number];
const isSetTopBox = ({ category }: Device) => category === 'STB';

/** What is plugged into the TVs that the favourites are for. Nothing is missing before it is known. */
export function sourcesOf(rooms: sourceDevices | undefined) {
  const devices = rooms?.map((room) => room.devices ?? []) ?? [];
  const boxes = devices.flatMap((some) => some.find(isSetTopBox) ?? []);
  const box = boxes.at(-1);
  return {
    noBox: rooms !== undefined && !box,
    noRoku: rooms !== undefined && !devices.flat().some(({ device_name }) => device_name === 'Roku'),
    boxName: box?.name || box?.device_name || '',
  };
}

export type Sources = ReturnType<typeof sourcesOf>;

const needsFavourites: unknown[] = [USAGE_MODE.SIMPLIFIED_PASSIVE, USAGE_MODE.SIX_BUTTON_PASSIVE_MODE];
export const isSimplified = (usageMode: string | undefined) => needsFavourites.includes(usageMode);

/** Why a resident, an apartment or a community has no favourites of a kind, and what helps. */
export function emptyText(
  kind: FavouriteKind,
  ctx: FavouritesContext,
  usageMode: string | undefined,
  { noBox, noRoku }: Pick<Sources, 'noBox' | 'noRoku'>,
) {
  const title = kinds[kind];
  if (ctx === 'resident' && isSimplified(usageMode)) {
    return `There are no ${title}. The current Usage Mode setting requires 1 or more ${title} to work properly. Select “Manage ${title}” to add ${title}.`;
  }
  const asks = (other: boolean) => ctx === 'apartment' || usageMode !== USAGE_MODE.PASSIVE || other;
  if (kind === 'Channel' && noBox && asks(noRoku))
    return 'Add a set-top box source device to make use of TV Favorites.';
  if (kind === 'App' && noRoku && asks(noBox)) return 'Add a Roku source device to make use of Roku Favorites.';
  return `There are no ${title}.`;
}
