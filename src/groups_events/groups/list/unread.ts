import { chatApi } from '@/core/api/chatApi';
import type { BusMap } from '@/core/bus/busMap';
import { persistent } from '@/core/community/persistent';
import { inTurn } from '@/core/http/inTurn';
import { type Id, sameId } from '@/core/records/common';
import { dispatch, getState } from '@/core/store/access';
import { chatRoomActions, groupChRoomIdToGrpIdSelector } from '@/core/store/chatRoom';

let asking = false;

const load = persistent(
  async () => {
    const groups = getState().group.groups ?? [];
    asking = groups.length > 0;
    const ids = groups.map(({ id }) => id);
    const answer = asking ? await chatApi.getGroupRoom(ids, false) : { ok: true as const, data: {} };
    asking = false;
    return answer;
  },
  (answer) => answer.ok && dispatch(chatRoomActions.setGroupChatRooms(answer.data)),
);
/** Asks for the chats of all groups, and how much the user hasn't read there. */
export const loadUnread = inTurn(() => load());

function setUnread(groupId: Id, change: (unread: number) => number) {
  const rooms = getState().chatRoom.groupChatRooms;
  const room = rooms[groupId];
  if (!room) return;
  const unread_messages = change(room.unread_messages ?? 0);
  dispatch(chatRoomActions.setGroupChatRooms({ ...rooms, [groupId]: { ...room, unread_messages } }));
}

export const markRead = (groupId: Id) => setUnread(groupId, () => 0);

/** A message that somebody else wrote to a group. */
export function countMessage({ message, chat_room_type }: BusMap['RECEIVE_NEW_CHAT_MESSAGE']) {
  const { chatRoom, user } = getState();
  if (chat_room_type !== 'Group' || sameId(message.chat_contact_id, user.chatProfile?.id)) return;
  const groupId = groupChRoomIdToGrpIdSelector(chatRoom, message.chat_room_id ?? '');
  // An answer that is on its way may have it or not.
  if (groupId && asking) void loadUnread();
  else if (groupId) setUnread(groupId, (unread) => unread + 1);
}
