import { favouriteApi } from '@/core/api/favouriteApi';

import type { Scope } from './scope';

/** The channels that somebody has as favourites; what isn't theirs alone comes along. */
export function loadChannels({ owner: { facility_id = '', resident_id, room_id } }: Pick<Scope, 'owner'>) {
  if (resident_id) return favouriteApi.listResidentChannelFavs({ resident_id });
  return room_id
    ? favouriteApi.listRoomChannelFavs({ room_id })
    : favouriteApi.listCommunityChannelFavs({ facility_id });
}

export const loadApps = ({ owner }: Pick<Scope, 'owner'>) => favouriteApi.listFavs(owner);
