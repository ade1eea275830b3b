/*
 * Finds a room's name and kind of TV box in the store, starting from the open resident. It goes
 * from the resident's `room_id` to that apartment's switches, and there to the entry whose
 * sub-room has the given id.
 */
import { type Id, sameId } from '@/core/records/common';
import { useOpenId } from '@/core/residents/openRecord';
import { useResident } from '@/core/residents/useResident';
import { useAppSelector } from '@/core/store/appStore';
import { residentSelector } from '@/core/store/resident';

/** The room of the open resident whose feed is shown. */
export function useFeedRoom(roomId: Id = '') {
  const residentId = useOpenId();
  // Any missing link leaves this undefined, and the name is then empty.
  const place = useAppSelector(({ resident, room }) =>
    room.apmtSwitchesMap[residentSelector(resident, residentId)?.room_id ?? '']?.facility_sub_room_switches.find(
      ({ facility_sub_room }) => sameId(facility_sub_room.id, roomId),
    ),
  );
  const { isZorvekSwitch } = useResident();
  return {
    residentId,
    roomId,
    name: place?.facility_sub_room.name ?? '',
    /** Only these TV boxes can notice people. */
    zorvek: isZorvekSwitch(place?.switch_ids[0] ?? ''),
  };
}

export type FeedRoom = ReturnType<typeof useFeedRoom>;
