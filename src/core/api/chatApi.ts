import { envConfig } from '@/core/config/envConfig';
import { apiRoutes } from '@/core/http/apiRoutes';
import type { chatContact, chatMessage, chatRoomInfo, VideoCallStatus } from '@/core/records/chat';
import type { Id } from '@/core/records/common';
import type { GroupChatRoom } from '@/core/store/chatRoom';

import {
  gated,
  get,
  here,
  inCommunity,
  type NewPicture,
  post,
  selectedCommunity,
  withPicture,
  withQuery,
} from './request';

const { chat } = apiRoutes;

type Sent = { chat_message_id?: Id };
/** Photos sent together are one group; any other group holds one message. */
export interface MessageGroup {
  type: chatMessage['message_type'];
  items: chatMessage[];
}
interface ChatRoomSettings {
  /** Below 1: calls connect at once. */
  auto_connect_ring_time?: number | null;
  turn_on_tv_camera?: boolean | null;
  /** -1: all rooms. */
  facility_sub_room_id?: Id | number | null;
}
export interface MissedCall {
  time: string;
}
interface ImageToSend {
  img: NewPicture;
  /** The chat room. */
  id: Id;
  msgSubType?: string;
  msgBody?: string;
  group_id?: Id;
  /** Aborting it ends the upload, which then answers as a failure. */
  cancelToken?: AbortSignal;
  /** The chat's community, if another one may be selected by now. */
  facility_id?: Id;
}
interface VideoToSend {
  facility_id?: Id;
  video: { uri: string; fileName: string; duration: number };
  chatRoomId: Id;
  cancelToken?: AbortSignal;
}

const ofChat = ['chat_room.id', 'contacts'] as const;

/** Chat rooms, their messages and photos, and the records of video calls. Texts travel over the socket instead. */
export const chatApi = {
  getResidentRoom: (contactIds: Id[]) =>
    post<{ id: Id }>(chat.res_room_id, here({ contact_ids: contactIds.join(',') })),
  getMembers: (chat_room_id: Id) => get<chatRoomInfo>(chat.members, here({ chat_room_id }), { needs: ofChat }),
  getResidentContact: (resident_id: Id) =>
    gated<{ id: Id }>(['Chat', 'VideoCall', 'AdminToResidentMessage', 'ToAdminVideoCall'], 'fails', () =>
      get(chat.resident_id, here({ resident_id })),
    ),
  getRelativeContact: (resident_id: Id) => get<{ id: Id }>(chat.relative_id, { resident_id }),
  getProfile: () => get<chatContact>(chat.profile, here()),
  getRoomContact: (roomIds: Id[]) =>
    get<Record<Id, chatRoomInfo>>(chat.room_id, { version: 2, ...here({ room_ids: roomIds.join(',') }) }),
  /** With the contacts, each group's record also holds its `chat_room`. */
  getGroupRoom: (groupIds: Id[], contacts: boolean) =>
    get<Record<Id, GroupChatRoom & Partial<chatRoomInfo>>>(
      chat.group_rooms,
      here({ group_ids: groupIds.join(','), contacts }),
    ),
  getGroupChatRoom: (group_id: Id) => get<chatRoomInfo>(chat.group_room_id, { group_id }, { needs: ofChat }),
  getAssistRequestChatRoom: (assist_request_id: Id, notes: boolean) =>
    get<chatRoomInfo>(chat.get_assist_request_chat_room, { assist_request_id, notes }, { needs: ofChat }),
  getRecentsV4: ({ pageNo, contactIds }: { pageNo: number; contactIds?: string }) =>
    get<{ chat_rooms: chatRoomInfo[] }>(
      chat.recent_v4,
      { page: pageNo, per_page: 10, contact_ids: contactIds, ...here({ filter_group_chats: true }) },
      { list: 'chat_rooms', needs: ofChat },
    ),

  /** Newest first; no page is the first one. */
  getMessages: (chat_room_id: Id, page?: number) =>
    get<{ messages: MessageGroup[] }>(
      chat.messages,
      here({ chat_room_id, page, per_page: envConfig.chat_per_page, version: 3 }),
      { list: 'messages', needs: ['items'] },
    ),
  getMessageInfo: (message_ids: Id, chat_room_id: Id, facility_id = selectedCommunity()) =>
    get<{ messages: chatMessage[] }>(
      chat.messages,
      { facility_id, message_ids, chat_room_id },
      { list: 'messages', needs: ['id'] },
    ),
  sendImage({ img, id, msgSubType = '', msgBody = '', group_id = '', cancelToken, facility_id }: ImageToSend) {
    const fields = here({
      ...(facility_id ? { facility_id } : {}),
      chat_room_id: id,
      message_type: 'image',
      message_sub_type: msgSubType,
      message_body: msgBody,
      group_id,
    });
    return post<Sent>(chat.send_message, withPicture(fields, 'picture', img), { options: { signal: cancelToken } });
  },
  sendVideo({ video, chatRoomId, cancelToken, facility_id }: VideoToSend) {
    const fields = here({
      ...(facility_id ? { facility_id } : {}),
      chat_room_id: chatRoomId,
      message_type: 'video',
      message_sub_type: '',
      message_body: '',
      group_id: '',
      duration: video.duration,
      picture: { name: video.fileName, type: 'video/mp4', uri: video.uri },
    });
    return post<Sent>(chat.send_message, fields, { options: { signal: cancelToken } });
  },
  deleteMessage: (chat_room_id: Id, chat_message_id: Id) =>
    post(
      chat.delete_message,
      { chat_room_id, chat_message_id },
      { removes: ['message', chat_message_id], alone: true },
    ),
  getAllPhotosResident: (query: {
    resident_id: Id;
    page: number;
    per_page: number;
    message_type?: 'video';
    email?: string;
  }) => get<{ messages: chatMessage[] }>(chat.get_all_photos_of_resident, query, { list: 'messages', needs: ['id'] }),
  /** The ids travel in the address, joined by commas; the body stays empty. */
  saveSelectedPhotosResident: (query: { resident_id: Id; select_photo_ids?: string; unselect_photo_ids?: string }) =>
    post(withQuery(chat.save_selected_photos_for_resident, query), undefined, {
      sets: ['photos', query.select_photo_ids ?? query.unselect_photo_ids],
    }),

  sendRecentReq: (chatRoomIds: Id[], staff: boolean, broadcast_message: boolean) =>
    post<{ success: boolean; message?: string }>(chat.chat_recent, {
      chat_room_ids: chatRoomIds.join(','),
      broadcast_message,
      facility_id: staff ? selectedCommunity() : null,
    }),
  initVidCall: (chat_room_id: Id, emergency: boolean, broadcast_message: boolean, notify_type = '', switch_id?: Id) =>
    post<Sent>(chat.init_vid_call, {
      chat_room_id,
      message_type: 'video_call',
      broadcast_message,
      ...here({ emergency, notify_type }),
      ...(switch_id ? { switch_id } : {}),
    }),
  updateCallStatus: (chat_message_id: Id, video_call_status: VideoCallStatus, facilityId?: Id) =>
    post(
      chat.update_call_status,
      { facility_id: facilityId || selectedCommunity(), video_call_status, chat_message_id },
      { options: { outlivesPage: true } },
    ),
  saveCallFeedback: ({ chatMsgId, rating, feedback }: { chatMsgId: Id; rating: number; feedback: string }) =>
    post(chat.save_call_feedback, inCommunity({ chat_message_id: chatMsgId, rating, feedback }), {
      sets: ['call feedback', chatMsgId],
      alone: true,
    }),
  readMissedCall: (chat_room_id: Id) => post(chat.read_missed_call, here({ chat_room_id })),
  getMissedCalls: (resident_id: Id) =>
    get<{ missed_calls: MissedCall[] }>(
      chat.get_missed_calls,
      { resident_id },
      { list: 'missed_calls', needs: ['time'] },
    ),
  readAllMissedCalls: (fields: { resident_id: Id }) => post(chat.read_missed_calls, fields),
  canAutoConnect: (chat_room_id: Id) =>
    gated<{ can_auto_connect_in: boolean }>('AutoconnectVideoCall', { empty: { can_auto_connect_in: false } }, () =>
      post(chat.can_auto_connect, { chat_room_id }),
    ),
  getChatRoomSettings: (chat_room_id: Id) => get<ChatRoomSettings>(chat.get_chat_room_settings, { chat_room_id }),
  updateChatRoomSettings: (settings: {
    chatRoomId: Id;
    autoConnectRingTime: number;
    turnOnTvCamera: boolean;
    facility_sub_room_id?: Id | number;
  }) =>
    post(
      chat.update_chat_room_settings,
      {
        chat_room_id: settings.chatRoomId,
        auto_connect_ring_time: settings.autoConnectRingTime,
        turn_on_tv_camera: settings.turnOnTvCamera,
        facility_sub_room_id: settings.facility_sub_room_id,
      },
      { sets: ['call settings', settings.chatRoomId] },
    ),

  clearNotifications: ({ id, description }: { id: Id; description: string }) =>
    post(chat.send_message, here({ chat_room_id: id, message_type: 'notifications_clear', message_body: description })),
  resolveAssistRequest: ({ id, description }: { id: Id; description: string }) =>
    post(chat.resolve_assist_request, { chat_message_id: id, message_body: description }),
  closeAssistRequest: ({ assist_request_id, description }: { assist_request_id: Id; description: string }) =>
    post(chat.close_assist_request, { assist_request_id, closing_note: description }),
  resolveCallbackRequest: (fields: { chat_message_id: Id }) => post(chat.resolve_callback_request, fields),
};
