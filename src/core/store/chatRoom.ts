import type { residentChatRoom } from '@/core/records/chat';
import { type Id, sameId } from '@/core/records/common';

import type { RootState } from './appStore';
import { declareSlice } from './declareSlice';

export type RoomChatRoom = Pick<residentChatRoom, 'missed_video_calls'> & { id?: Id };
export type GroupChatRoom = Pick<residentChatRoom, 'id' | 'unread_messages'>;

interface ChatRoomState {
  residentChatRooms: Record<Id, residentChatRoom>;
  /** Chat rooms of empty apartments, by room. */
  roomChatRooms: Record<Id, RoomChatRoom>;
  /** Chat room -> the residents who share it, such as a couple. */
  chatRoomResidentMap: Record<Id, Id[]>;
  groupChatRooms: Record<Id, GroupChatRoom>;
}

const initial: ChatRoomState = {
  residentChatRooms: {},
  roomChatRooms: {},
  chatRoomResidentMap: {},
  groupChatRooms: {},
};

function residentsByChatRoom(chatRooms: Record<Id, residentChatRoom>) {
  const map: Record<Id, Id[]> = {};
  for (const [residentId, { id }] of Object.entries(chatRooms)) map[id] = [residentId, ...(map[id] ?? [])];
  return map;
}

type Counter = Exclude<keyof residentChatRoom, 'id'>;

/** Counters that a record lacks count as 0; none goes below 0. */
function add(chatRoom: Partial<Record<Counter, number>> | undefined, counter: Counter, change: number) {
  if (chatRoom) chatRoom[counter] = Math.max(0, (chatRoom[counter] ?? 0) + change);
}

/** The counters behind the badges. Unread messages include the callback requests. */
export const chatRoom = declareSlice({
  name: 'chatRoom',
  scope: 'community',
  initial,
  actions: {
    setResidentChatRooms(state, chatRooms: Record<Id, residentChatRoom>) {
      state.residentChatRooms = chatRooms;
      state.chatRoomResidentMap = residentsByChatRoom(chatRooms);
    },
    updateMissedVideoCallCount(state, { residentId }: { residentId: Id }) {
      add(state.residentChatRooms[residentId], 'missed_video_calls', 1);
    },
    updateRoomMissedVideoCallCount(state, { roomId }: { roomId: Id }) {
      add(state.roomChatRooms[roomId], 'missed_video_calls', 1);
    },
    /** Calls are no unread messages: who missed one sees it beside the calls. */
    receivedNewChatMessage(state, { residentId, messageType }: { residentId: Id; messageType?: string }) {
      if (messageType === 'video_call') return;
      const counters = state.residentChatRooms[residentId];
      add(counters, 'unread_messages', 1);
      if (messageType === 'callback_request') add(counters, 'missed_callback_requests', 1);
    },
    readChatMessage(state, { residentId }: { residentId: Id }) {
      const counters = state.residentChatRooms[residentId];
      if (counters) counters.unread_messages = counters.missed_callback_requests ?? 0;
    },
    readCallbackRequest(state, { residentId }: { residentId: Id }) {
      const counters = state.residentChatRooms[residentId];
      if (!counters) return;
      add(counters, 'unread_messages', -(counters.missed_callback_requests ?? 0));
      counters.missed_callback_requests = 0;
    },
    readMissedCall(state, { residentId }: { residentId: Id }) {
      const counters = state.residentChatRooms[residentId];
      if (counters) counters.missed_video_calls = 0;
    },
    readRoomMissedCall(state, { roomId }: { roomId: Id }) {
      const counters = state.roomChatRooms[roomId];
      if (counters) counters.missed_video_calls = 0;
    },
    assistRequestRaised(state, residentIds: Id[]) {
      for (const id of residentIds) add(state.residentChatRooms[id], 'unresolved_assist_requests', 1);
    },
    assistRequestResolved(state, residentIds: Id[]) {
      for (const id of residentIds) add(state.residentChatRooms[id], 'unresolved_assist_requests', -1);
    },
  },
});

export const chatRoomActions = chatRoom.actions;

export const chatRoomSelector = (state: RootState, residentId: Id): residentChatRoom | undefined =>
  state.chatRoom.residentChatRooms[residentId];
export const groupChRoomIdToGrpIdSelector = ({ groupChatRooms }: ChatRoomState, chatRoomId: Id) =>
  Object.entries(groupChatRooms).find(([, { id }]) => sameId(id, chatRoomId))?.[0];
