import type { ReactNode } from 'react';

import { knowBoxes } from '@/core/community/loadCommunity';
import { tellError } from '@/core/dialogs/tell';
import type { Id } from '@/core/records/common';
import type { LinkedResident } from '@/core/records/residents';
import { openResident } from '@/core/residents/openResident';
import { getState } from '@/core/store/access';
import { apmtSelector, apmtWarningSelector, switchStateSelector } from '@/core/store/room';
import { NoticeDialog } from '@/ui/popups/NoticeDialog';
import { HowToTurnOnMicDialog, type MicHelp } from '@/ui/tv/HowToTurnOnMicDialog';
import { MirunResOfflineDialog } from '@/ui/tv/MirunResOfflineDialog';

import { callDesk, type CallWish } from '../shared/callDesk';
import { VideoCallPermissionWrapper } from '../shared/VideoCallPermissionWrapper';
import { CallWithAutoConnectDialog } from './CallWithAutoConnectDialog';
import { allRooms, boxOf, type RoomEntry, savedRoom } from './rooms.logic';
import { SelectRoomDialog } from './SelectRoomDialog';

/** Asks one thing; nothing means no. */
export type Show = <Answer>(draw: (answer: (given?: Answer) => void) => ReactNode) => Promise<Answer | undefined>;

const hasNoCamera = (box: Id) => !switchStateSelector(getState().room, box)?.video_camera_connected;

/** Nobody can be seen there. */
export const warnOfNoCamera = (show: Show, heading: string, text: string) =>
  show<boolean>((answer) => (
    <NoticeDialog
      isVisible
      heading={heading}
      paragraphs={[text]}
      buttons={[
        { title: 'Call Anyway', onPress: () => answer(true) },
        { title: 'Cancel', kind: 'quiet', onPress: () => answer() },
      ]}
      onClose={() => answer()}
    />
  ));
const warnOfCamera = (show: Show, name: string) =>
  warnOfNoCamera(
    show,
    `${name}'s camera is disconnected`,
    `${name} will be able to see you, but you won't be able to see ${name}.`,
  );

export const sayOffline = (show: Show, name: string | undefined, roomId: Id) =>
  show((answer) => <MirunResOfflineDialog isVisible resident_name={name} roomId={roomId} onClose={() => answer()} />);

/** Nobody can be heard there. */
function warnOfMic(show: Show, callType: CallWish['callType']) {
  const texts = getState().usageMode.usageModeInfo[1];
  const help = texts?.[callType === 'normal' ? 'video_mic_on_modal_info' : 'autoconnect_mic_on_modal_info'] as
    | MicHelp
    | undefined;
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

export const mayUseDevices = (show: Show) =>
  show<boolean>((answer) => (
    <VideoCallPermissionWrapper startCallHandler={() => answer(true)} cancelCallHandler={() => answer()} />
  ));

/** Which TV to call, after everything that speaks against it was said; nothing when the user gave up. */
export async function chooseRoom(
  { id, callType }: CallWish,
  callee: LinkedResident,
  show: Show,
): Promise<RoomEntry | undefined> {
  const { name, room_id = '' } = callee;
  const known = await knowBoxes(room_id);
  if (!callDesk.has(id)) return undefined;
  const { room, videoCall, navigation } = getState();
  const rooms = apmtSelector(room, room_id)?.facility_sub_room_switches ?? [];
  const summary = apmtWarningSelector(room, room_id, []);
  let [entry] = rooms;
  if (!known && !entry) {
    tellError('The TV can’t be found right now. Please try again later.');
    return undefined;
  }
  if (!entry || (known && !summary.is_online)) {
    await sayOffline(show, name, room_id);
    return undefined;
  }

  if (rooms.length > 1) {
    const saved =
      callType === 'normal' && videoCall.selectedSubroomId != null
        ? savedRoom(rooms, videoCall.selectedSubroomId)
        : undefined;
    entry = await show<RoomEntry>((answer) => (
      <SelectRoomDialog
        room_id={room_id}
        rooms={rooms}
        callType={callType}
        preselectedSubRoom={saved}
        onStartCall={answer}
        onClose={() => answer()}
      />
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
