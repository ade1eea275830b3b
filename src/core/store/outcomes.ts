import type { Id } from '@/core/records/common';

import type { RootState } from './appStore';
import type { LoadStatus } from './status';

// How the loads of the community ended. What was loaded once stays when a later load fails.

const unlessHeld = (held: object, status: LoadStatus) => (Object.keys(held).length ? 'success' : status);

export const residentsOutcome = ({ resident, status }: RootState) =>
  unlessHeld(resident.residents, status.residentsStatus);
export const roomsOutcome = ({ room, status }: RootState) => unlessHeld(room.apmts, status.roomsStatus);
/** Without the community's package nobody knows whether it has wellness checks. */
export const wellnessOutcome = ({ resident, status }: RootState) =>
  unlessHeld(resident.wellnessCheckStatus, status.packageStatus === 'error' ? 'error' : status.wellnessStatus);
/** Where the TV boxes stand. */
export const placesOutcome = ({ room, status }: RootState) =>
  unlessHeld(room.apmtSwitchesMap, status.roomSwitchesStatus);

/** Where they stand, and how they are. */
export function boxesOutcome(state: RootState): LoadStatus {
  const { room, status } = state;
  const outcomes = [
    placesOutcome(state),
    unlessHeld(room.switchStateDocs, status.switchesStateStatus),
    unlessHeld(room.switchOnlineMap, status.switchesOnlineStatus),
  ];
  return outcomes.includes('error') ? 'error' : outcomes.includes('') ? '' : 'success';
}

/** Nothing is said of a TV box while it isn't known how it is. One that no answer names is offline. */
export const isBoxKnown = ({ room, status }: RootState, id: Id) =>
  (id in room.switchOnlineMap || status.switchesOnlineStatus === 'success') &&
  (!room.switchOnlineMap[id] || id in room.switchStateDocs || status.switchesStateStatus === 'success');
