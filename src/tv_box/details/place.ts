import { useEffect, useEffectEvent, useState } from 'react';

import { tell } from '@/core/dialogs/tell';
import { type Id, sameId } from '@/core/records/common';
import type { apmtSwitches } from '@/core/records/rooms';
import { navigateTo } from '@/core/routes/navigateTo';
import { useAppSelector } from '@/core/store/appStore';

export type Place = apmtSwitches['facility_sub_room_switches'][number];

/** Where in an apartment a TV box stands. While it is moved it stands nowhere: the last place holds until the next. */
export function usePlace(roomId: Id | undefined, switchId: Id | undefined) {
  const places = useAppSelector(({ room }) => room.apmtSwitchesMap[roomId ?? '']?.facility_sub_room_switches);
  const now = places?.find(({ switch_ids }) => sameId(switch_ids[0], switchId));
  const [last, setLast] = useState<Place | undefined>(now);
  if (now && now !== last) setLast(now);
  return now ?? last;
}

/** Leaves the page of a TV box that isn't there. When somebody else has `taken` it away, the user is told. */
export function useLeaving(isStrange: boolean, to: 'RESIDENT_INDEX' | 'ROOM_INDEX', taken: boolean) {
  const leave = useEffectEvent(() => {
    if (taken) tell('Console Removed', 'This Console is no longer in the apartment.');
    navigateTo(to);
  });
  useEffect(() => {
    if (isStrange) leave();
  }, [isStrange]);
}
