import type { ChatMedia, chatContact, chatMessage, ChatMessageSubType, VideoCallStatus } from '@/core/records/chat';
import { type Id, sameId } from '@/core/records/common';

import type { ChatRow } from './history.logic';

/** A row of the chat as it is drawn. */
export interface chatMsgObj extends Pick<
  chatMessage,
  'id' | 'media' | 'message_sub_type' | 'video_call_status' | 'resolved_by' | 'sender_name'
> {
  type: chatMessage['message_type'];
  body: string;
  /** Milliseconds, like all its times. */
  time: number;
  started_at: number;
  ended_at: number;
  /** Empty: the message isn't about an assist tile. */
  assist_tile_name: string;
  images: readonly chatMessage[];
  /** By the user, their relatives or the staff; else by the resident's side. */
  sent: boolean;
  name: string;
  image?: string | null;
  isUploading: boolean;
  isDeleted: boolean;
}

const isSent = (contactId: Id, myId: Id | undefined) => sameId(contactId, myId) || /^(Facilit|User)/.test(contactId);

export function getMsgObj(
  { message, images }: Pick<ChatRow, 'message' | 'images'>,
  contacts: readonly chatContact[],
  myId: Id | undefined,
): chatMsgObj {
  const sender = contacts.find(({ id }) => sameId(id, message.chat_contact_id));
  const { assist_tile_name: tile } = message;
  return {
    id: message.id,
    media: message.media,
    message_sub_type: message.message_sub_type,
    video_call_status: message.video_call_status,
    resolved_by: message.resolved_by,
    sender_name: message.sender_name,
    type: message.message_type,
    body: message.message_body ?? '',
    time: message.created_at * 1000,
    started_at: (message.started_at ?? 0) * 1000,
    ended_at: (message.ended_at ?? 0) * 1000,
    // Servers say "0" for none.
    assist_tile_name: tile && tile !== '0' ? tile : '',
    images,
    sent: isSent(message.chat_contact_id, myId),
    name: sender?.name || 'Unknown',
    image: sender?.profile_picture?.url,
    isUploading: message.uploading ?? false,
    isDeleted: message.is_deleted ?? false,
  };
}

interface AssistEvent {
  label: string;
  /** Says who did it, in place of the message's text. */
  by?: true;
  /** "View Details" leads to its note. */
  details?: true;
}

const assistEvents: { [Type in ChatMessageSubType]?: AssistEvent } = {
  request_created: { label: 'Request Opened', by: true },
  request_update_requested: { label: 'Request Created' },
  request_assigned: { label: 'Request Assigned' },
  request_unassigned: { label: 'Request Unassigned' },
  request_reassigned: { label: 'Request Reassigned' },
  callback_request_cleared: { label: 'Callback Request Cleared' },
  note: { label: 'Note Added', by: true, details: true },
  request_closed: { label: 'Request Resolved', by: true, details: true },
};

/** What happened to an assist request, if the message tells of that. */
export const assistEventOf = ({ type, message_sub_type: subType }: Pick<chatMsgObj, 'type' | 'message_sub_type'>) =>
  (type === 'text' || type === 'image') && subType && Object.hasOwn(assistEvents, subType)
    ? assistEvents[subType]
    : undefined;

const callLabels: { [Status in VideoCallStatus]?: string } = {
  cancelled: 'Canceled',
  rejected: 'Declined',
  busyonanothercall: 'Did not connect',
  busysystem: 'Did not connect',
  notanswered: 'Not answered',
  timeout: 'Not answered',
  failed: 'Not reachable',
  completednetworkissuecaller: 'Not reachable',
  completednetworkissuerecipient: 'Not reachable',
};
const notEnded = ['started', 'ringing', 'unknown', 'initializing', 'connecting', 'ongoing'];
const talked = ['completed', 'completednetworkissue'];

/** A call has no row while it goes on. */
export function isShown({ type, body, video_call_status: status, started_at, ended_at }: chatMsgObj) {
  if (type !== 'video_call') return true;
  if (body || !status || notEnded.includes(status)) return false;
  return !talked.includes(status) || (started_at > 0 && ended_at > 0);
}

/** How a call ended or, when the two talked, how long. */
export function callResult({ video_call_status: status = '', started_at, ended_at }: chatMsgObj) {
  return talked.includes(status) ? getCallDuration(started_at, ended_at) : (callLabels[status] ?? '');
}

function getCallDuration(startedAt: number, endedAt: number) {
  const seconds = Math.floor((endedAt - startedAt) / 1000);
  const hours = Math.floor(seconds / 3600);
  const minutes = Math.floor((seconds % 3600) / 60);
  const parts = [hours ? `${hours} hr` : '', minutes ? `${minutes} min` : ''].filter(Boolean);
  return parts.join(' ') || `${seconds % 60} sec`;
}

export function getVideoDuration(media: ChatMedia | null | undefined) {
  const seconds = Number(media?.duration ?? 0);
  if (!seconds) return '--';
  const minutes = Math.floor(seconds / 60);
  return `${minutes ? `${minutes}m ` : ''}${Math.floor(seconds % 60)}s`;
}

/** The reminder comes first, then what became of it. */
export const getMessageBody = ({ type, body }: Pick<chatMsgObj, 'type' | 'body'>) =>
  type === 'reminder_status' ? body.split(':::') : [body];
