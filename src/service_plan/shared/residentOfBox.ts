import { type Id, sameId } from '@/core/records/common';
import { openRecordSelector } from '@/core/residents/openRecord';
import type { RootState } from '@/core/store/appStore';

/** Who lives with a TV box. */
const residentOfBox = ({ room, resident }: RootState, switchId: Id | null | undefined) => {
  const homes = Object.entries(room.apmtSwitchesMap)
    .filter(([, { switch_ids }]) => switch_ids.some((id) => sameId(id, switchId)))
    .map(([roomId]) => roomId);
  return resident.residents.filter(({ room_id }) => homes.some((id) => sameId(id, room_id))).at(-1);
};

/** Whose membership a new card pays for: that of the open resident, if the user owns it. */
export function billedResident(state: RootState) {
  const owned = state.resident.residents.filter(({ primary_admin }) => primary_admin);
  const asked = [openRecordSelector(state), residentOfBox(state, state.servicePlan.servicePlan.plans[0]?.switch_id)];
  return asked.find((one) => one && owned.includes(one)) ?? owned[0];
}

/** How the resident is called whose plan is being ended. */
export const nameOnPlan = (state: RootState, switchId: Id | null | undefined) =>
  (residentOfBox(state, switchId) ?? openRecordSelector(state))?.name ?? '';
