import type { ReactNode } from 'react';

import { isUserAnAdmin } from '@/core/access/roles';
import { chatApi } from '@/core/api/chatApi';
import { residentApi } from '@/core/api/residentApi';
import { roomApi } from '@/core/api/roomApi';
import { prepareCall } from '@/core/calls/startVideoCall';
import { knowBoxes } from '@/core/community/loadCommunity';
import type { ServerResponse } from '@/core/http/serverResponse';
import { log } from '@/core/logging/log';
import type { AssistRequest } from '@/core/records/assist';
import { type Id, sameId } from '@/core/records/common';
import type { LinkedResident } from '@/core/records/residents';
import { openResident } from '@/core/residents/openResident';
import { dispatch, getState } from '@/core/store/access';
import { chatRoomSelector } from '@/core/store/chatRoom';
import { residentSelector } from '@/core/store/resident';
import { apmtSelector, apmtWarningSelector, switchStateSelector } from '@/core/store/room';
import { socketActions } from '@/core/store/socket';
import { videoCallActions } from '@/core/store/videoCall';
import { NoticeDialog } from '@/ui/popups/NoticeDialog';
import { HowToTurnOnMicDialog, type MicHelp } from '@/ui/tv/HowToTurnOnMicDialog';
import { MirunResOfflineDialog } from '@/ui/tv/MirunResOfflineDialog';

import { callDesk, type CallWish } from '../shared/callDesk';
import { openCall } from '../shared/onCall';
import { VideoCallPermissionWrapper } from '../shared/VideoCallPermissionWrapper';
import { CallWithAutoConnectDialog } from './CallWithAutoConnectDialog';
import { allRooms, boxOf, type RoomEntry, savedRoom } from './rooms.logic';
import { SelectRoomDialog } from './SelectRoomDialog';

/** Asks one thing; nothing means no. */
export type Show = <Answer>(draw: (answer: (given?: Answer) => void) => ReactNode) => Promise<Answer | undefined>;

const requestOf = (ctx: CallWish['ctx']) => {
  const { assist, navigation } = getState();
  const request = ctx === 'assist' ? assist.selectedReq : ctx === 'res-assist' ? navigation.resident?.selectedAssistReq : undefined;
  return request as AssistRequest | null | undefined;
};

function findCallee(residentId: Id) {
  const { navigation, resident } = getState();
  const open = navigation.resident?.residentObj;
  return residentSelector(resident, residentId) ?? (sameId(open?.id, residentId) ? (open ?? undefined) : undefined);
}

const hasNoCamera = (box: Id) => !switchStateSelector(getState().room, box)?.video_camera_connected;

/** Nobody can be seen there. */
const warnOfCamera = (show: Show, name: string) =>
  show<boolean>((answer) => (
    <NoticeDialog
      isVisible
      heading={`${name}'s camera is disconnected`}
      paragraphs={[`${name} will be able to see you, but you won't be able to see ${name}.`]}
      buttons={[
        { title: 'Call Anyway', onPress: () => answer(true) },
        { title: 'Cancel', kind: 'quiet', onPress: () => answer() },
      ]}
      onClose={() => answer()}
    />
  ));

/** Nobody can be heard there. */
function warnOfMic(show: Show, callType: CallWish['callType']) {
  const texts = getState().usageMode.usageModeInfo[1];
  const help = texts?.[callType === 'normal' ? 'video_mic_on_modal_info' : 'autoconnect_mic_on_modal_info'] as MicHelp | undefined;
  return show<boolean>((answer) => (
    <HowToTurnOnMicDialog
      isVisible
      usageModeInfo={help}
      onPress={() => answer()}
      button_1_text="Don't Call"
      button_2_text="Call Anyway"
      button_2_press={() => answer(true)}
    />
  ));
}

const mayUseDevices = (show: Show) =>
  show<boolean>((answer) => <VideoCallPermissionWrapper startCallHandler={() => answer(true)} cancelCallHandler={() => answer()} />);

/** Which TV to call, after everything that speaks against it was said; nothing when the user gave up. */
async function chooseRoom({ callType }: CallWish, callee: LinkedResident, show: Show): Promise<RoomEntry | undefined> {
  const { name, room_id = '' } = callee;
  await knowBoxes(room_id);
  const { room, videoCall, navigation } = getState();
  const rooms = apmtSelector(room, room_id)?.facility_sub_room_switches ?? [];
  const summary = apmtWarningSelector(room, room_id, []);
  let [entry] = rooms;
  if (!summary.is_online || !entry) {
    await show((answer) => <MirunResOfflineDialog isVisible resident_name={name} roomId={room_id} onClose={() => answer()} />);
    return undefined;
  }

  if (rooms.length > 1) {
    const saved = callType === 'normal' && videoCall.selectedSubroomId != null ? savedRoom(rooms, videoCall.selectedSubroomId) : undefined;
    entry = await show<RoomEntry>((answer) => (
      <SelectRoomDialog room_id={room_id} rooms={rooms} callType={callType} preselectedSubRoom={saved} onStartCall={answer} onClose={() => answer()} />
    ));
    if (!entry) return undefined;
  }
  const one = rooms.length > 1 && entry !== allRooms;
  const box = boxOf(entry);
  const unseen = one ? hasNoCamera(box) : summary.all_camera_disconnected;
  if (one && unseen) {
    if (!(await warnOfCamera(show, name))) return undefined;
  } else {
    if (!(await mayUseDevices(show))) return undefined;
    const unheard = one
      ? openResident.isZorvekSwitch(box) && openResident.isMicOff(box)
      : navigation.resident?.isZorvek && openResident.hasSwitchMicOff();
    if (unheard ? !(await warnOfMic(show, callType)) : unseen && !(await warnOfCamera(show, name))) return undefined;
  }
  if (callType === 'normal') return entry;
  const { facility_sub_room } = entry;
  const agreed = await show<boolean>((answer) => (
    <CallWithAutoConnectDialog
      roomName={facility_sub_room.name}
      name={name}
      cameraDisconnected={unseen}
      callHandler={() => answer(true)}
      closeHandler={() => answer()}
    />
  ));
  return agreed ? entry : undefined;
}

/** The chat contacts of caller and callee; the resident's home may know them already. */
async function contactsOf(residentId: Id) {
  const { user, navigation } = getState();
  const open = sameId(navigation.resident?.residentObj?.id, residentId) ? navigation.resident : undefined;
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
  const setting = answer.ok ? answer.data.find(({ setting_name }) => setting_name === 'video_call_turn_on_camera') : undefined;
  return String(setting?.value) === 'true';
}

function readCallbackRequest(resident_id: Id) {
  const chatRoom = chatRoomSelector(getState(), resident_id);
  if (!chatRoom?.missed_callback_requests) return;
  dispatch(socketActions.broadcastMessage({ type: 'READ_CALLBACK_REQUEST', payload: { resident_id, chat_room_id: chatRoom.id } }));
}

/** The next call of this chat begins with the same choices. */
function saveSettings(residentId: Id, callType: CallWish['callType'], { facility_sub_room: { id } }: RoomEntry) {
  const { connectImmediately, turnOnWebcam } = getState().videoCall;
  const facility_sub_room_id = callType === 'normal' ? id : undefined;
  const chatRoomId = chatRoomSelector(getState(), residentId)?.id ?? '';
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
  if (!boxes.ok) {
    log.error('VideoCallMaker::loadControlCenters Failure');
    return;
  }
  readCallbackRequest(callee.id);
  saveSettings(callee.id, callType, entry);

  const switchId = boxOf(entry);
  const box_build_version = boxes.data.switches.find((box) => sameId(box.id, switchId))?.build_version ?? '';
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
  });
  if (!started || !callDesk.has(id)) return;
  const { api_key, session_id, token } = started.session.data;
  openCall({
    id: started.chatMessageId, community: started.request.payload.facility_id, chatRoomId: started.request.payload.chat_room_id, incoming: false,
    session: { api_key, session_id, token }, name: callee.name, picture: callee.profile_picture?.url, usage_mode: callee.usage_mode, switchId,
    box_build_version, request: started.request,
  });
}

/** From the wish to call somebody to the calling screen. */
export async function makeCall(wish: CallWish, show: Show) {
  const callee = findCallee(requestOf(wish.ctx)?.resident_id ?? wish.residentId);
  const entry = callee && (await chooseRoom(wish, callee, show));
  if (!callee || !entry || !callDesk.has(wish.id)) return;
  callDesk.take({ phase: 'starting', call: wish });
  await call(wish, callee, entry);
}
