import type { ServerResponse } from '../http/serverResponse';
import type { AssistRequest } from '../records/assist';
import type { IncomingCall, VideoSession, callStatus } from '../records/calls';
import type { chatMessage, VideoCallStatus } from '../records/chat';
import type { Id, LocalFile, Seconds, WallClock } from '../records/common';
import type { ListPopupItem } from '../records/dialogs';
import type { Reminder } from '../records/reminders';
import type { Resident, UsageMode } from '../records/residents';
import type { Room, SubRoom, switchStateDoc } from '../records/rooms';
import type { RouteName } from '../routes/routeNames';

/** Fields that the sender chooses. */
type Open = Record<string, unknown>;
type Nothing = undefined;
type ChatRoomOfResident = { resident_id?: Id; chat_room_id: Id };
type Nudge = { facility_id?: Id; resident_id?: Id };
type SwitchInRoom = { room_id: Id; switch_id: Id };
/** From the server with the request, from the app with its ids. */
type AssistChange = { assist_request?: AssistRequest; id?: Id; resident_id?: Id; room_id?: Id };
type Favourite = { type?: string; fav?: unknown; fid?: Id };
type CareSettingMember = { care_setting_id: Id; resident_id?: Id };

type NewChatMessage = {
  message: chatMessage;
  chat_room_type?: 'Private' | 'Group';
  chat_room_creator_type?: 'ChatContact' | 'AssistRequestChat' | 'Group';
  chat_contact_type?: string;
  /** Pushes: the resident's chat may be opened. */
  chat_feature?: boolean | string;
  assist_request_id?: Id;
};

/** What each message carries, by its type on the wire. What comes from outside may lack any field: check before you use it. */
export type BusMap = {
  // Calls
  VIDEO_CALL: IncomingCall;
  OUT_VIDEO_CALL: {
    resident: Open;
    vidSession: VideoSession & { chat_msg_id: Id; payload?: Open; switch_id?: Id; box_build_version?: string };
  };
  ACCEPT_VIDEO_CALL: { request_id: Id };
  REJECT_VIDEO_CALL: { request_id: Id };
  VIDEOCALL_STATUS_CHANGE: callStatus & { payload?: { reason?: string; activeId?: Id } };
  VIDEOCALL_STATUS_CHANGE_ADMIN: {
    chat_room_info?: { current_member_ids?: Id[] };
    video_call_status: VideoCallStatus;
    call_start_time?: Seconds;
    call_end_time?: Seconds;
  };
  VIDEO_CALL_ACCEPTED: { payload: IncomingCall };
  VIDEO_CALL_REJECTED: { payload: { payload: { msg_id: Id } } };
  DISPLAY_INCOMING_CALL: Open;
  CHECK_FOR_MISSED_CALL: Nothing;
  MISSED_CALL_VIEW: Nothing;
  /** The server has this phone's word that a call is over. It tells only those who are still on it. */
  CALL_REPORTED: Nothing;
  BAD_NETWORK: Nothing;
  CAMERA_ACK: { command: 'camera_ack'; op: 'accepted' | 'declined' };
  START_AUTO_CONNECT_TIMER: Nothing;
  showSessionLimit: { relativeName?: string; residentName?: string; session2?: string; disconnected?: boolean };

  // Chat
  RECEIVE_NEW_CHAT_MESSAGE: NewChatMessage;
  RECEIVE_NEW_CHAT_MESSAGE_1: NewChatMessage;
  RECEIVE_DELETE_CHAT_MESSAGE: Partial<chatMessage>;
  READ_CHAT_MESSAGE: ChatRoomOfResident;
  READ_MISSED_CALL: ChatRoomOfResident;
  ROOM_READ_MISSED_CALL: { room_id: Id; chat_room_id: Id };
  READ_CALLBACK_REQUEST: ChatRoomOfResident;
  CALLBACK_REQUEST_RESOLVED: { chat_room_id: Id; chat_message_id?: Id; resolved_by?: string };
  /** How many. */
  'chat/photoUploadFailed': number;
  'chat/uploadMedia': chatMessage;
  photoCapture: { ctx?: string; photoData: LocalFile & { cancelled?: boolean } };

  // Residents and their contacts
  ADD_RESIDENT: Partial<Resident> & { id: Id };
  RESIDENT_UPDATED: Partial<Resident> & {
    /** Absent after a create. */
    resident_id?: Id;
    selected_aptmt_id?: Id;
    current_aptmt_id?: Id;
    selected_aptmt_resident_id?: Id;
  };
  RESIDENT_REMOVED: { resident_id: Id; room_id?: Id };
  APARTMENT_RESIDENT_CHANGE: Resident;
  USAGE_MODE_CHANGE: { resident_id: Id; usage_mode: UsageMode; usage_mode_modal?: number | string };
  CONTACT_INVITE_UPDATED: { id?: Id };
  COMM_CONTACT_INVITE_UPDATED: Nothing;
  ADMIN_INVITE_UPDATED: Nothing;
  CONTACT_UPDATED: Nothing;
  ADD_VTV_USER: Nothing;

  // Apartments and TV boxes
  ADD_ROOM: Partial<Room> & { id: Id; room_id?: Id };
  /** None at all after a TV box was removed. */
  UPDATE_ROOM:
    | (Partial<Room> & {
        room_id?: Id;
        resident_id?: Id;
        resident_removed_id?: Id;
        resident_prev_room_id?: Id;
        aptmt_marked_empty?: boolean;
      })
    | undefined;
  REMOVE_APARTMENT: { apmt_id: Id };
  /** The server refused a request about an apartment or a TV box. */
  PLACE_REFUSED: Nothing;
  RESIDENT_APMT_CHANGE: Room & { resident_id?: Id };
  POWER_STATE_CHANGE_2: { switch_id: Id; to_val?: unknown };
  /** The `cd_type` "SETUP_COMPLETED" ends an installation. */
  STATE_CHANGE: Partial<switchStateDoc> & { switch_id: Id; cd_type?: string };
  SWITCH_UPDATE: Open & { id: Id };
  SWITCH_DETAILS: Open & { id: Id };
  ADD_SWITCH_TO_ROOM: SwitchInRoom;
  REMOVE_SWITCH_FROM_ROOM: SwitchInRoom;
  ADD_SWITCH_TO_SUB_ROOM: SwitchInRoom & { facility_sub_room: SubRoom };
  REMOVE_SWITCH_FROM_SUB_ROOM: SwitchInRoom;
  CC_MIC_OFF: { switch_id: Id; resident_id?: Id };
  MSP_CONNECTED: { payload: { switch_id: Id } };
  MSP_DISCONNECTED: Open & { switch_id: Id };
  MSP_SWITCH_STATE_CHANGE: Nudge & { switch_id: Id };
  BATTERY_LEVEL_LOW: Nudge;
  BATTERY_LEVEL_VERY_LOW: Nudge;
  HUBSETTING_UPDATED: {
    id: Id;
    data: {
      facility_sub_room_id?: Id;
      video_call_turn_on_camera?: boolean | string;
      video_call_audio_input?: string;
    };
  };

  // Remote, live view and screen sharing
  VANTIX: { switch_id: Id; image_url: string };
  volumeChange: { name?: string; type: 'up' | 'down' | 'mute' };
  speak_volume: { switch_id: Id; volume_level: number };
  RR_MESSAGE: { command: string; data?: { op?: string } };
  /** As some boxes write it. */
  rr_message: { command: string; data?: { op?: string } };
  control: { command: string; data?: unknown; switch_id?: Id };
  RESIDENT_RELATIVE_SS: { uuid: string };
  RESIDENT_RELATIVE_SS_STATUS: {
    status: 'received' | 'joined' | 'declined' | 'cancelled' | 'ended';
    senderId?: Id;
    /** With "joined". */
    featuresSupported?: unknown;
  };

  /** How the two sides of a shared phone screen find each other; the rest is theirs. */
  offer: Open & { senderId?: Id };
  answer: Open & { senderId?: Id };
  new_icecandidate: Open & { senderId?: Id };

  // Assist requests
  NEW_ASSIST_REQUEST: { assist_request: AssistRequest };
  ASSIST_REQUEST_ASSIGNED: AssistChange;
  ASSIST_REQUEST_UNASSIGNED: AssistChange;
  ASSIST_REQUEST_RESOLVED_V2: AssistChange;
  ASSIST_REQUEST_STATUS_UPDATED: { assist_request: AssistRequest };
  /** A request of the older kind, which lives in a chat. */
  ASSIST_REQUEST_RESOLVED: {
    chat_room_id: Id;
    chat_message_id?: Id;
    assist_tile_id?: Id;
    resolved_by?: string;
    message_body?: string;
  };
  ASSIST_TILE_UPDATED: Nothing;
  UNASSISTED_TILE_UPDATED: Nothing;
  QUICK_RESPONSE_UPDATED: Nothing;
  /** `done` hears whether the open chat could send it. */
  ADD_NOTE: { chatRoomId: Id; note: string; done?: (answer: ServerResponse) => void };

  // Reminders, check-ins and stay in touch
  REMINDER_STATUS_UPDATE: ChatRoomOfResident & { chat_message_id?: Id; message_body?: string };
  TRIGGER_REMINDER_UPDATED: Nothing;
  reminder_v2_update: Nothing;
  /** Nobody knows what became of a change: the lists show it. */
  REMINDERS_OUTDATED: Nothing;
  reminder_selected: Reminder;
  reminder_toggle: { reminder_id: number; disable: boolean };
  reminder_toggle_receipts: { reminder_id: number; enable: boolean };
  SPECIAL_ANNOUNCEMENT_UPDATED: Nothing;
  WELLNESS_CHECK_UPDATE: { reminder_id: string | number };
  RESIDENT_WELLNESS_CHECK_UPDATE: Open & { resident_id: Id };
  DAILY_CHECKIN_STATUS_UPDATE: { resident_id: Id };
  DAILY_CHECKIN_UPDATED: { resident_id: Id };
  SIT_SETUP_DONE: Nothing;

  // Community
  GROUP_UPDATED: Nothing;
  DELETE_GROUP: Nothing;
  REFRESH_GROUPS_LIST: Nothing;
  CARE_SETTING_MEMBER_UPDATED: CareSettingMember;
  CARE_SETTING_MEMBER_REMOVED: CareSettingMember;
  EVENT_ADDED: Nothing;
  EVENT_REMOVED: Nothing;
  EVENT_UPDATED: Nothing;
  ADD_FAVORITE: Favourite;
  UPDATE_FAVORITE: Favourite | undefined;
  DELETE_FAVORITE: Favourite;
  FAV_WEBPAGE_UPDATED: Nothing;
  UPLOAD_COMM_PDF: { startDate: WallClock; endDate: WallClock; groupId?: Id | number };
  UPDATE_COMM_PDF: { doc_id: Id; start_date: WallClock; end_date: WallClock };
  PACKAGE_UPDATE: Nothing;
  SUBSCRIPTION_UPDATE: Open | undefined;

  // The app itself
  LOGIN: { access_token: string };
  LOGOUT: Nothing;
  NAVIGATION_CHANGE: { name: RouteName; params?: object };
  /** The room's name. */
  JOIN_SOCKET_ROOM: string;
  LEAVE_SOCKET_ROOM: string;
  POPUP_ACTION: { type: 'submit' | 'cancel'; id?: string; data?: unknown };
  TOAST_ACTION: { type: string; ctx?: string };
  List_POPUP_ACTION: { type: 'onSelect'; item: ListPopupItem } | { type: 'cancel' };
  DETAIL_LIST_ADD_PRESS: Nothing;
  DETAIL_LIST_POST_LIST_BTN_PRESS: Nothing;
  FILTER_PRESS: Nothing;
  /** The id of the chosen order. */
  SORT_VAL_CHANGE: string | number;
  APP_UPDATE_FOUND: unknown;
  RAISE_BUG: { foreground?: boolean };

  // Pushes only; they never travel on the bus
  VIDEO_CALL_NUDGE: Nudge;
  REMINDER_NUDGE: Nudge;
  USER_FEEDBACK_NUDGE: Nudge;
  DAILY_CHECKIN_NUDGE: Nudge;
  DAILY_CHECKIN_UPDATE: Nudge;
  DAILY_CHECKIN_ONLINE_UPDATE: Nudge;
  STAY_IN_TOUCH_NUDGE: Nudge;
  STAY_IN_TOUCH_REMINDER: Nudge;
  ACTIVITY_FEED_EVENT_UPDATE: Nudge & { facility_sub_room_id?: Id; event_time?: string };
  SUBSCRIPTION_CANCELLED: Nudge;
  SUBSCRIPTION_PAYMENT_FAILED: Nudge;
  ACCOUNT_DELETE: { deleted?: string; deleted_by?: string };
  RESIDENT_RELATIVE_DELETE: { deleted?: string; deleted_by?: string; resident_name?: string };
};

export type BusType = keyof BusMap;

type PayloadOf<Type extends BusType> = undefined extends BusMap[Type]
  ? { payload?: BusMap[Type] }
  : { payload: BusMap[Type] };

export type BusMessage<Type extends BusType = BusType> = {
  [T in Type]: { type: T } & PayloadOf<T> & {
      /** The list that was answered. */
      id?: string;
      /** The widget that sent it, so that only its own screen acts. */
      ctx?: string;
      /** For the filter screen. */
      params?: unknown;
      /** From the socket: the server's clock, and the run of the app that spoke. */
      server_timestamp?: number;
      sessionId?: string;
    };
}[Type];
