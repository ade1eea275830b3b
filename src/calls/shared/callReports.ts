import { isRelative } from '@/core/access/roles';
import { chatApi } from '@/core/api/chatApi';
import { selectedCommunity } from '@/core/api/request';
import { messageService } from '@/core/bus/messageService';
import { generateUuid } from '@/core/config/runtime';
import { log } from '@/core/logging/log';
import { Notification } from '@/core/push/notification';
import type { IncomingCall } from '@/core/records/calls';
import type { VideoCallStatus } from '@/core/records/chat';
import { type Id, sameId } from '@/core/records/common';
import { appStorage } from '@/core/storage/appStorage';
import { dispatch, getState } from '@/core/store/access';
import type { RootState } from '@/core/store/appStore';
import { chatRoomActions } from '@/core/store/chatRoom';
import { whenStore } from '@/core/store/followStore';
import { socketActions } from '@/core/store/socket';
import { selectedCommunitySelector } from '@/core/store/user';

import type { CallRecord } from './callDesk';
import { isEnd, sendEnd } from './unsentEnds';

/** Nobody waits for the server to take it; an end reaches it later at the latest. */
export async function updateStatus(call: CallRecord, status: VideoCallStatus) {
  log.debug('call status', call.id, status);
  const report = chatApi.updateCallStatus(call.id, status, call.community);
  const answer = await (isEnd(status) ? sendEnd(call, status, report) : report);
  if (!answer.ok) log.debug('call status not reported', call.id, status, answer.status);
  else if (isEnd(status)) messageService.send({ type: 'CALL_REPORTED' });
}

/** Nothing when it can't be read. */
export async function getCallStatus({
  id,
  chatRoomId = '',
  community,
}: CallRecord): Promise<VideoCallStatus | undefined> {
  const answer = await chatApi.getMessageInfo(id, chatRoomId, community);
  return answer.ok ? answer.data.messages[0]?.video_call_status : undefined;
}

const isHeard = ({ socket }: RootState) => socket.channels.length > 0 && socket.connectionState !== '';

/**
 * Tells the user's other devices that a call was answered or declined. Staff tell the whole community, unless `onlyOwn`.
 * What is answered on a locked phone waits until the app has started and joined its rooms.
 */
export async function sendAcceptDeclineMessage(accepted: boolean, { id, community }: CallRecord, onlyOwn = false) {
  if (!isHeard(getState())) await whenStore(isHeard);
  const own = onlyOwn || isRelative(getState().user.profile?.role);
  dispatch(
    socketActions.broadcastMessage({
      type: accepted ? 'ACCEPT_VIDEO_CALL' : 'REJECT_VIDEO_CALL',
      payload: { request_id: id },
      community: community ?? selectedCommunity(),
      ...(own && { recipient: 'user' }),
    }),
  );
}

/** Without the session's token: the notice stays on the phone. */
export async function showMissedCall({ payload }: IncomingCall) {
  const community =
    selectedCommunitySelector(getState()) ??
    // The call may have started the app, which has no profile then.
    (await appStorage.getUser())?.facilities?.find(({ id }) => sameId(id, payload.facility_id));
  Notification.localNotification({
    id: generateUuid(),
    title: `Missed Call from ${payload.caller_name ?? ''}`,
    message: `From ${community?.name ?? ''}`,
    userInfo: { payload, type: 'MISSED_CALL' },
    category: 'MISSED_CALL',
    playSound: false,
  });
}

/** Raises the counters of the residents who called; of the room when the call names nobody. */
export function sendMissedCallEvt({ resident_id = '', room_id = '' }: { resident_id?: string; room_id?: Id }) {
  const { residentChatRooms, roomChatRooms } = getState().chatRoom;
  const residents = resident_id
    .split(',')
    .map((id) => id.trim())
    .filter(Boolean);
  const unknown = (id: string) => log.debug('App : No chat room for id:', id);
  messageService.send({ type: 'CHECK_FOR_MISSED_CALL' });
  for (const residentId of residents) {
    if (residentChatRooms[residentId]) dispatch(chatRoomActions.updateMissedVideoCallCount({ residentId }));
    else unknown(residentId);
  }
  if (residents.length > 0) return;
  const roomId = String(room_id).trim();
  if (roomChatRooms[roomId]) dispatch(chatRoomActions.updateRoomMissedVideoCallCount({ roomId }));
  else unknown(roomId);
}
