import { staffChannel, userChannel } from './events';
import type { Service } from './service';
import { addMessage, contactIdOf, contactOf } from './world/chat';
import { fullName } from './world/people';
import type { Account, ChatRoom, Message } from './world/records';

/** The socket channels of everyone who reads a chat room. A resident's TV listens to none of them. */
export const channelsOfRoom = ({ members }: ChatRoom) =>
  members.flatMap((id) => {
    if (id.startsWith('User_')) return [userChannel(id.slice('User_'.length))];
    return id.startsWith('Facility_') ? [staffChannel(id.slice('Facility_'.length))] : [];
  });

/** A call's video session, and the socket room of those on it. */
export const sessionId = (messageId: string) => `local-${messageId}`;
export const callRoom = (messageId: string) => `VideoCall_${sessionId(messageId)}`;

export const tellRoom = (service: Service, room: ChatRoom, type: string, payload: Record<string, unknown>) =>
  service.send(channelsOfRoom(room), type, { facility_id: room.community_id, chat_room_id: room.id, ...payload });

/** Stores a message and announces it to everyone in the room, its sender included. */
export const say = (service: Service, room: ChatRoom, fields: Parameters<typeof addMessage>[2]): Message => {
  const message = addMessage(service.world, room, fields);
  tellRoom(service, room, 'RECEIVE_NEW_CHAT_MESSAGE', {
    message,
    chat_room_type: room.type,
    chat_room_creator_type: room.creator_type,
    chat_contact_type: contactOf(service.world, message.chat_contact_id).type,
    chat_feature: true,
    ...(room.creator_type === 'AssistRequestChat' && { assist_request_id: room.subject_id }),
  });
  return message;
};

export const deleteMessage = (service: Service, room: ChatRoom, message: Message) => {
  message.is_deleted = true;
  tellRoom(service, room, 'RECEIVE_DELETE_CHAT_MESSAGE', { ...message });
};

export const asSender = (service: Service, account: Account, room: ChatRoom) => ({
  chat_contact_id: contactIdOf(service.world, account, room.community_id),
  chat_contact_name: fullName(account) || account.email,
  sender_name: fullName(account) || account.email,
});

/** What the chat screen says over the socket: new texts, read receipts and deletions. */
export const speakChat = (service: Service, account: Account, type: string, payload: Record<string, string>) => {
  const { world } = service;
  const room = world.chatRooms.get(payload.chat_room_id);
  const sender = room && asSender(service, account, room);
  if (!room || !sender || !room.members.includes(sender.chat_contact_id))
    return { success: false, msg: 'You are no longer part of this chat.' };

  if (type === 'NEW_CHAT_MESSAGE') {
    const text = decodeText(payload.message_body ?? '');
    if (text.trim() === '') return { success: false, msg: 'Please write a message.' };
    say(service, room, {
      ...sender,
      message_type: payload.message_type ?? 'text',
      message_sub_type: payload.message_sub_type ?? '',
      message_body: text,
    });
    return { success: true };
  }
  const message = world.messages.get(payload.chat_message_id);
  if (message?.chat_room_id !== room.id) return { success: false, msg: 'This message no longer exists.' };
  if (type === 'DELETE_CHAT_MESSAGE') deleteMessage(service, room, message);
  else room.read[sender.chat_contact_id] = Math.max(room.read[sender.chat_contact_id] ?? 0, Number(message.id));
  return { success: true };
};

/** The app sends texts as URI components. */
const decodeText = (text: string) => {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
};
