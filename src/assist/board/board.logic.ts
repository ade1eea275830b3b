import type { AssistRequest, AssistTile } from '@/core/records/assist';
import { type Id, sameId } from '@/core/records/common';
import type { ListItem } from '@/core/records/lists';
import type { AssistTab } from '@/core/store/assist';

import { matches, passesTiles, sorted } from '../shared/lists.logic';
import type { RequestRow } from '../shared/RequestList';

type Tiles = Readonly<Record<Id, AssistTile>>;
type Tabs = Readonly<Record<AssistTab, readonly AssistRequest[]>>;

/** Whether requests under the tile are the user's to take care of. */
const isManaged = (tile: AssistTile | undefined, userId: Id | undefined) =>
  tile?.notify?.users?.some(({ id }) => sameId(id, userId)) ?? false;
const tileOf = (tiles: Tiles, { assist_tile_id }: AssistRequest) => tiles[String(assist_tile_id)];

export const ownUnassigned = ({ unassigned }: Tabs, tiles: Tiles, userId: Id | undefined) =>
  unassigned.filter((request) => isManaged(tileOf(tiles, request), userId)).length;

export const hasUnread = ({ me }: Tabs) => me.some(({ chat_room }) => (chat_room?.unread_messages ?? 0) > 0);

interface Board {
  tab: AssistTab;
  requests: readonly AssistRequest[];
  tiles: Tiles;
  folded: readonly string[];
  userId: Id | undefined;
  order: string;
  search: string;
  filter: { assist_tiles: readonly ListItem[]; assist_requests: readonly ListItem[] };
}

interface Section {
  key: string;
  tile: AssistTile | undefined;
  list: AssistRequest[];
}

/** Groups requests under their tiles. One whose tile isn't known stands under the tile name that it brings itself. */
function sectionsOf(requests: readonly AssistRequest[], tiles: Tiles) {
  const sections = new Map<string, Section>();
  for (const request of requests) {
    const tile = tileOf(tiles, request);
    const assist_tile_name = tile ? tile.assist_tile.name : request.assist_tile_name || 'Assist Requests';
    const key = tile ? String(tile.assist_tile.id) : `named ${assist_tile_name}`;
    const section = sections.get(key) ?? { key, tile, list: [] };
    section.list.push({ ...request, assist_tile_name });
    sections.set(key, section);
  }
  return [...sections.values()];
}

/** The key of a heading while it is folded away on a tab. */
export const foldedOn = (tab: AssistTab, key: string) => `${tab} ${key}`;

/** The requests of a tab under their headings: first the user's own tiles, last what has no known tile. */
export function boardRows({
  tab,
  requests,
  tiles,
  folded: foldedAway,
  userId,
  order,
  search,
  filter,
}: Board): RequestRow[] {
  const inOrder = sorted(requests, order === 'assigned' && tab !== 'assigned' ? 'updated_date' : order);
  const sections = sectionsOf(inOrder, tiles).map((section) => ({
    ...section,
    marked: isManaged(section.tile, userId),
  }));
  sections.sort(
    (a, b) =>
      Number(b.marked) - Number(a.marked) ||
      Number(!a.tile) - Number(!b.tile) ||
      Number(a.tile?.assist_tile.id) - Number(b.tile?.assist_tile.id),
  );
  return sections.flatMap<RequestRow>(({ key, tile, list, marked }) => {
    const passing = list.filter((request) => passesTiles(request, filter.assist_tiles, filter.assist_requests));
    const shown = passing.filter((request) =>
      matches(request, search, [
        'resident_name',
        'message',
        'assist_tile_response_name',
        'assist_tile_name',
        'room_number',
      ]),
    );
    const folded = foldedAway.includes(foldedOn(tab, key));
    const heading = {
      type: 'heading' as const,
      key,
      title: `${list[0]?.assist_tile_name ?? ''}${tile?.assist_tile.is_deleted ? '(Deleted)' : ''} (${passing.length})`,
      folded,
      marked,
    };
    if (!shown.length) {
      const text = search ? 'There are no matches for your search in this category.' : 'No Assist Requests';
      return [heading, { type: 'text', key: `none ${key}`, text }];
    }
    if (folded) return [heading];
    return [heading, ...shown.map((request) => ({ type: 'request' as const, key: `request ${request.id}`, request }))];
  });
}
