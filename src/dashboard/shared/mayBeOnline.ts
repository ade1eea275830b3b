import { knowBoxes } from '@/core/community/loadCommunity';
import type { Id } from '@/core/records/common';
import type { LinkedResident } from '@/core/records/residents';
import type { Cover } from '@/core/routes/useBusy';
import { getState } from '@/core/store/access';
import { atMost } from '@/core/time/atMost';

/** Whether the resident's TV can be reached, or one of them. A check that fails or takes too long holds nobody up. */
export async function mayBeOnline({ room_id = '' }: LinkedResident, { cover }: { cover: Cover }, switchId?: Id) {
  const known = await cover(atMost(knowBoxes(room_id)));
  if (!known) return true;
  const { apmtSwitchesMap, switchOnlineMap } = getState().room;
  return (switchId ? [switchId] : (apmtSwitchesMap[room_id]?.switch_ids ?? [])).some((id) => switchOnlineMap[id]);
}
