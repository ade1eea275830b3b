import { useNavigationState } from '@react-navigation/native';

import type { Id } from '@/core/records/common';
import { sameId } from '@/core/records/common';
import { useOpenRecord } from '@/core/residents/openRecord';
import { routeNames } from '@/core/routes/routeNames';
import { useAppSelector } from '@/core/store/appStore';

export interface Scope {
  /** Else it is an apartment. */
  ofResident: boolean;
  id: Id | undefined;
  title: string;
}

/** Whose requests these are: the screens stand among those of a resident, and among those of an apartment. */
export function useScope(): Scope {
  const ofResident = useNavigationState((state) => state.routeNames.includes(routeNames.RESIDENT_INDEX));
  const resident = useOpenRecord();
  const open = useAppSelector(({ navigation }) => navigation.roomObj?.room?.id);
  const roomId = ofResident ? resident?.room_id : open;
  const apartment = useAppSelector(({ room }) => room.apmts.find(({ id }) => sameId(id, roomId)));
  const number = apartment?.number ?? '';
  return ofResident
    ? { ofResident, id: resident?.id, title: `${number} ${resident?.name ?? ''}` }
    : { ofResident, id: open, title: `${number} ${apartment?.display_name ?? ''}` };
}
