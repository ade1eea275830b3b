import { appServerApi } from '@/core/api/appServerApi';
import { chatApi } from '@/core/api/chatApi';
import { runtime } from '@/core/config/runtime';
import type { callPayload, IncomingCall } from '@/core/records/calls';
import { type chatMessage, type chatRoomInfo, isFromApp } from '@/core/records/chat';
import { getState } from '@/core/store/access';
import { residentOf, residentSelector } from '@/core/store/resident';

import { showIfWaiting, waits } from './ringing';

/** Longer than any phone lets a call ring. A clock that is wrong finds none. */
const RINGS = 90;

const isRecent = (seconds = 0) => Math.abs(Date.now() / 1000 - seconds) < RINGS;
const callsUser = ({ message_type, chat_contact_id, created_at, video_call_status }: chatMessage) =>
  message_type === 'video_call' &&
  !isFromApp(chat_contact_id) &&
  isRecent(created_at) &&
  video_call_status !== undefined &&
  waits(video_call_status);

/** What the notice would have said. */
function payloadOf(message: chatMessage, picture: string | undefined): callPayload & { resident_id?: string } {
  const { chatRoom, resident, room, user } = getState();
  // The call may be the first message of its chat, of which the phone hasn't heard either.
  const caller = residentSelector(resident, residentOf(message.chat_contact_id));
  const residents = chatRoom.chatRoomResidentMap[message.chat_room_id] ?? (caller ? [caller.id] : []);
  const boxes = room.apmtSwitchesMap[residentSelector(resident, residents[0])?.room_id ?? '']?.switch_ids ?? [];
  return {
    msg_id: message.id,
    facility_id: user.selectedCommunityId,
    chat_room_id: message.chat_room_id,
    contact_id: message.chat_contact_id,
    resident_id: residents.join(','),
    caller_name: message.chat_contact_name ?? '',
    caller_img_url: picture,
    // Which TV of several calls shows itself only in the picture.
    switch_id: boxes.length === 1 ? boxes[0] : '',
    version: runtime.version,
    topic: '',
    notify_type: '',
    broadcast_message: false,
  };
}

/** The notice of the call that a chat's newest message tells of; false when nobody could be asked. */
async function noticeFrom({ chat_room, contacts }: chatRoomInfo): Promise<IncomingCall | undefined | false> {
  if (!isRecent(chat_room.last_activity)) return undefined;
  const newest = await chatApi.getMessages(chat_room.id, 1);
  if (!newest.ok) return false;
  const message = newest.data.messages[0]?.items[0];
  if (!message || !callsUser(message)) return undefined;
  const caller = contacts.find(({ id }) => id === message.chat_contact_id);
  const payload = payloadOf(message, caller?.profile_picture?.url ?? undefined);
  const session = await appServerApi.getVideoSession(
    {
      caller: { id: message.chat_contact_id, type: 'contact_id' },
      recipients: [{ id: getState().user.chatProfile?.id ?? '', type: 'contact_id' }],
      payload,
    },
    false,
  );
  return session.ok && { ...session.data, payload };
}

/**
 * A call's notice comes once. One that was lost with the connection is made up from the newest messages. Resolves with
 * false when not all could be asked.
 */
export async function hearMissedCall() {
  const recent = await chatApi.getRecentsV4({ pageNo: 1 });
  if (!recent.ok) return false;
  const notices = await Promise.all(recent.data.chat_rooms.map(noticeFrom));
  for (const notice of notices) if (notice) await showIfWaiting(notice);
  return !notices.includes(false);
}
