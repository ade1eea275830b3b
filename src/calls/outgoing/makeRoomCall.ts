import { isUserAnAdmin } from '@/core/access/roles';
import { chatApi } from '@/core/api/chatApi';
import { roomApi } from '@/core/api/roomApi';
import { knowBoxes } from '@/core/community/loadCommunity';
import { type Id, sameId } from '@/core/records/common';
import type { Room } from '@/core/records/rooms';
import { getState } from '@/core/store/access';
import { apmtDetailSelector, apmtSelector, apmtWarningSelector } from '@/core/store/room';

import { callDesk, type RoomCallWish } from '../shared/callDesk';
import { mayUseDevices, sayOffline, type Show, warnOfNoCamera } from './chooseRoom';
import { openPrepared, prepareCall } from './startVideoCall';

const notices = {
  Resident: 'NOTE: The residents in this room have disconnected their cameras.',
  Community: 'NOTE: The camera is not connected to the control center of this room.',
};

/** Whether somebody there can be called, after everything that speaks against it was said. */
async function isReachable({ id, type, display_name }: Room, show: Show) {
  const known = await knowBoxes(id);
  const { room } = getState();
  const summary = apmtWarningSelector(room, id, []);
  const hasBox = apmtSelector(room, id)?.facility_sub_room_switches.length;
  if (known && (!hasBox || !summary.is_online)) {
    await sayOffline(show, display_name, id);
    return false;
  }
  const seen = !known || !summary.all_camera_disconnected;
  const agreed =
    seen ||
    (await warnOfNoCamera(show, notices[type], 'They will be able to see you but you wont be able to see them.'));
  return Boolean(agreed && (await mayUseDevices(show)));
}

interface Callee {
  residentId?: Id;
  contactId?: Id;
  chatRoomId?: Id;
}

/** Who answers for the room: the first of its residents, else the room itself. Only staff call rooms. */
async function calleeOf(roomId: Id): Promise<Callee> {
  if (!isUserAnAdmin(getState().user.profile?.role)) return {};
  const living = await roomApi.getResidents(roomId);
  if (!living.ok) return {};
  const [first] = living.data.residents;
  if (first) {
    const contact = await chatApi.getResidentContact(first.id);
    if (!contact.ok) return {};
    const chatRoom = await chatApi.getResidentRoom([contact.data.id]);
    return { residentId: first.id, contactId: contact.data.id, chatRoomId: chatRoom.ok ? chatRoom.data.id : undefined };
  }
  const answer = await chatApi.getRoomContact([roomId]);
  const info = answer.ok ? answer.data[roomId] : undefined;
  return { contactId: info?.contacts?.find(({ type }) => type === 'Room')?.id, chatRoomId: info?.chat_room?.id };
}

async function callerId() {
  const known = getState().user.chatProfile?.id;
  if (known) return known;
  const profile = await chatApi.getProfile();
  return profile.ok ? profile.data.id : undefined;
}

/** From the wish to call an apartment or community space to the calling screen. */
export async function makeRoomCall(wish: RoomCallWish, show: Show) {
  const room = apmtDetailSelector(getState().room, wish.roomId);
  if (!room || !(await isReachable(room, show)) || !callDesk.has(wish.id)) return;
  callDesk.take({ phase: 'starting', call: wish });
  const [caller, callee, boxes] = await Promise.all([callerId(), calleeOf(room.id), roomApi.getSwitches(room.id)]);
  if (!callDesk.has(wish.id)) return;
  const switchId = apmtSelector(getState().room, room.id)?.switch_ids[0] ?? '';
  const found = boxes.ok ? boxes.data.switches : [];
  const box_build_version = (found.find(({ id }) => sameId(id, switchId)) ?? found[0])?.build_version ?? '';
  const picture = room.profile_picture?.url;
  const started = await prepareCall({
    callerId: caller,
    cntctId: callee.contactId,
    callee_name: room.display_name,
    callee_img: picture ?? undefined,
    ccId: switchId,
    chatRoomId: callee.chatRoomId ?? '',
    isEmergency: false,
    box_build_version,
    room_name: '',
    broadcast_type: '',
    assist_call: false,
    assist_name: '',
    isWanted: () => callDesk.has(wish.id),
  });
  if (!started) return;
  openPrepared(started, {
    residentId: callee.residentId,
    name: (room.type === 'Resident' ? room.number : room.display_name) ?? '',
    picture,
    switchId,
    box_build_version,
  });
}
