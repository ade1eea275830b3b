import { messageService } from '@/core/bus/messageService';
import type { BusHandlers } from '@/core/bus/useBus';
import { meetChatRoom } from '@/core/community/chatCounters';
import { type chatMessage, isFromApp } from '@/core/records/chat';
import { type Id, sameId } from '@/core/records/common';
import { dispatch, getState } from '@/core/store/access';
import { chatRoomActions } from '@/core/store/chatRoom';
import { residentActions, residentOf } from '@/core/store/resident';

const sharersOf = (chatRoomId: Id) => getState().chatRoom.chatRoomResidentMap[chatRoomId] ?? [];
const forEachSharer = (chatRoomId: Id, action: typeof chatRoomActions.readChatMessage) => {
  for (const residentId of sharersOf(chatRoomId)) dispatch(action({ residentId }));
};

/** Servers write "0" for none. */
const namesTile = ({ assist_tile_name: tile }: chatMessage) => Boolean(tile) && tile !== '0';

/** The older requests, which live in chats, that were counted as resolved: two colleagues may resolve the same one. */
const resolved = new Set<Id>();

/** The dashboard's list depends on the requests under the tiles that it is filtered by. */
function announceTile(tile: Id | undefined) {
  const filtered = getState().navigation.residentDB?.selectedFilters?.assistTiles ?? [];
  if (filtered.some(({ id }) => sameId(id, tile))) messageService.send({ type: 'UNASSISTED_TILE_UPDATED' });
}

/** The counters behind the badges follow what others write, read and resolve. */
export const chatCounters: BusHandlers = {
  RECEIVE_NEW_CHAT_MESSAGE({ message, chat_room_type }) {
    announceTile(message.assist_tile_id);
    if (chat_room_type === 'Group' || isFromApp(message.chat_contact_id)) return;
    const sharers = sharersOf(message.chat_room_id);
    if (sharers.length === 0) {
      void meetChatRoom(residentOf(message.chat_contact_id ?? ''));
      return;
    }
    if (namesTile(message)) dispatch(chatRoomActions.assistRequestRaised(sharers));
    else
      for (const residentId of sharers)
        dispatch(chatRoomActions.receivedNewChatMessage({ residentId, messageType: message.message_type }));
  },
  READ_CHAT_MESSAGE: ({ chat_room_id }) => forEachSharer(chat_room_id, chatRoomActions.readChatMessage),
  READ_MISSED_CALL: ({ chat_room_id }) => forEachSharer(chat_room_id, chatRoomActions.readMissedCall),
  READ_CALLBACK_REQUEST: ({ chat_room_id }) => forEachSharer(chat_room_id, chatRoomActions.readCallbackRequest),
  ROOM_READ_MISSED_CALL: ({ room_id }) => dispatch(chatRoomActions.readRoomMissedCall({ roomId: room_id })),
  ASSIST_REQUEST_RESOLVED({ chat_room_id, chat_message_id, assist_tile_id }) {
    if (chat_message_id && resolved.has(chat_message_id)) return;
    if (chat_message_id) resolved.add(chat_message_id);
    dispatch(chatRoomActions.assistRequestResolved(sharersOf(chat_room_id)));
    announceTile(assist_tile_id);
  },

  NEW_ASSIST_REQUEST({ assist_request: raised }) {
    if (raised?.resident_id) dispatch(residentActions.newAssistRequestRaised(raised.resident_id));
  },
  VIDEOCALL_STATUS_CHANGE_ADMIN: (status) => dispatch(residentActions.updateCallConnection(status)),
};
