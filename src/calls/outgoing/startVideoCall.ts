import { isUserAnAdmin } from '@/core/access/roles';
import { appServerApi } from '@/core/api/appServerApi';
import { chatApi } from '@/core/api/chatApi';
import { dashboardApi } from '@/core/api/dashboardApi';
import { selectedCommunity } from '@/core/api/request';
import { runtime } from '@/core/config/runtime';
import { tellError } from '@/core/dialogs/tell';
import type { Success } from '@/core/http/serverResponse';
import { log } from '@/core/logging/log';
import type { VideoSession, videoSessionRequest } from '@/core/records/calls';
import type { CommaList, Id } from '@/core/records/common';
import type { authUser } from '@/core/records/user';
import { appStorage } from '@/core/storage/appStorage';
import { getState } from '@/core/store/access';

import type { NewCall } from '../shared/callDesk';
import { updateStatus } from '../shared/callReports';
import { openCall } from '../shared/onCall';

interface CallRequest {
  /** The caller's and the callee's chat contacts; for a broadcast, the callee is a group. */
  callerId?: Id;
  cntctId?: Id;
  callee_name?: string;
  callee_img?: string;
  /** The TV box to ring; empty: all of them. */
  ccId: Id;
  chatRoomId: Id;
  isEmergency: boolean;
  box_build_version: string;
  /** Of a broadcast: its title. */
  room_name: string;
  broadcast_type: '' | 'group_id';
  notify_type?: CommaList;
  assist_call?: boolean;
  assist_name?: string;
  turn_on_webcam?: boolean;
  connect_immediately?: boolean;
  /** Whether the user still waits for it. */
  isWanted?: () => boolean;
}

interface StartedCall {
  session: Success<VideoSession>;
  chatMessageId: Id;
  request: videoSessionRequest;
}

const nameOf = (user: authUser | null | undefined) =>
  user?.first_name ? `${user.first_name} ${user.last_name ?? ''}` : (user?.email ?? '');

/** The address of the caller's picture: absent without one, empty when nobody knows. */
async function callerPicture() {
  const details = await dashboardApi.userDetails();
  return details.ok ? (details.data.profile_picture?.url ?? undefined) : '';
}

/**
 * Records a call or broadcast and opens its session; nothing, after telling the user, when that fails. Who has given it up
 * meanwhile hears nothing of it, and what the server has of it is cancelled.
 */
export async function prepareCall(call: CallRequest): Promise<StartedCall | undefined> {
  const { callerId, cntctId, chatRoomId, ccId, isEmergency, room_name, notify_type, isWanted = () => true } = call;
  const fail = (reason: string) => {
    if (isWanted()) tellError(reason);
    return undefined;
  };
  const facility_id = selectedCommunity();
  log.debug('startVideoCall', cntctId, chatRoomId, call.assist_name, notify_type);
  if (!callerId || !cntctId) return fail('Error retieving the contact info. Please try again.');
  const isBroadcast = call.broadcast_type !== '';
  const user = await appStorage.getUser();

  if (!isBroadcast) {
    const recent = await chatApi.sendRecentReq([chatRoomId], isUserAnAdmin(user?.role), false);
    if (recent.ok && !recent.data.success) return fail(recent.data.message ?? '');
    if (!isWanted()) return undefined;
  }

  const sent = await chatApi.initVidCall(chatRoomId, isEmergency, isBroadcast, notify_type, ccId);
  const chatMessageId = sent.ok ? sent.data.chat_message_id : undefined;
  if (!chatMessageId) {
    const { error } = sent.data as { error?: string };
    return fail(
      error ? `Error retrieving the contact info : ${error}` : 'Error retrieving the contact info. Please try again.',
    );
  }

  const request: videoSessionRequest = {
    caller: { id: callerId, type: 'contact_id' },
    recipients: [{ id: cntctId, type: call.broadcast_type || 'contact_id' }],
    payload: {
      caller_name: call.assist_call ? (call.assist_name ?? '') : nameOf(user),
      caller_img_url: await callerPicture(),
      contact_id: callerId,
      msg_id: chatMessageId,
      facility_id,
      emergency: isEmergency,
      version: runtime.version,
      channel_id: getState().socket.pubsubChannel,
      chat_room_id: chatRoomId,
      switch_id: ccId,
      box_build_version: call.box_build_version,
      emergency_switch_id: isEmergency ? ccId : undefined,
      room_name,
      topic: isBroadcast ? room_name : '',
      notify_type: notify_type ?? '',
      broadcast_message: isBroadcast,
      assist_call: call.assist_call,
      turn_on_webcam: call.turn_on_webcam,
      connect_immediately: call.connect_immediately,
    },
  };
  log.debug('videoSessionRequest', request);

  const session = await appServerApi.getVideoSession(request, isBroadcast);
  if (!isWanted()) {
    void updateStatus({ id: chatMessageId, community: facility_id, chatRoomId }, 'cancelled');
    return undefined;
  }
  if (session.ok) return { session, chatMessageId, request };
  log.debug('loadVideoSession Failure', session);
  return fail('Error initiating the video call. Please try again later.');
}

/** Opens the calling screen. */
export function openPrepared(
  { session, chatMessageId: id, request }: StartedCall,
  callee: Omit<NewCall, 'id' | 'community' | 'chatRoomId' | 'incoming' | 'session' | 'request'>,
) {
  const { facility_id: community, chat_room_id: chatRoomId } = request.payload;
  const { api_key, session_id, token } = session.data;
  openCall({ ...callee, id, community, chatRoomId, incoming: false, session: { api_key, session_id, token }, request });
}

type Callback = (session?: StartedCall['session'], chatMessageId?: Id, request?: videoSessionRequest) => void;

/**
 * As `prepareCall`, for callers who want a callback: it gets no arguments when there is no call. Nothing in the app calls it;
 * it stays for code elsewhere that knows the start of a call by this name.
 */
export async function startVideoCall({ cb, ...call }: CallRequest & { cb?: Callback }) {
  const started = await prepareCall(call);
  if (started) cb?.(started.session, started.chatMessageId, started.request);
  else cb?.();
}
