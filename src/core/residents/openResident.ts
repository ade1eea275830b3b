import { isRelative } from '@/core/access/roles';
import { chatApi, type MissedCall } from '@/core/api/chatApi';
import { selectedCommunity } from '@/core/api/request';
import { residentApi } from '@/core/api/residentApi';
import { USAGE_MODE } from '@/core/config/options';
import { tellFailure } from '@/core/dialogs/tell';
import { settled } from '@/core/http/serverResponse';
import { type Id, sameId } from '@/core/records/common';
import type { UsageMode } from '@/core/records/residents';
import type { controlCenter } from '@/core/records/rooms';
import { openIdSelector, openRecordSelector } from '@/core/residents/openRecord';
import { navigationRef } from '@/core/routes/navigateTo';
import { routeNames } from '@/core/routes/routeNames';
import { dispatch, getState } from '@/core/store/access';
import { residentActions } from '@/core/store/resident';
import { socketActions } from '@/core/store/socket';
import { ccFwPermSelector, type UserState } from '@/core/store/user';
import { videoCallActions } from '@/core/store/videoCall';

/** Before a call connects by itself. */
const RING_SECONDS = 15;

const open = () => getState().navigation.resident;
const boxes = (): readonly controlCenter[] => open()?.controlCenters ?? [];
const stateOf = (switchId: Id) => getState().room.switchStateDocs[switchId];
const allowedFor = (feature: string, version: string | undefined) =>
  ccFwPermSelector(getState().user, feature, version);

function isMicOff(switchId: Id, ignoreSetting = false) {
  const doc = stateOf(switchId);
  if (!doc || doc.in_built_mic !== 0) return false;
  return (
    (ignoreSetting || doc.use_console_mic_for_calls === 1) && allowedFor('console_mic_offline', doc.release_version)
  );
}

async function getChatRoomSettings(chatRoomId: Id) {
  const asked = openIdSelector(getState());
  const answer = await chatApi.getChatRoomSettings(chatRoomId);
  // How one resident is called must not hold for the next.
  if (openIdSelector(getState()) !== asked) return;
  const settings = answer.ok ? answer.data : {};
  const { auto_connect_ring_time: ringTime, facility_sub_room_id: subRoom } = settings;
  dispatch(videoCallActions.setConnectImmediately(ringTime != null && ringTime < 1));
  dispatch(videoCallActions.setTurnOnWebcam(settings.turn_on_tv_camera ?? false));
  if (answer.ok) dispatch(videoCallActions.setSelectedSubroomId(subRoom == null || subRoom === '' ? null : subRoom));
}

interface CallSettings {
  chatRoomId: Id;
  connectImmediately: boolean;
  turnOnWebcam: boolean;
  /** "all_rooms" for all of them. */
  facility_sub_room_id?: Id;
}

async function updateChatRoomSettings({
  chatRoomId,
  connectImmediately,
  turnOnWebcam,
  facility_sub_room_id,
}: CallSettings) {
  await chatApi.updateChatRoomSettings({
    chatRoomId,
    autoConnectRingTime: connectImmediately ? 0 : RING_SECONDS,
    turnOnTvCamera: turnOnWebcam,
    facility_sub_room_id: facility_sub_room_id === 'all_rooms' ? -1 : facility_sub_room_id || undefined,
  });
}

async function getMissdeCallsInfo(residentId: Id): Promise<MissedCall[]> {
  const answer = await chatApi.getMissedCalls(residentId);
  if (answer.ok) return answer.data.missed_calls ?? [];
  console.error('error loading missed calls');
  return [];
}

/** The counters of this app and of the user's other ones change with the message. */
async function readMissedCalls(residentId: Id) {
  const community = selectedCommunity();
  const chat_room_id = open()?.chatroom_id;
  const answer = await settled(await chatApi.readAllMissedCalls({ resident_id: residentId }), async () => {
    const now = await chatApi.getMissedCalls(residentId);
    return now.ok && !now.data.missed_calls.length;
  });
  if (!answer.ok) {
    console.error('error reading missed calls');
    return;
  }
  dispatch(
    socketActions.broadcastMessage({
      type: 'READ_MISSED_CALL',
      payload: { resident_id: residentId, chat_room_id },
      community,
      ...(isRelative(getState().user.profile?.role) ? { recipient: 'user' } : {}),
    }),
  );
}

async function updateUsageMode({ resident_id, usage_mode }: { resident_id: Id; usage_mode: UsageMode }) {
  const answer = await residentApi.saveUsageMode({ resident_id, usage_mode });
  if (answer.ok) dispatch(residentActions.patchResident({ id: resident_id, data: { usage_mode } }));
  else
    tellFailure(answer, answer.data.error || 'Please try again later.', 'Error Saving Changes!', {
      type: undefined,
      submitTxt: undefined,
      cancelTxt: 'Cancel',
    });
  return answer.ok;
}

function backNavigation(reset = false) {
  if (!reset && navigationRef.canGoBack()) navigationRef.goBack();
  else navigationRef.reset({ index: 0, routes: [{ name: routeNames.APP_NAVIGATOR }] });
}

/** What concerns the resident whose screens are open. */
export const openResident = {
  isZorvekSwitch: (switchId: Id) => boxes().some(({ id, model }) => sameId(id, switchId) && model === 'Zorvek'),
  hasZorvekSwitch: () => boxes().some(({ model }) => model === 'Zorvek'),
  hasV5Switch: () => boxes().some(({ model }) => model === 'Quon'),
  hasMultiRoomZorvekSwitch: () =>
    boxes().every(({ id, model }) => model !== 'Zorvek' || allowedFor('call_all_rooms', stateOf(id)?.release_version)),
  hasVelmoraRemote() {
    const mode = openRecordSelector(getState())?.usage_mode;
    return mode !== USAGE_MODE.PASSIVE && mode !== USAGE_MODE.SIX_BUTTON_PASSIVE_MODE;
  },
  checkPowerState: (user: UserState, version?: string) => ccFwPermSelector(user, 'check_power_state', version),
  checkConsoleMicState: (user: UserState, version?: string) => ccFwPermSelector(user, 'console_mic_offline', version),
  isMicOff,
  hasSwitchMicOff: (ignoreSetting = false) => boxes().some(({ id }) => isMicOff(id, ignoreSetting)),

  getChatRoomSettings,
  updateChatRoomSettings,
  getMissdeCallsInfo,
  readMissedCalls,
  updateUsageMode,
  backNavigation,
};
