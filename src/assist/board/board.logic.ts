import type { AssistRequest } from '@/core/records/assist';
import { type Id, sameId } from '@/core/records/common';
import type { ListItem } from '@/core/records/lists';
import type { AssistTab, TileOnBoard } from '@/core/store/assist';

import { matches, passesTiles, sorted } from '../shared/lists.logic';
import type { RequestRow } from '../shared/RequestList';

type Tiles = Readonly<Record<Id, TileOnBoard>>;
type Tabs = Readonly<Record<AssistTab, readonly AssistRequest[]>>;

/** Whether requests under the tile are the user's to take care of. */
const isManaged = (tile: TileOnBoard | undefined, userId: Id | undefined) =>
  tile?.notify?.users?.some(({ id }) => sameId(id, userId)) ?? false;
const tileOf = (tiles: Tiles, { assist_tile_id }: AssistRequest) => tiles[String(assist_tile_id)];

export const ownUnassigned = ({ unassigned }: Tabs, tiles: Tiles, userId: Id | undefined) =>
  unassigned.filter((request) => isManaged(tileOf(tiles, request), userId)).length;

export const hasUnread = ({ me }: Tabs, tiles: Tiles) =>
  me.some((request) => tileOf(tiles, request) && (request.chat_room?.unread_messages ?? 0) > 0);

interface Board {
  tab: AssistTab;
  requests: readonly AssistRequest[];
  tiles: Tiles;
  userId: Id | undefined;
  order: string;
  search: string;
  filter: { assist_tiles: readonly ListItem[]; assist_requests: readonly ListItem[] };
}

/** The requests of a tab under their tiles, the user's own tiles first. What names no known tile isn't shown. */
export function boardRows({ tab, requests, tiles, userId, order, search, filter }: Board): RequestRow[] {
  const byTile = new Map<TileOnBoard, AssistRequest[]>();
  for (const request of sorted(requests, order === 'assigned' && tab !== 'assigned' ? 'updated_date' : order)) {
    const tile = tileOf(tiles, request);
    if (!tile) continue;
    const named = { ...request, assist_tile_name: tile.assist_tile.name };
    byTile.set(tile, [...(byTile.get(tile) ?? []), named]);
  }
  const sections = [...byTile].map(([tile, list]) => ({ tile, list, marked: isManaged(tile, userId) }));
  sections.sort(
    (a, b) => Number(b.marked) - Number(a.marked) || Number(a.tile.assist_tile.id) - Number(b.tile.assist_tile.id),
  );
  return sections.flatMap<RequestRow>(({ tile: { assist_tile: about, collapsed }, list, marked }) => {
    const passing = list.filter((request) => passesTiles(request, filter.assist_tiles, filter.assist_requests));
    const shown = passing.filter((request) =>
      matches(request, search, ['resident_name', 'message', 'assist_tile_name', 'room_number']),
    );
    const folded = collapsed[tab];
    const heading = {
      type: 'heading' as const,
      key: about.id,
      title: `${about.name ?? ''}${about.is_deleted ? '(Deleted)' : ''} (${passing.length})`,
      folded,
      marked,
    };
    if (!shown.length) {
      const text = search ? 'There are no matches for your search in this category.' : 'No Assist Requests';
      return [heading, { type: 'text', key: `none ${about.id}`, text }];
    }
    if (folded) return [heading];
    return [heading, ...shown.map((request) => ({ type: 'request' as const, key: `request ${request.id}`, request }))];
  });
}
