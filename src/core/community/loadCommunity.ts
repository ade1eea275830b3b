import { isUserAnAdmin } from '@/core/access/roles';
import { clientApi } from '@/core/api/clientApi';
import { dashboardApi } from '@/core/api/dashboardApi';
import { roomApi } from '@/core/api/roomApi';
import { inBatches } from '@/core/forms/lists';
import { log } from '@/core/logging/log';
import type { residentChatRoom } from '@/core/records/chat';
import { type Id, sameId } from '@/core/records/common';
import { toLinkedResident } from '@/core/records/linkedResident';
import type { LinkedResident, Resident } from '@/core/records/residents';
import type { apmtSwitches, switchStateDoc } from '@/core/records/rooms';
import { getModifiedState } from '@/core/records/tvBox';
import { dispatch, getState } from '@/core/store/access';
import { chatRoomActions } from '@/core/store/chatRoom';
import { residentActions } from '@/core/store/resident';
import { roomActions } from '@/core/store/room';
import { type LoadStatus, statusActions } from '@/core/store/status';

import { rememberAsker } from './asker';

type Housed = Pick<Resident, 'id' | 'room_id'>;
type ByRoomAndBox<Value> = Record<Id, Record<Id, Value>>;

const MOST_CHAT_ROOMS = 20;

const outcome = (ok: boolean): LoadStatus => (ok ? 'success' : 'error');
const roomsOf = (residents: readonly Housed[]) => [
  ...new Set(residents.flatMap(({ room_id }) => (room_id && room_id !== '0' ? [room_id] : []))),
];

const byRoom = (placements: apmtSwitches[]) =>
  Object.fromEntries(placements.map((placement) => [placement.room_id, placement]));

/** One entry a TV box, with its room. */
const boxesOf = <Value>(rooms: ByRoomAndBox<Value>) =>
  Object.entries(rooms).flatMap(([roomId, boxes]) =>
    Object.entries(boxes).map(([id, value]) => ({ roomId, id, value })),
  );

// The servers take an empty list of rooms or residents for "the whole community". A family user without any must not
// ask then; the loads still end, because screens wait for them.

async function getResidentRooms(residents: readonly Housed[]) {
  const stillWanted = rememberAsker();
  const ids = residents.map(({ id }) => id).join(',');
  const answer = ids ? await dashboardApi.getResidentRooms(ids) : { ok: true as const, data: { rooms: [] } };
  if (!stillWanted()) return;
  dispatch(statusActions.setRoomsStatus(outcome(answer.ok)));
  if (answer.ok) dispatch(roomActions.setApmts(answer.data.rooms));
  else log.error('Error retrieving rooms');
}

async function getRoomSwitchOnlineStatus(residents: readonly Housed[]) {
  const stillWanted = rememberAsker();
  const rooms = roomsOf(residents);
  const answer = rooms.length ? await roomApi.getSwitchesOnlineStatus(rooms) : { ok: true as const, data: {} };
  if (!stillWanted()) return;
  if (answer.ok)
    dispatch(
      roomActions.setSwitchOnlineMap(Object.fromEntries(boxesOf(answer.data).map(({ id, value }) => [id, value]))),
    );
  else log.debug('Resident DB:: Failed to get online status');
  dispatch(statusActions.setSwitchesOnlineStatus(outcome(answer.ok)));
}

export async function getRoomSwitchesState(residents: readonly Housed[]) {
  const stillWanted = rememberAsker();
  const rooms = roomsOf(residents).join(',');
  const answer = rooms ? await dashboardApi.getRoomSwitchesState(rooms) : { ok: true as const, data: {} };
  if (!stillWanted()) return;
  if (answer.ok) {
    const boxes = boxesOf(answer.data).map((box) => ({ ...box, value: getModifiedState(box.value) }));
    const reporting = boxes.filter(({ value }) => value.updated_at_timestamp !== 0);
    dispatch(roomActions.setSwitchApmtMap(Object.fromEntries(boxes.map(({ id, roomId }) => [id, roomId]))));
    dispatch(
      roomActions.setApmtSwitchStateDocMap(Object.fromEntries(reporting.map(({ roomId, value }) => [roomId, value]))),
    );
    dispatch(roomActions.setSwitchStateDocs(Object.fromEntries(boxes.map(({ id, value }) => [id, value]))));
  } else log.debug('ResidentDB :: Failed to get switches state');
  dispatch(statusActions.setSwitchesStateStatus(outcome(answer.ok)));
}

async function getRoomSwitches(residents: readonly Housed[]) {
  const stillWanted = rememberAsker();
  const rooms = roomsOf(residents);
  const answer = rooms.length ? await dashboardApi.getRoomSwitches(rooms) : { ok: true as const, data: [] };
  if (!stillWanted()) return;
  if (answer.ok) dispatch(roomActions.setApmtSwitchesMap(byRoom(answer.data)));
  else log.error('ResidentScreen::', 'failed to fetch room switches');
  dispatch(statusActions.setRoomSwitchesStatus(outcome(answer.ok)));
}

/** The counters of the residents' chats. Those whose request failed keep the ones they had. */
export async function getChatRoomData(residents: readonly Pick<Resident, 'id'>[]) {
  const stillWanted = rememberAsker();
  const batches = inBatches(
    residents.map(({ id }) => id),
    MOST_CHAT_ROOMS,
  );
  const answers = await Promise.all(batches.map((batch) => dashboardApi.getChatRooms(batch)));
  if (!stillWanted()) return;

  const held = getState().chatRoom.residentChatRooms;
  const chatRooms: Record<Id, residentChatRoom> = {};
  answers.forEach((answer, index) => {
    if (answer.ok) Object.assign(chatRooms, answer.data);
    else for (const id of batches[index]!) if (held[id]) chatRooms[id] = held[id];
  });
  log.debug('chatRoomSlice :: residentChatRooms set with', chatRooms);
  dispatch(chatRoomActions.setResidentChatRooms(chatRooms));
}

/** With the first message of a resident their chat room comes into being: its counters are asked for. */
export async function meetChatRoom(residentId: Id | undefined) {
  const { chatRoom, resident } = getState();
  const met = resident.residents.find(({ id }) => sameId(id, residentId));
  if (!met || chatRoom.residentChatRooms[met.id]?.id) return;
  const stillWanted = rememberAsker();
  const answer = await dashboardApi.getChatRooms([met.id]);
  if (answer.ok && stillWanted())
    dispatch(chatRoomActions.setResidentChatRooms({ ...getState().chatRoom.residentChatRooms, ...answer.data }));
}

/** Starts the loads of what belongs to a family user's residents. */
export function fetchNonAdminRoomStatus(residents: readonly Housed[]) {
  void getResidentRooms(residents);
  void getRoomSwitchOnlineStatus(residents);
  void getRoomSwitchesState(residents);
  void getRoomSwitches(residents);
  void getChatRoomData(residents);
}

/** The TV boxes that this user sees: where they stand, what they report, and which are online. */
export async function loadBoxes() {
  const { resident, user } = getState();
  if (isUserAnAdmin(user.profile?.role)) await fetchAdminSwitches();
  else
    await Promise.all(
      [getRoomSwitchOnlineStatus, getRoomSwitchesState, getRoomSwitches].map((load) => load(resident.residents)),
    );
}

/**
 * Nobody's TV is called offline because its boxes are not known yet, or could not be loaded: they are asked for now. Tells
 * whether they are known then.
 */
export async function knowBoxes(roomId: Id | undefined) {
  const known = () => {
    const { apmtSwitchesMap, switchOnlineMap, switchStateDocs } = getState().room;
    return (
      !roomId ||
      roomId === '0' ||
      apmtSwitchesMap[roomId]?.switch_ids.every((id) => id in switchOnlineMap && id in switchStateDocs)
    );
  };
  if (known()) return true;
  await loadBoxes();
  const { roomSwitchesStatus, switchesOnlineStatus, switchesStateStatus } = getState().status;
  return (
    known() || [roomSwitchesStatus, switchesOnlineStatus, switchesStateStatus].every((status) => status === 'success')
  );
}

/** The signed-in family user's own residents and, behind them, their apartments, TV boxes and chats. */
export async function getResidents(communityId: Id) {
  const stillWanted = rememberAsker();
  const answer = await clientApi.getResidents(communityId);
  if (!stillWanted()) return;
  log.debug('getResidents resp ::', answer);

  const family = !isUserAnAdmin(getState().user.profile?.role);
  let residents: LinkedResident[] = [];
  if (answer.ok) {
    residents = answer.data.data.map(toLinkedResident);
    dispatch(residentActions.setResidents(residents));
    if (family) fetchNonAdminRoomStatus(residents);
  } else if (family) {
    // Screens wait for these, and nothing else would end them.
    dispatch(statusActions.setRoomSwitchesStatus('error'));
    dispatch(statusActions.setSwitchesStateStatus('error'));
    dispatch(statusActions.setSwitchesOnlineStatus('error'));
  }
  dispatch(statusActions.setResidentsStatus(outcome(answer.ok)));
  if (residents.length < 2) dispatch(statusActions.setRoomsStatus('error'));
}

async function getAdminRoomSwitches(stillWanted: () => boolean) {
  const answer = await dashboardApi.getRoomSwitches([]);
  if (!stillWanted()) return answer;
  if (answer.ok) dispatch(roomActions.setApmtSwitchesMap(byRoom(answer.data)));
  dispatch(statusActions.setRoomSwitchesStatus(outcome(answer.ok)));
  return answer;
}

/** For staff: where the community's TV boxes stand, what they report, and which are online. */
export async function fetchAdminSwitches() {
  const stillWanted = rememberAsker();
  const [placements, states, online] = await Promise.all([
    getAdminRoomSwitches(stillWanted),
    dashboardApi.getSwitchStates(),
    dashboardApi.getSwitchesOnlineStatus(),
  ]);
  if (!stillWanted()) return;

  const placed = placements.ok
    ? Object.fromEntries(placements.data.flatMap(({ room_id, switch_ids }) => switch_ids.map((id) => [id, room_id])))
    : undefined;

  if (states.ok) {
    const roomOf = placed ?? getState().room.switchApmtMap;
    const docs = states.data
      .map(getModifiedState)
      .flatMap((doc) => (doc.switch_id ? [[doc.switch_id, doc] as const] : []));
    const byRoomId = docs.flatMap(([id, doc]): [Id, switchStateDoc][] => (roomOf[id] ? [[roomOf[id], doc]] : []));
    dispatch(roomActions.setApmtSwitchStateDocMap(Object.fromEntries(byRoomId)));
    dispatch(roomActions.setSwitchStateDocs(Object.fromEntries(docs)));
  }
  dispatch(statusActions.setSwitchesStateStatus(outcome(states.ok)));

  dispatch(statusActions.setSwitchesOnlineStatus(outcome(online.ok)));
  const flags = online.ok ? boxesOf(online.data) : [];
  if (online.ok)
    dispatch(roomActions.setSwitchOnlineMap(Object.fromEntries(flags.map(({ id, value }) => [id, value]))));
  if (placed || online.ok) {
    dispatch(
      roomActions.setSwitchApmtMap({ ...placed, ...Object.fromEntries(flags.map(({ id, roomId }) => [id, roomId])) }),
    );
  }
}
