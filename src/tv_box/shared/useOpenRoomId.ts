import type { Id } from '@/core/records/common';
import { useAppSelector } from '@/core/store/appStore';

/** The apartment or community space that the screen names; else the one that is open, or where the open resident lives. */
export function useOpenRoomId(named: Id | undefined) {
  const open = useAppSelector(
    ({ navigation: { roomObj, resident } }) => roomObj?.room?.id ?? resident?.room?.room_id ?? '',
  );
  return named ?? open;
}
