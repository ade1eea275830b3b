import type { chatMessage } from '@/core/records/chat';
import type { Id, Seconds } from '@/core/records/common';

interface Upload {
  /** The sender's chat contact. */
  chatId: Id;
  selectedCommunityId: Id;
  chatRoomId: Id;
  msgType: 'image' | 'video';
  media: { uri: string; duration?: number; id: Id };
  /** When the batch was started, with a fraction. */
  groupId: Seconds;
}

/** Stands in the chat for a photo or video that is still on its way. */
export const getDummyMsg = ({
  chatId,
  selectedCommunityId,
  chatRoomId,
  msgType,
  media,
  groupId,
}: Upload): { message: chatMessage } => ({
  message: {
    id: media.id,
    chat_contact_id: chatId,
    facility_id: selectedCommunityId,
    chat_room_id: chatRoomId,
    message_type: msgType,
    media: { url: media.uri, thumbnail_url: media.uri, duration: media.duration },
    group_id: msgType === 'image' ? String(groupId) : media.id,
    created_at: groupId,
    message_body: '',
    assist_tile_name: '',
    chat_contact_name: '',
    sender_name: '',
    message_sub_type: '',
    video_call_status: '',
    resolved_by: '',
    started_at: 0,
    ended_at: 0,
    assist_tile_id: '0',
    notify_type: 'NONE',
    is_deleted: false,
    emergency: false,
    opened: false,
    uploading: true,
  },
});
