import type { BusType } from './busMap';

/** All that a socket room may say, by whom it concerns: whatever else comes is dropped. */
const saidInRooms = {
  selectedCommunity: [
    'READ_CHAT_MESSAGE',
    'READ_MISSED_CALL',
    'ROOM_READ_MISSED_CALL',
    'READ_CALLBACK_REQUEST',
    'VIDEO_CALL',
    'ADD_RESIDENT',
    'RESIDENT_UPDATED',
    'RESIDENT_REMOVED',
    'ADD_ROOM',
    'UPDATE_ROOM',
    'MISSED_CALL_VIEW',
    'ACCEPT_VIDEO_CALL',
    'REJECT_VIDEO_CALL',
    'GROUP_UPDATED',
    'VANTIX',
    'VIDEOCALL_STATUS_CHANGE',
    'VIDEOCALL_STATUS_CHANGE_ADMIN',
    'RECEIVE_NEW_CHAT_MESSAGE',
    'POWER_STATE_CHANGE_2',
    'STATE_CHANGE',
    'SWITCH_UPDATE',
    'ADD_SWITCH_TO_ROOM',
    'REMOVE_SWITCH_FROM_ROOM',
    'ADD_SWITCH_TO_SUB_ROOM',
    'REMOVE_SWITCH_FROM_SUB_ROOM',
    'ASSIST_REQUEST_RESOLVED',
    'REMINDER_STATUS_UPDATE',
    'REMOVE_APARTMENT',
    'BAD_NETWORK',
    'CAMERA_ACK',
    'START_AUTO_CONNECT_TIMER',
    'NEW_ASSIST_REQUEST',
    'ASSIST_REQUEST_ASSIGNED',
    'ASSIST_REQUEST_RESOLVED_V2',
    'ASSIST_REQUEST_UNASSIGNED',
    'CALLBACK_REQUEST_RESOLVED',
    'ADD_FAVORITE',
    'UPDATE_FAVORITE',
    'DELETE_FAVORITE',
    'PACKAGE_UPDATE',
    'CONTACT_INVITE_UPDATED',
    'COMM_CONTACT_INVITE_UPDATED',
    'ADMIN_INVITE_UPDATED',
    'CONTACT_UPDATED',
    'ASSIST_REQUEST_STATUS_UPDATED',
    'RECEIVE_DELETE_CHAT_MESSAGE',
    'WELLNESS_CHECK_UPDATE',
    'RESIDENT_WELLNESS_CHECK_UPDATE',
    'DAILY_CHECKIN_STATUS_UPDATE',
    'DAILY_CHECKIN_UPDATED',
    'RESIDENT_RELATIVE_SS',
    'RESIDENT_RELATIVE_SS_STATUS',
    'MSP_CONNECTED',
    'SUBSCRIPTION_UPDATE',
    'USAGE_MODE_CHANGE',
    'BATTERY_LEVEL_LOW',
    'BATTERY_LEVEL_VERY_LOW',
    'RR_MESSAGE',
    'rr_message',
    'SIT_SETUP_DONE',
    'CC_MIC_OFF',
    'MSP_SWITCH_STATE_CHANGE',
    'HUBSETTING_UPDATED',
    'DELETE_GROUP',
    'speak_volume',
    'offer',
    'answer',
    'new_icecandidate',
    'APP_UPDATE_FOUND',
  ],
  everyCommunity: ['RAISE_BUG'],
  /** The TV box that has answered names no community: which call it means, only that call's room can tell. */
  callOfRoom: ['SWITCH_DETAILS'],
  /** Others may answer a call for the user only while it rings here. */
  ringingCall: ['VIDEO_CALL_ACCEPTED', 'VIDEO_CALL_REJECTED'],
} as const satisfies Record<string, readonly BusType[]>;

export type Concerns = keyof typeof saidInRooms;

export const roomTypes: ReadonlyMap<string, Concerns> = new Map(
  Object.entries(saidInRooms).flatMap(([concerns, types]) => types.map((type) => [type, concerns as Concerns])),
);

/** Of the above, all that rooms may say that the server's channel list doesn't name. They belong to a session, by the start of their names. */
const saidInSessions: readonly (readonly [start: string, types: readonly string[]])[] = [
  [
    'VideoCall_',
    ['VIDEOCALL_STATUS_CHANGE', 'SWITCH_DETAILS', 'START_AUTO_CONNECT_TIMER', 'BAD_NETWORK', 'CAMERA_ACK'],
  ],
  ['resident_relative_channel_', ['RESIDENT_RELATIVE_SS_STATUS', 'offer', 'answer', 'new_icecandidate']],
  // A TV's own room, and its resident's, which the server names as it likes.
  ['', ['VANTIX', 'speak_volume', 'STATE_CHANGE']],
] satisfies [string, BusType[]][];

export const isSaidInSession = (type: string, room: string) =>
  saidInSessions.find(([start]) => room.startsWith(start))![1].includes(type);
