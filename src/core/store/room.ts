import { createSelector } from '@reduxjs/toolkit';

import { type Id, sameId } from '@/core/records/common';
import type { apmtSwitches, Room, SubRoom, switchStateDoc } from '@/core/records/rooms';

import { warningOf } from './apmtWarning';
import { declareSlice } from './declareSlice';

/** The last press on a room card; empty when it was handled. */
interface CardPress {
  roomObj?: Room;
  type?: 'roomPress' | 'residentPress' | 'warningPress' | 'badgePress' | 'assistReqPress';
  ctx?: string;
}

const initial = {
  apmts: [] as Room[],
  /** TV box -> room. */
  switchApmtMap: {} as Record<Id, Id>,
  apmtSwitchesMap: {} as Record<Id, apmtSwitches>,
  /** Room -> the state document last stored of one of its TV boxes. */
  apmtSwitchStateDocMap: {} as Record<Id, switchStateDoc>,
  apmtCardSelected: {} as CardPress,
  switchStateDocs: {} as Record<Id, switchStateDoc>,
  switchOnlineMap: {} as Record<Id, boolean>,
};
type RoomState = typeof initial;

const indexOf = ({ apmts }: RoomState, id: Id) => apmts.findIndex((apmt) => sameId(apmt.id, id));

export const room = declareSlice({
  name: 'room',
  scope: 'community',
  initial,
  actions: {
    addApmt(state, apmt: Room) {
      state.apmts.push(apmt);
    },
    removeApmt(state, { id }: { id: Id }) {
      const index = indexOf(state, id);
      if (index >= 0) state.apmts.splice(index, 1);
    },
    updateApmt(state, { id, data }: { id: Id; data: Room }) {
      const index = indexOf(state, id);
      if (index >= 0) state.apmts[index] = data;
    },
    patchApmts(state, { id, data }: { id: Id; data: Partial<Room> }) {
      const index = indexOf(state, id);
      if (index >= 0) state.apmts[index] = { ...state.apmts[index]!, ...data };
    },
    /** The box keeps its place in the sub-room: that has its own removal, which has to come first. */
    removeSwitchFromApmt(state, { room_id, switch_id }: { room_id: Id; switch_id: Id }) {
      const placement = state.apmtSwitchesMap[room_id];
      if (!placement?.switch_ids.includes(switch_id)) return;
      placement.switch_ids = placement.switch_ids.filter((id) => id !== switch_id);
      delete state.switchApmtMap[switch_id];
    },
    removeSwitchFromSubRoom(state, { apmtId, switchId }: { apmtId: Id; switchId: Id }) {
      const placement = state.apmtSwitchesMap[apmtId];
      if (!placement?.switch_ids.includes(switchId)) return;
      const places = placement.facility_sub_room_switches;
      const index = places.findIndex(({ switch_ids }) => switch_ids.includes(switchId));
      if (index >= 0) places.splice(index, 1);
    },
    addSwitchToApmt(state, { room_id, switch_id }: { room_id: Id; switch_id: Id }) {
      const placement = state.apmtSwitchesMap[room_id];
      if (!placement) return;
      placement.switch_ids.push(switch_id);
      state.switchApmtMap[switch_id] = room_id;
    },
    addSwitchToSubRoom(state, added: { room_id: Id; facility_sub_room: SubRoom; switch_id: Id }) {
      const places = state.apmtSwitchesMap[added.room_id]?.facility_sub_room_switches;
      if (!places || places.some(({ switch_ids }) => switch_ids.includes(added.switch_id))) return;
      places.push({ facility_sub_room: added.facility_sub_room, switch_ids: [added.switch_id] });
    },
    updateApmtSwitchStateDocMap(state, { switchStateDoc: doc }: { switchStateDoc: switchStateDoc }) {
      const roomId = state.switchApmtMap[doc.switch_id ?? ''];
      if (roomId) state.apmtSwitchStateDocMap[roomId] = doc;
    },
    updateSwitchStateDocs(state, { switchStateDoc: doc }: { switchStateDoc: switchStateDoc }) {
      if (doc.switch_id) state.switchStateDocs[doc.switch_id] = doc;
    },
    /** Reports of many boxes at once: each of the large maps is then copied once, not once a box. */
    storeSwitchStates(state, docs: switchStateDoc[]) {
      for (const doc of docs) {
        if (!doc.switch_id) continue;
        const roomId = state.switchApmtMap[doc.switch_id];
        // The settings of the hub tell this one; boxes don't report it.
        const micInUse = state.switchStateDocs[doc.switch_id]?.use_console_mic_for_calls;
        const whole = micInUse === undefined ? doc : { ...doc, use_console_mic_for_calls: micInUse };
        state.switchStateDocs[doc.switch_id] = whole;
        if (roomId) state.apmtSwitchStateDocMap[roomId] = whole;
      }
    },
    patchSwitchState(state, { id, data }: { id: Id; data: Partial<switchStateDoc> }) {
      state.switchStateDocs[id] = { ...state.switchStateDocs[id], ...data };
    },
    updateSwitchOnlineMap(state, { switch_id, to_val }: { switch_id: Id; to_val: boolean }) {
      state.switchOnlineMap[switch_id] = to_val;
    },
  },
});

export const roomActions = room.actions;

export const apmtSelector = (state: RoomState, roomId: Id): apmtSwitches | undefined => state.apmtSwitchesMap[roomId];
export const apmtDetailSelector = (state: RoomState, roomId: Id) => state.apmts.find(({ id }) => sameId(id, roomId));
export const apmtIdMapSelector = createSelector(
  (state: RoomState) => state.apmts,
  (apmts): Record<Id, Room> => Object.fromEntries(apmts.map((apmt) => [apmt.id, apmt])),
);
export const switchStateSelector = (state: RoomState, switchId: Id): switchStateDoc | undefined =>
  state.switchStateDocs[switchId];
export const switchOnlineSelector = (state: RoomState, switchId: Id): boolean | undefined =>
  state.switchOnlineMap[switchId];

export const apmtWarningSelector = warningOf;
