import type { Id } from '@/core/records/common';
import { useAppSelector } from '@/core/store/appStore';
import { residentSelector } from '@/core/store/resident';

/** No TV box of the resident's apartment can be reached. As long as that isn't known, it isn't said. */
export const useIsOffline = (residentId: Id) =>
  useAppSelector(({ resident, room }) =>
    Boolean(
      room.apmtSwitchesMap[residentSelector(resident, residentId)?.room_id ?? '']?.switch_ids.every(
        (id) => room.switchOnlineMap[id] === false,
      ),
    ),
  );
