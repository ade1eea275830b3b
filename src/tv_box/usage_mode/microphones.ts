import { dashboardApi } from '@/core/api/dashboardApi';
import { log } from '@/core/logging/log';
import type { Id } from '@/core/records/common';
import { getModifiedState } from '@/core/records/tvBox';
import { dispatch, getState } from '@/core/store/access';
import { type RootState, useAppSelector } from '@/core/store/appStore';
import { roomActions } from '@/core/store/room';
import { ccFwPermSelector } from '@/core/store/user';

const boxesIn = ({ room }: RootState, roomId: Id | undefined) => room.apmtSwitchesMap[roomId ?? '']?.switch_ids ?? [];

const isMicOff = (state: RootState, id: Id) => {
  const doc = state.room.switchStateDocs[id];
  return doc?.in_built_mic === 0 && ccFwPermSelector(state.user, 'console_mic_offline', doc.release_version);
};

/** Whether one of the TV boxes in the apartment can't hear: who lives there would have no other microphone. */
export const useMicOff = (roomId: Id | undefined) =>
  useAppSelector((state) => boxesIn(state, roomId).some((id) => isMicOff(state, id)));

/** The names of the rooms in which they stand. */
export const useRoomsWithMicOff = (roomId: Id | undefined) =>
  useAppSelector((state) =>
    state.room.apmtSwitchesMap[roomId ?? '']?.facility_sub_room_switches
      .filter(({ switch_ids }) => switch_ids.some((id) => isMicOff(state, id)))
      .flatMap(({ facility_sub_room }) => facility_sub_room.name || [])
      .join(', '),
  );

/** How all boxes of the apartment are now. */
export async function fetchStateDoc(roomId: Id | undefined) {
  const ids = boxesIn(getState(), roomId);
  if (!ids.length) return;
  const answer = await dashboardApi.getSwitchStateDoc(ids.join(','));
  if (answer.ok) dispatch(roomActions.storeSwitchStates(answer.data.map(getModifiedState)));
  else log.error('could not load');
}
