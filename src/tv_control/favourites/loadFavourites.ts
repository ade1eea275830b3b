import { favouriteApi } from '@/core/api/favouriteApi';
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

/** The ids of all favourites of a kind, also of those that are no longer on offer; nothing when they can't be loaded. */
export async function loadIds(scope: Pick<Scope, 'owner'>, kind: FavouriteKind): Promise<Id[] | undefined> {
  if (kind === 'App') {
    const answer = await loadApps(scope);
    return answer.ok ? (answer.data.App ?? []).map(({ id }) => String(id)) : undefined;
  }
  const answer = await loadChannels(scope);
  if (!answer.ok) return undefined;
  const { Channel = [], Channel_Not_Supported = [] } = answer.data;
  return [...Channel.map(channelId), ...Channel_Not_Supported];
}
