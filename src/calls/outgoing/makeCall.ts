import { keepsCalls } from '@/core/access/callRights';
import { isUserAnAdmin } from '@/core/access/roles';
import { chatApi } from '@/core/api/chatApi';
import { selectedCommunity } from '@/core/api/request';
import { residentApi } from '@/core/api/residentApi';
import { roomApi } from '@/core/api/roomApi';
import { messageService } from '@/core/bus/messageService';
import { tellError } from '@/core/dialogs/tell';
import type { ServerResponse } from '@/core/http/serverResponse';
import { log } from '@/core/logging/log';
import type { AssistRequest } from '@/core/records/assist';
import { type Id, sameId } from '@/core/records/common';
import type { LinkedResident } from '@/core/records/residents';
import { isOpen, openRecordSelector } from '@/core/residents/openRecord';
import { openResident } from '@/core/residents/openResident';
import { readRights, tellNoRight } from '@/core/residents/readRights';
import { dispatch, getState } from '@/core/store/access';
import { chatRoomSelector } from '@/core/store/chatRoom';
import { navigationActions } from '@/core/store/navigation';
import { residentSelector } from '@/core/store/resident';
import { socketActions } from '@/core/store/socket';
import { videoCallActions } from '@/core/store/videoCall';
import { atMost } from '@/core/time/atMost';

import { callDesk, type CallWish } from '../shared/callDesk';
import { chooseRoom, type Show } from './chooseRoom';
import { allRooms, boxOf, type RoomEntry } from './rooms.logic';
import { openPrepared, prepareCall } from './startVideoCall';

const requestOf = (ctx: CallWish['ctx']) => {
  const { assist, navigation } = getState();
  const request =
    ctx === 'assist' ? assist.selectedReq : ctx === 'res-assist' ? navigation.resident?.selectedAssistReq : undefined;
  return request as AssistRequest | null | undefined;
};

/** Staff who open the app on the board of requests may call before the residents are loaded. */
async function findCallee({ id }: CallWish, residentId: Id): Promise<LinkedResident | undefined> {
  const state = getState();
  const known =
    residentSelector(state.resident, residentId) ?? (isOpen(residentId) ? openRecordSelector(state) : undefined);
  if (known) return known;
  const answer = await residentApi.getInfo(residentId);
  if (answer.ok) return answer.data;
  if (callDesk.has(id)) tellError('The TV can’t be found right now. Please try again later.');
  return undefined;
}

/** The resident and the community can withdraw it from all families. Without an answer holds what is known. */
async function keepsAutoConnect(residentId: Id) {
  const chatRoomId = chatRoomSelector(getState(), residentId)?.id;
  const answer = chatRoomId ? await atMost(chatApi.canAutoConnect(chatRoomId)) : undefined;
  if (!answer?.ok) return true;
  const canAutoConnect = answer.data.can_auto_connect_in === true;
  if (isOpen(residentId)) dispatch(navigationActions.setResident({ canAutoConnect }));
  return canAutoConnect;
}

/** The callee as the server knows them now; nothing, after telling the user, without the right to call them. */
async function calleeNow({ id, callType }: CallWish, callee: LinkedResident) {
  const { role } = getState().user.profile ?? {};
  const [now, connects] = await Promise.all([
    readRights(callee),
    callType === 'normal' || isUserAnAdmin(role) || keepsAutoConnect(callee.id),
  ]);
  if (!callDesk.has(id)) return undefined;
  if (now && connects && keepsCalls(role, callType, now)) return now;
  const calls = callType === 'normal' ? 'video calls' : 'AutoConnect video calls';
  tellNoRight('Video Call', `make ${calls} to ${callee.name}`);
  return undefined;
}

/** The chat contacts of caller and callee; the resident's home may know them already. */
async function contactsOf(residentId: Id) {
  const { user, navigation } = getState();
  const open = isOpen(residentId) ? navigation.resident : undefined;
  const ask = async (request: Promise<ServerResponse<{ id: Id }>>) => {
    const answer = await request;
    return answer.ok ? answer.data.id : undefined;
  };
  const staff = isUserAnAdmin(user.profile?.role);
  const [callerId, cntctId] = await Promise.all([
    user.chatProfile?.id ?? open?.callerId ?? ask(chatApi.getProfile()),
    open?.cntctId ?? ask(staff ? chatApi.getResidentContact(residentId) : chatApi.getRelativeContact(residentId)),
  ]);
  return { callerId, cntctId };
}

/** Whether the TV's camera goes on with a call is a setting of the room. */
async function turnsOnCamera(resident_id: Id, { facility_sub_room }: RoomEntry) {
  const answer = await roomApi.getHubSettings({ resident_id, facility_sub_room_id: facility_sub_room.id });
  if (!answer.ok) log.error('VideoCallMaker::getHubSettings Failure');
  const setting = answer.ok
    ? answer.data.find(({ setting_name }) => setting_name === 'video_call_turn_on_camera')
    : undefined;
  return String(setting?.value) === 'true';
}

function readCallbackRequest(resident_id: Id) {
  const chatRoom = chatRoomSelector(getState(), resident_id);
  if (!chatRoom?.missed_callback_requests) return;
  dispatch(
    socketActions.broadcastMessage({
      type: 'READ_CALLBACK_REQUEST',
      payload: { resident_id, chat_room_id: chatRoom.id },
      community: selectedCommunity(),
    }),
  );
}

/** The next call of this chat begins with the same choices. */
function saveSettings(residentId: Id, callType: CallWish['callType'], { facility_sub_room: { id } }: RoomEntry) {
  const { connectImmediately, turnOnWebcam } = getState().videoCall;
  const facility_sub_room_id = callType === 'normal' ? id : undefined;
  // On the board of requests, the residents' own chats may not be known yet.
  const chatRoomId = chatRoomSelector(getState(), residentId)?.id;
  if (chatRoomId)
    void openResident.updateChatRoomSettings({ chatRoomId, connectImmediately, turnOnWebcam, facility_sub_room_id });
  if (facility_sub_room_id) dispatch(videoCallActions.setSelectedSubroomId(facility_sub_room_id));
}

async function call({ id, callType, ctx }: CallWish, callee: LinkedResident, entry: RoomEntry) {
  const emergency = callType === 'autoConnect';
  const [boxes, contacts, cameraOn] = await Promise.all([
    residentApi.getSwitches(callee.id),
    contactsOf(callee.id),
    emergency ? getState().videoCall.turnOnWebcam : turnsOnCamera(callee.id, entry),
  ]);
  if (!callDesk.has(id)) return;
  if (!boxes.ok) {
    log.error('VideoCallMaker::loadControlCenters Failure');
    return;
  }
  const switchId = boxOf(entry);
  const box = boxes.data.switches.find(({ id: known }) => sameId(known, switchId));
  if (!box && entry !== allRooms) {
    // Who lives at the old place now would be called. Nobody tells families of a move.
    messageService.send({ type: 'PLACE_REFUSED' });
    tellError(`${callee.name}’s TV has changed. Please call again.`);
    return;
  }
  readCallbackRequest(callee.id);
  saveSettings(callee.id, callType, entry);

  const box_build_version = box?.build_version ?? '';
  const request = requestOf(ctx);
  const started = await prepareCall({
    callerId: contacts.callerId,
    cntctId: ctx === 'assist' ? callee.id : contacts.cntctId,
    callee_name: callee.name,
    callee_img: callee.profile_picture?.url ?? undefined,
    chatRoomId: (request ? request.chat_room?.id : chatRoomSelector(getState(), callee.id)?.id) ?? '',
    isEmergency: emergency,
    box_build_version,
    room_name: request ? callee.name : entry === allRooms ? '' : entry.facility_sub_room.name,
    broadcast_type: '',
    assist_call: Boolean(request),
    assist_name: request ? `${request.assist_tile_name}: ${request.chat_room?.name ?? ''}` : undefined,
    turn_on_webcam: cameraOn,
    connect_immediately: emergency ? getState().videoCall.connectImmediately : undefined,
    ccId: entry === allRooms ? '' : switchId,
    isWanted: () => callDesk.has(id),
  });
  if (!started) return;
  openPrepared(started, {
    residentId: callee.id,
    name: callee.name,
    picture: callee.profile_picture?.url,
    usage_mode: callee.usage_mode,
    switchId,
    box_build_version,
  });
}

/** From the wish to call somebody to the calling screen. */
export async function makeCall(wish: CallWish, show: Show) {
  const known = await findCallee(wish, requestOf(wish.ctx)?.resident_id ?? wish.residentId);
  const callee = known && (await calleeNow(wish, known));
  if (!callee) return;
  const entry = await chooseRoom(wish, callee, show);
  if (!entry || !callDesk.has(wish.id)) return;
  callDesk.take({ phase: 'starting', call: wish });
  await call(wish, callee, entry);
}
