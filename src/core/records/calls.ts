import type { VideoCallStatus } from './chat';
import type { Id, Seconds } from './common';

/** What joins a video session. The token is a secret: never log it. */
export type VideoSession = { api_key: string; session_id: string; token: string };

/** What the callee learns of a call. */
export type callPayload = {
  caller_name: string;
  caller_img_url?: string;
  contact_id: Id;
  msg_id: Id;
  facility_id: Id;
  emergency?: boolean;
  version: string;
  channel_id?: string;
  chat_room_id: Id;
  /** The TV box to ring; empty: all of them. */
  switch_id?: Id;
  box_build_version?: string;
  emergency_switch_id?: Id;
  room_name?: string;
  topic: string;
  notify_type: string;
  broadcast_message: boolean;
  assist_call?: boolean;
  turn_on_webcam?: boolean;
  connect_immediately?: boolean;
};

/** An incoming call, by socket or by push. */
export type IncomingCall = VideoSession & {
  payload: {
    msg_id: Id;
    facility_id?: Id;
    /** One id, or several joined by commas. */
    resident_id?: string;
    room_id?: Id;
    chat_room_id?: Id;
    switch_id?: Id;
    box_build_version?: string;
    caller_name?: string;
    caller_img_url?: string;
    /** A TV that wants to share its screen comes as a call, with the resident's uuid. */
    type?: 'RESIDENT_RELATIVE_SS';
    uuid?: string;
  };
};

export type callStatus = {
  chat_room_id?: Id;
  chat_message_id?: Id;
  chat_contact_id?: Id;
  video_call_status: VideoCallStatus;
  start_time?: Seconds;
  end_time?: Seconds;
};

/** Asks the app server for a session and for telling the callee of it. */
export type videoSessionRequest = {
  caller: { id: Id; type: 'contact_id' };
  recipients: { id: Id; type: 'contact_id' | 'group_id' }[];
  payload: callPayload;
};
