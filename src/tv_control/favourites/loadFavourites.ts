import { favouriteApi } from '@/core/api/favouriteApi';
import { mapAnswer, type ServerResponse } from '@/core/http/serverResponse';
import type { Id } from '@/core/records/common';

import { channelId } from '../shared/favourites/tiles.logic';
import type { FavouriteKind } from './contexts.logic';
import type { Scope } from './scope';

/** The channels that somebody has as favourites; what isn't theirs alone comes along. */
export function loadChannels({ owner: { facility_id = '', resident_id, room_id } }: Pick<Scope, 'owner'>) {
  if (resident_id) return favouriteApi.listResidentChannelFavs({ resident_id });
  return room_id
    ? favouriteApi.listRoomChannelFavs({ room_id })
    : favouriteApi.listCommunityChannelFavs({ facility_id });
}

export const loadApps = ({ owner }: Pick<Scope, 'owner'>) => favouriteApi.listFavs(owner);

/** The ids of all favourites of a kind, also of those that are no longer on offer. */
export async function loadIds(scope: Pick<Scope, 'owner'>, kind: FavouriteKind): Promise<ServerResponse<Id[]>> {
  if (kind === 'App') return mapAnswer(await loadApps(scope), ({ App = [] }) => App.map(({ id }) => String(id)));
  return mapAnswer(await loadChannels(scope), ({ Channel = [], Channel_Not_Supported = [] }) => [
    ...Channel.map(channelId),
    ...Channel_Not_Supported,
  ]);
}
