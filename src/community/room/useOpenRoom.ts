import { sameId } from '@/core/records/common';
import { useRouteParams } from '@/core/routes/useRouteParams';
import { useAppSelector } from '@/core/store/appStore';

/** The apartment or community space whose screens these are; no record when the community's list has none. */
export function useOpenRoom() {
  const { room_id: id = '' } = useRouteParams('ROOM_INDEX');
  const room = useAppSelector((state) => state.room.apmts.find((one) => sameId(one.id, id)));
  return { id, room };
}
