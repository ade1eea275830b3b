import { appStorage } from '@/core/storage/appStorage';
import { incomingCallProgressStatuses } from '@/core/config/options';
import { tell } from '@/core/dialogs/tell';
import { Notification } from '@/core/push/notification';
import type { BusMap } from '@/core/bus/busMap';
import type { IncomingCall } from '@/core/records/calls';
import { type Id, sameId } from '@/core/records/common';

import { callDesk, type RingingCall } from './callDesk';
import { getCallStatus, sendAcceptDeclineMessage, sendMissedCallEvt, UNREADABLE, updateStatus } from './callReports';
import { openCall } from './onCall';

/** The dialog comes up a moment after the ringtone. */
const SHOW_AFTER = 600;
const RING_TIMEOUT = 45_000;

/** Calls of which this phone has heard: a notice that comes again, by socket or push, is no second call. */
const announced = new Set<Id>();
/** Answered here, by the dialog or on the phone's own call screen. */
const accepted = new Set<Id>();

const ringing = (id?: Id) => callDesk.find('ringing', id);

/** "known": the phone has heard of this call before. "busy": there is another one. */
export function ring(notice: IncomingCall, call: Partial<RingingCall> = {}): 'rings' | 'known' | 'busy' {
  const id = String(notice.payload.msg_id);
  if (announced.has(id)) return 'known';
  if (callDesk.isBusy()) return 'busy';
  announced.add(id);
  callDesk.take({ phase: 'ringing', call: { id, notice, shown: false, answering: false, failed: false, ...call } });
  return 'rings';
}

/** A call from a TV while the app is looked at. */
export function showIncoming(notice: IncomingCall) {
  const id = String(notice.payload.msg_id);
  const answer = ring(notice);
  if (answer === 'busy') void busyOnCall(notice);
  if (answer !== 'rings') return;
  void updateStatus(id, 'ringing');
  callDesk.play(id, 'incoming');
  callDesk.after(id, 'show', SHOW_AFTER, () => callDesk.change(id, { shown: true }));
  callDesk.after(id, 'ring', RING_TIMEOUT, () => void callTimeout(notice));
}

/** The ringing call and the one that the user is on hear nothing of it. */
async function busyOnCall({ payload }: IncomingCall) {
  const id = String(payload.msg_id);
  sendAcceptDeclineMessage(false, id);
  await updateStatus(id, 'busyonanothercall');
  sendMissedCallEvt(payload);
}

/** Before the phone's call screen is told to end a call: it reports that back, and would decline it for the user. */
export async function endOnPhone(id: Id) {
  await Promise.all([appStorage.remove(id), appStorage.remove(id.toLowerCase())]);
  Notification.endCall(id);
}

/** Stops the ringing of this call, and of no other. */
export function hideIncoming({ request_id }: BusMap['ACCEPT_VIDEO_CALL']) {
  const call = ringing();
  if (!call || !sameId(call.id, request_id)) return;
  callDesk.leave(call.id);
  void endOnPhone(call.uuid ?? call.id);
}

/** Nobody answered. */
export async function callTimeout({ payload }: IncomingCall) {
  hideIncoming({ request_id: payload.msg_id });
  await updateStatus(String(payload.msg_id), 'timeout');
  sendMissedCallEvt(payload);
}

export function checkIfCallCancelled({ chat_message_id, video_call_status }: BusMap['VIDEOCALL_STATUS_CHANGE']) {
  const call = ringing();
  if (!call || video_call_status !== 'cancelled' || !sameId(call.id, chat_message_id)) return;
  hideIncoming({ request_id: call.id });
  sendMissedCallEvt(call.notice.payload);
}

/** Opens the call unless it was answered or has ended meanwhile. Resolves with false when nobody could be asked. */
export async function onAccept(notice: IncomingCall) {
  const { msg_id, chat_room_id, caller_name, caller_img_url, switch_id = '', box_build_version } = notice.payload;
  const id = String(msg_id);
  const rang = ringing(id);
  callDesk.stop(id, 'tone');
  callDesk.change(id, { answering: true, failed: false });
  const status = await getCallStatus(id, chat_room_id);
  if (accepted.has(id) || (callDesk.isBusy() && !ringing(id)) || (rang && !ringing(id))) return true;

  if (status === UNREADABLE) {
    callDesk.change(id, { answering: false, failed: true });
    return false;
  }
  sendAcceptDeclineMessage(true, id);
  if (!incomingCallProgressStatuses.includes(status)) {
    hideIncoming({ request_id: id });
    tell('Call Status', 'Call has been accepted or ended.');
    return true;
  }
  accepted.add(id);
  if (rang) void endOnPhone(rang.uuid ?? id);
  const { api_key, session_id, token } = notice;
  openCall({
    id, incoming: true, session: { api_key, session_id, token }, name: caller_name, picture: caller_img_url, chatRoomId: chat_room_id,
    switchId: switch_id, box_build_version,
  });
  return true;
}

export function declineCall(id: Id) {
  hideIncoming({ request_id: id });
  void updateStatus(id, 'rejected');
  sendAcceptDeclineMessage(false, id);
}
