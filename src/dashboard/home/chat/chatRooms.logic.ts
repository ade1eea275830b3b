import type { BusMap } from '@/core/bus/busMap';
import type { chatRoomInfo } from '@/core/records/chat';
import { type Id, sameId } from '@/core/records/common';

type Room = chatRoomInfo['chat_room'];

/** The same list with one room changed; undefined when the room isn't in it. */
export function changeRoom(
  rooms: readonly chatRoomInfo[],
  id: Id | undefined,
  change: (room: Room) => Partial<Room>,
): chatRoomInfo[] | undefined {
  if (!rooms.some(({ chat_room }) => sameId(chat_room.id, id))) return undefined;
  return rooms.map((entry) =>
    sameId(entry.chat_room.id, id)
      ? { ...entry, chat_room: { ...entry.chat_room, ...change(entry.chat_room) } }
      : entry,
  );
}

type NewMessage = BusMap['RECEIVE_NEW_CHAT_MESSAGE'];
interface Talkers {
  callerId?: Id;
  cntctId?: Id;
}

/** Whether a message belongs to the chats with this resident; in their private room only what they write themselves. */
export function concernsResident(
  { chat_room_type, chat_room_creator_type, message }: NewMessage,
  { cntctId }: Talkers,
) {
  if (chat_room_type === 'Group') return chat_room_creator_type === 'ChatContact';
  return chat_room_type !== 'Private' || sameId(message.chat_contact_id, cntctId);
}

export const afterMessage =
  ({ message }: NewMessage, { callerId }: Talkers) =>
  (room: Room): Partial<Room> => {
    const last_activity = message.created_at;
    if (sameId(message.chat_contact_id, callerId) || message.message_type === 'video_call') return { last_activity };
    const asksForCall = message.message_type === 'callback_request' ? 1 : 0;
    return {
      last_activity,
      unread_messages: (room.unread_messages ?? 0) + 1,
      missed_callback_requests: (room.missed_callback_requests ?? 0) + asksForCall,
    };
  };

/** A request for a call stays unread until somebody calls. */
export const afterReading = ({ missed_callback_requests = 0 }: Room): Partial<Room> => ({
  unread_messages: missed_callback_requests,
});

export const afterCallback = ({ unread_messages = 0, missed_callback_requests = 0 }: Room): Partial<Room> => ({
  unread_messages: Math.max(0, unread_messages - missed_callback_requests),
  missed_callback_requests: 0,
});
