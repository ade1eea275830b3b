import { useEffect, useEffectEvent, useState } from 'react';

import { tell } from '@/core/dialogs/tell';
import { type Id, sameId } from '@/core/records/common';
import type { apmtSwitches, controlCenter } from '@/core/records/rooms';
import { navigateTo } from '@/core/routes/navigateTo';
import { useInView } from '@/core/routes/useInView';
import { useAppSelector } from '@/core/store/appStore';
import { placesOutcome } from '@/core/store/outcomes';
import { apmtSelector } from '@/core/store/room';

export type Place = apmtSwitches['facility_sub_room_switches'][number];

interface Page {
  room_id: Id | undefined;
  switch_id: Id | undefined;
  /** Those of the apartment, once the server has named them. */
  boxes: readonly controlCenter[] | undefined;
  allowed: boolean;
  /** The user's own command runs: what it removes needs no notice. */
  busy: boolean;
  home: 'RESIDENT_INDEX' | 'ROOM_INDEX';
  /** How the notice names where the box stood. */
  where: string | undefined;
}

/** The TV box that a page is about, and where it stands. The page closes when the box isn't there, or not any more. */
export function useOpenBox({ room_id, switch_id, boxes, allowed, busy, home, where }: Page) {
  const placement = useAppSelector(({ room }) => apmtSelector(room, room_id ?? ''));
  const placed = useAppSelector((state) => placesOutcome(state) === 'success');
  const now = placement?.facility_sub_room_switches.find(({ switch_ids }) => sameId(switch_ids[0], switch_id));
  // While the box is moved it stands nowhere: the last place holds until the next.
  const [last, setLast] = useState(now);
  if (now && now !== last) setLast(now);
  const subRoom = now ?? last;

  const resSwitch = boxes?.find(({ id }) => sameId(id, switch_id));
  const isGone =
    (placed && !placement?.switch_ids.some((id) => sameId(id, switch_id))) || (boxes !== undefined && !resSwitch);
  const closes = useInView() && (isGone || !allowed);
  const close = useEffectEvent(() => {
    if (allowed && subRoom && where && !busy) tell('Control Center Details', `This Console is no longer in ${where}.`);
    navigateTo(home);
  });
  useEffect(() => {
    if (closes) close();
  }, [closes]);
  return allowed && !isGone && room_id && subRoom && resSwitch ? { room_id, subRoom, resSwitch } : undefined;
}
