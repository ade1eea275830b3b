import { createSelector } from '@reduxjs/toolkit';

import type { BusMap } from '@/core/bus/busMap';
import type { VideoCallStatus } from '@/core/records/chat';
import { type Id, type LocalFile, sameId, type Seconds } from '@/core/records/common';
import type { LinkedResident, Resident } from '@/core/records/residents';

import { declareSlice } from './declareSlice';

/** The latest wellness check of a resident. */
export interface WellnessStatus {
  wellness_check_required?: boolean;
  [field: string]: unknown;
}

/** The latest call of a resident. */
export interface CallConnection {
  chat_contact_id: Id;
  video_call_status?: VideoCallStatus;
  start_time?: Seconds | null;
  end_time?: Seconds | null;
}

const initial = {
  /** Staff see all residents of the community, family users their own with what they may do for each. */
  residents: [] as LinkedResident[],
  wellnessCheckStatus: {} as Record<Id, WellnessStatus>,
  residentHeader: {} as Record<string, unknown>,
  callConnectionStatus: [] as CallConnection[],
  managePhotoCapturedImage: null as LocalFile | null,
  manageVideoCapture: [] as LocalFile[],
};
type ResidentState = typeof initial;

/** Chats know a resident by their id, or by one that begins with it and "_". */
export const residentOf = (contactId: Id) => String(contactId).split('_')[0];

const indexOf = ({ residents }: ResidentState, id: Id) => residents.findIndex((resident) => sameId(resident.id, id));

export const resident = declareSlice({
  name: 'resident',
  scope: 'community',
  initial,
  actions: {
    pushResident(state, added: LinkedResident) {
      state.residents.push(added);
    },
    updateResident(state, { id, data }: { id: Id; data: LinkedResident }) {
      const index = indexOf(state, id);
      if (index >= 0) state.residents[index] = data;
    },
    patchResident(state, { id, data }: { id: Id; data: Partial<LinkedResident> }) {
      const index = indexOf(state, id);
      if (index >= 0) Object.assign(state.residents[index]!, data);
    },
    removeResident(state, { id }: { id: Id }) {
      const index = indexOf(state, id);
      if (index >= 0) state.residents.splice(index, 1);
    },
    updateResidentWellnessCheck(state, { resident_id, data }: { resident_id: Id; data: WellnessStatus }) {
      state.wellnessCheckStatus[resident_id] = data;
    },
    newAssistRequestRaised(state, id: Id) {
      const resident = state.residents.find((other) => sameId(other.id, id));
      if (resident) resident.unresolved_assist_requests = (resident.unresolved_assist_requests ?? 0) + 1;
    },
    updateCallConnection(state, call: BusMap['VIDEOCALL_STATUS_CHANGE_ADMIN']) {
      const members = call.chat_room_info?.current_member_ids?.map(residentOf) ?? [];
      for (const entry of state.callConnectionStatus) {
        if (!members.includes(residentOf(entry.chat_contact_id))) continue;
        entry.video_call_status = call.video_call_status;
        entry.start_time = call.call_start_time;
        entry.end_time = call.call_end_time;
      }
    },
  },
});

export const residentActions = resident.actions;

export const residentSelector = (
  { residents }: ResidentState,
  id: Id | number | null | undefined,
): LinkedResident | undefined => residents.find((other) => sameId(other.id, id));
export const residentInApmtSelector = ({ residents }: ResidentState, roomId: Id): Resident | undefined =>
  residents.find((other) => sameId(other.room_id, roomId));
export const residentUuidSelector = ({ residents }: ResidentState, uuid: string) =>
  residents.find((other) => other.uuid === uuid);

const callsSelector = createSelector(
  (state: ResidentState) => state.callConnectionStatus,
  (calls) => new Map(calls.map((call) => [residentOf(call.chat_contact_id), call])),
);
export function ongoingCallSelector(state: ResidentState, id: Id) {
  const call = callsSelector(state).get(residentOf(id));
  return Boolean(call && call.video_call_status === 'ongoing' && call.start_time && !call.end_time);
}
