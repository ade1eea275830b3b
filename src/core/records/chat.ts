import type { Id, Picture, Seconds } from './common';

export type VideoCallStatus =
  | ''
  | 'started'
  | 'initializing'
  | 'connecting'
  | 'ringing'
  | 'ongoing'
  | 'completed'
  | 'completednetworkissue'
  | 'completednetworkissuecaller'
  | 'completednetworkissuerecipient'
  | 'cancelled'
  | 'timeout'
  | 'rejected'
  | 'busysystem'
  | 'busyonanothercall'
  | 'failed'
  | 'notanswered';

export type ChatMessageType =
  | 'text'
  | 'image'
  | 'video'
  | 'video_call'
  | 'notifications_clear'
  | 'reminder_status'
  | 'callback_request'
  | 'message_request';

export type ChatMessageSubType =
  | ''
  | 'request_created'
  | 'request_assigned'
  | 'request_unassigned'
  | 'request_reassigned'
  | 'request_update_requested'
  | 'request_closed'
  | 'callback_request_cleared'
  | 'note'
  // What a "message_request" asks for.
  | 'image'
  | 'video';

export type ChatMedia = { url?: string; thumbnail_url?: string; duration?: number };

export type chatMessage = {
  /** Grows with time. */
  id: Id;
  chat_room_id: Id;
  /** The sender, see `chatContact`. */
  chat_contact_id: Id;
  chat_contact_name?: string;
  /** Who stands behind an event of an assist request. */
  sender_name?: string;
  message_type: ChatMessageType;
  message_sub_type?: ChatMessageSubType;
  /** Shown as it comes; only what the app itself sends over the socket is URI-encoded. */
  message_body?: string;
  created_at: Seconds;
  /** Photos sent together share the id of the first one. */
  group_id?: Id;
  media?: ChatMedia | null;
  started_at?: Seconds;
  ended_at?: Seconds;
  video_call_status?: VideoCallStatus;
  emergency?: boolean;
  notify_type?: string;
  /** "0": none. */
  assist_tile_id?: Id;
  assist_tile_name?: string;
  resolved_by?: string;
  is_deleted?: boolean;
  opened?: boolean;
  facility_id?: Id;
  /** Placeholders of photos and videos on their way. */
  uploading?: boolean;
  /** Part of the slideshow on the resident's TV. */
  selected?: boolean;
};

export type chatContact = {
  /** "User…" for family, "Facilit…" for staff; a resident's id and "_…" for a resident. */
  id: Id;
  name: string;
  profile_picture?: Picture | null;
  type?: string;
};

/** Written or called with the app, not from a TV. */
export const isFromApp = (contactId: Id | undefined) => /^(Facilit|User)/.test(contactId ?? '');

export type chatRoomInfo = {
  chat_room: {
    id: Id;
    type?: 'Private' | 'Group';
    creator_type?: 'ChatContact' | 'AssistRequestChat' | 'Group';
    name?: string;
    unread_messages?: number;
    missed_callback_requests?: number;
    unresolved_callback_requests?: number;
    last_activity?: Seconds;
  };
  contacts: chatContact[];
};

/** A resident's chat room with its counters. */
export type residentChatRoom = {
  id: Id;
  /** Includes the callback requests. */
  unread_messages?: number;
  missed_callback_requests?: number;
  missed_video_calls?: number;
  unresolved_assist_requests?: number;
};
