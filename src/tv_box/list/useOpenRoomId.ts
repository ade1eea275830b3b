import type { Id } from '@/core/records/common';
import { useAppSelector } from '@/core/store/appStore';

/** The apartment or community space that the screen names; else where the open resident lives. */
export function useOpenRoomId(named: Id | undefined) {
  const home = useAppSelector(({ navigation }) => navigation.resident?.resObj?.room?.room_id ?? '');
  return named ?? home;
}
