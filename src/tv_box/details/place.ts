import { useState } from 'react';

import { type Id, sameId } from '@/core/records/common';
import type { apmtSwitches } from '@/core/records/rooms';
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
