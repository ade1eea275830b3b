import { useState } from 'react';

import type { FavouriteOwner } from '@/core/api/favouriteApi';
import type { Id } from '@/core/records/common';
import { openRecordSelector } from '@/core/residents/openRecord';
import { useRouteParams } from '@/core/routes/useRouteParams';
import { getState } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { residentSelector } from '@/core/store/resident';
import { apmtDetailSelector } from '@/core/store/room';

import { isContext } from './contexts.logic';

/** Whose favourites the screen is about, by what it was opened with; who is open may change while it rests. */
export function useScope() {
  const params = useRouteParams('USAGE_MODE_FAVORITE_SCREEN');
  const ctx = isContext(params.ctx) ? params.ctx : 'resident';
  const [open] = useState(() => {
    const { navigation, room, user } = getState();
    return {
      communityId: user.selectedCommunityId,
      residentId: openRecordSelector(getState())?.id,
      room: apmtDetailSelector(room, params.room_id ?? '') ?? navigation.roomObj?.room,
    };
  });
  const ofMode = ctx === 'intro' || ctx === 'edit';
  const residentId: Id | undefined = ofMode ? params.resident_id : ctx === 'resident' ? open.residentId : undefined;
  const room = ctx === 'apartment' ? open.room : undefined;
  const resident = useAppSelector((state) => residentSelector(state.resident, residentId));
  const id = ctx === 'community' ? open.communityId : (room?.id ?? residentId);
  // Without an id the servers would take the whole community for the owner.
  if (!id) return undefined;
  const owner: FavouriteOwner =
    ctx === 'community' ? { facility_id: id } : ctx === 'apartment' ? { room_id: id } : { resident_id: id };
  return { ctx, params, owner, resident, residentId, room, ofMode, communityId: open.communityId };
}

export type Scope = NonNullable<ReturnType<typeof useScope>>;
