import { isUserAnAdmin } from '@/core/access/roles';
import type { BusMap } from '@/core/bus/busMap';
import { messageService } from '@/core/bus/messageService';
import { readCounters } from '@/core/community/chatCounters';
import { incomingCallProgressStatuses } from '@/core/config/options';
import { tell } from '@/core/dialogs/tell';
import { Notification } from '@/core/push/notification';
import { announceNext } from '@/core/push/pushedCall';
import type { IncomingCall } from '@/core/records/calls';
import { isFromApp, type VideoCallStatus } from '@/core/records/chat';
import { type Id, sameId } from '@/core/records/common';
import { appStorage } from '@/core/storage/appStorage';
import { getState } from '@/core/store/access';
import type { RootState } from '@/core/store/appStore';
import { isLookedAt } from '@/core/store/lookedAt';
import { residentSelector } from '@/core/store/resident';
import { wait } from '@/core/time/wait';

import { callDesk, type CallRecord, type RingingCall } from './callDesk';
import {
  getCallStatus,
  sendAcceptDeclineMessage,
  sendMissedCallEvt,
  showMissedCall,
  updateStatus,
} from './callReports';
import { dropIn } from './dropIn';
import { openCall } from './onCall';

/** The dialog comes up a moment after the ringtone. */
const SHOW_AFTER = 600;
const RING_TIMEOUT = 45_000;
/** The phone's call screen rings for a shorter time than the app. To report its end then would end the call for colleagues. */
const COLLEAGUES_LONGER = 21_000;
/** How long a call that is being answered is waited for, until one looks again. */
const MOMENT = 1000;

/** Calls of which this phone has heard: a notice that comes again, by socket or push, is no second call. */
const announced = new Set<Id>();
/** The user has answered or declined them here, in the dialog or on the phone's own call screen. */
const decided = new Set<Id>();

let leaving = false;
/** Whoever is signing out takes no more calls: they would ring on for the next user. */
export const setLeaving = (now: boolean) => {
  leaving = now;
};

const ringing = (id?: Id) => callDesk.find('ringing', id);

export const recordOf = ({ payload }: IncomingCall): CallRecord => ({
  id: String(payload.msg_id),
  community: payload.facility_id,
  chatRoomId: payload.chat_room_id,
});

/** Families know the resident by their own name for them. */
export const callerSelector = ({ resident }: RootState, { payload }: IncomingCall) =>
  residentSelector(resident, payload.resident_id)?.name || payload.caller_name || '';

/** Whether somebody still waits for an answer, as far as one can know. */
export const waits = (status: VideoCallStatus | undefined) =>
  status === undefined || incomingCallProgressStatuses.includes(status);

/** Somebody has answered or declined it, so that nobody has missed it. */
const wasTaken = (status: VideoCallStatus | undefined) =>
  status === 'ongoing' || status === 'completed' || status === 'rejected';

/** Nobody has taken it, and nobody can any more: the caller gave up, or a phone on which it rang for a shorter time. */
export const wasMissed = (status: VideoCallStatus | undefined) => status === 'cancelled' || status === 'timeout';

/** "known": the phone has heard of this call before, or its user is leaving. "busy": there is another one. */
export function ring(notice: IncomingCall, call: Partial<RingingCall> = {}): 'rings' | 'known' | 'busy' {
  const { id } = recordOf(notice);
  if (leaving || announced.has(id)) return 'known';
  if (callDesk.isBusy()) return 'busy';
  announced.add(id);
  callDesk.take({ phase: 'ringing', call: { id, notice, shown: false, answering: false, failed: false, ...call } });
  return 'rings';
}

/** With the app's own tone and dialog. */
export function ringHere(id: Id) {
  callDesk.play(id, 'incoming');
  callDesk.change(id, { shown: true });
}

/** A call from a TV while the app is looked at. After a reload it has been ringing since before. */
export function showIncoming(notice: IncomingCall, since = Date.now(), uuid?: string) {
  const answer = ring(notice, { uuid });
  if (answer === 'busy') busyOnCall(notice, since);
  if (answer !== 'rings') return;
  const { id } = recordOf(notice);
  const giveUp = () => {
    if (ringing(id)?.answering) callDesk.after(id, 'ring', MOMENT, giveUp);
    else void callTimeout(notice);
  };
  void updateStatus(recordOf(notice), 'ringing');
  callDesk.keep(id, 'notice', () => keepNotice(notice, since));
  callDesk.play(id, 'incoming');
  callDesk.after(id, 'show', SHOW_AFTER, () => callDesk.change(id, { shown: true }));
  callDesk.after(id, 'ring', since + RING_TIMEOUT - Date.now(), giveUp);
}

/** A call of which the phone has heard otherwise than by its socket: the caller may have given up since. */
export async function showIfWaiting(notice: IncomingCall, since?: number) {
  const record = recordOf(notice);
  const isNews = () => !announced.has(record.id) && !callDesk.isBusy();
  if (isNews() && waits(await getCallStatus(record)) && isNews()) showIncoming(notice, since);
}

/** A page that is loaded anew forgets what rang. */
const KEPT = 'ringingCall';
interface Kept {
  notice: IncomingCall;
  since: number;
  userId?: Id;
}

function keepNotice(notice: IncomingCall, since: number) {
  void appStorage.store(KEPT, { notice, since, userId: getState().user.profile?.id } satisfies Kept);
  return () => void appStorage.remove(KEPT);
}

/** What rang when the page was closed or loaded anew rings again while the caller waits. */
export async function ringAgain() {
  const kept = await appStorage.get<Kept>(KEPT);
  if (!kept || callDesk.isBusy()) return;
  const { profile, selectedCommunityId } = getState().user;
  const isOwn = sameId(kept.userId, profile?.id) && sameId(kept.notice.payload.facility_id, selectedCommunityId);
  if (isOwn && Date.now() - kept.since < RING_TIMEOUT) await showIfWaiting(kept.notice, kept.since);
  if (!ringing()) await appStorage.remove(KEPT);
}

/** Refuses a call for this user only, who is busy with another one: colleagues can still answer, and it isn't missed yet. */
function busyOnCall(notice: IncomingCall, since: number) {
  const record = recordOf(notice);
  void sendAcceptDeclineMessage(false, record, true);
  void ringWhenFree(notice, { since, told: updateStatus(record, 'busyonanothercall') });
}

interface Refused {
  since?: number;
  /** A caller for whom nobody else is there may be sent away by it: only then does the server know who still waits. */
  told?: Promise<void>;
  /** Under this name the phone's own call screen had it. */
  uuid?: string;
}

/** A refused call rings as soon as the phone is free, if its caller still waits. */
export async function ringWhenFree(notice: IncomingCall, { since = Date.now(), told, uuid }: Refused) {
  const record = recordOf(notice);
  const { profile, selectedCommunityId } = getState().user;
  const isOver = () => {
    const { user } = getState();
    // A push may have started the app, which has neither yet.
    const isLeft =
      (profile && !sameId(user.profile?.id, profile.id)) ||
      (selectedCommunityId && !sameId(user.selectedCommunityId, selectedCommunityId));
    return leaving || isLeft || announced.has(record.id);
  };
  await told;
  do {
    await callDesk.whenFree();
    if (isOver()) return;
    const status = await getCallStatus(record);
    if (isOver()) return;
    if (!waits(status) || Date.now() - since >= RING_TIMEOUT) {
      if (uuid && wasMissed(status) && !isLookedAt(getState())) void showMissedCall(notice);
      return;
    }
  } while (callDesk.isBusy());
  if (uuid && !isLookedAt(getState())) announceNext(notice, uuid);
  else showIncoming(notice, since, uuid);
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

/** Calls that rang here until nobody waited any more: this phone counts them itself. */
const rangOut = new Set<Id>();

function ringOut(id: Id) {
  rangOut.add(id);
  hideIncoming({ request_id: id });
}

/** The phone's call screen rang, and nobody looks at the app, which would tell of it. */
const isUnseen = (call: RingingCall | undefined) => Boolean(call?.uuid) && !isLookedAt(getState());

/** A push may have started the app without a profile. */
const isStaff = async () => isUserAnAdmin((getState().user.profile ?? (await appStorage.getUser()))?.role);

/** Nobody answered here. */
export async function callTimeout(notice: IncomingCall, onPhone = false) {
  const record = recordOf(notice);
  const leavesNotice = onPhone || isUnseen(ringing(record.id));
  ringOut(record.id);
  // Somebody else may have, without this phone hearing of it: the report would end their call.
  if (wasTaken(await getCallStatus(record))) return;
  if (leavesNotice) void showMissedCall(notice);
  if (onPhone && (await isStaff())) {
    await wait(COLLEAGUES_LONGER);
    if (wasTaken(await getCallStatus(record))) return;
  }
  await updateStatus(record, 'timeout');
  sendMissedCallEvt(notice.payload);
}

/** The call has ended, and nobody has taken it. */
export function endMissed(call: RingingCall, onPhone = false) {
  ringOut(call.id);
  if (onPhone || isUnseen(call)) void showMissedCall(call.notice);
  sendMissedCallEvt(call.notice.payload);
}

export function checkIfCallCancelled({ chat_message_id, video_call_status }: BusMap['VIDEOCALL_STATUS_CHANGE']) {
  const call = ringing();
  if (call && wasMissed(video_call_status) && sameId(call.id, chat_message_id)) endMissed(call);
}

/** Of a call that came during another one, or unheard, the server knows whether nobody has answered it. */
export function countIfMissed({
  chat_message_id,
  chat_room_id,
  chat_contact_id,
  video_call_status,
}: BusMap['VIDEOCALL_STATUS_CHANGE']) {
  const id = String(chat_message_id);
  if (isFromApp(chat_contact_id) || waits(video_call_status) || wasTaken(video_call_status)) return;
  if (!chat_room_id || ringing(id) || rangOut.has(id)) return;
  messageService.send({ type: 'CHECK_FOR_MISSED_CALL' });
  void readCounters(chat_room_id);
}

/** Opens the call unless it was answered or has ended meanwhile. Resolves with false when nobody could be asked. */
export async function onAccept(notice: IncomingCall) {
  const { caller_img_url, switch_id = '', box_build_version } = notice.payload;
  const record = recordOf(notice);
  const { id } = record;
  const rang = ringing(id);
  callDesk.stop(id, 'tone');
  callDesk.change(id, { answering: true, failed: false });
  const [status] = await Promise.all([getCallStatus(record), dropIn.end()]);
  if (decided.has(id) || (callDesk.isBusy() && !ringing(id))) return true;

  const taken = rang && !ringing(id);
  if (status === undefined && !taken) {
    // A call answered on the phone's own screen has its dialog from now on: there one can try again.
    callDesk.change(id, { answering: false, failed: true, shown: true });
    return rang !== undefined;
  }
  if (!taken) void sendAcceptDeclineMessage(true, record);
  if (taken || !waits(status)) {
    hideIncoming({ request_id: id });
    tell('Call Status', 'Call has been accepted or ended.');
    return true;
  }
  decided.add(id);
  if (rang) void endOnPhone(ringing(id)?.uuid ?? id);
  const { api_key, session_id, token } = notice;
  openCall({
    ...record,
    incoming: true,
    residentId: notice.payload.resident_id?.split(',')[0],
    session: { api_key, session_id, token },
    name: callerSelector(getState(), notice),
    picture: caller_img_url,
    switchId: switch_id,
    box_build_version,
  });
  return true;
}

/** It rings on for others. */
export function leaveRinging(id: Id) {
  decided.add(id);
  hideIncoming({ request_id: id });
}

export function declineCall(notice: IncomingCall) {
  const record = recordOf(notice);
  leaveRinging(record.id);
  void updateStatus(record, 'rejected');
  void sendAcceptDeclineMessage(false, record);
}
