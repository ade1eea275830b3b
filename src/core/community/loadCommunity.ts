/*
 * Fills the store with the residents, rooms and TV boxes of the selected community. For family
 * users the residents come first, and their ids and room ids decide what the next loads ask for;
 * staff need no residents and ask for all boxes in three requests at once. The loads are wrapped
 * in `persistent`, which drops outdated answers and repeats failed loads, so their second
 * functions only write an answer to the store and set a status. That status is set after a failure
 * too, and `knowBoxes` relies on it.
 */
import { isUserAnAdmin } from '@/core/access/roles';
import { clientApi } from '@/core/api/clientApi';
import { dashboardApi } from '@/core/api/dashboardApi';
import { roomApi } from '@/core/api/roomApi';
import { log } from '@/core/logging/log';
import type { Id } from '@/core/records/common';
import { toLinkedResident } from '@/core/records/linkedResident';
import type { LinkedResident, Resident } from '@/core/records/residents';
import type { apmtSwitches, switchStateDoc } from '@/core/records/rooms';
import { getModifiedState } from '@/core/records/tvBox';
import { dispatch, getState } from '@/core/store/access';
import { residentActions } from '@/core/store/resident';
import { roomActions } from '@/core/store/room';
import { type LoadStatus, statusActions } from '@/core/store/status';

import { rememberAsker } from './asker';
import { getChatRoomData } from './chatCounters';
import { persistent } from './persistent';

type Housed = Pick<Resident, 'id' | 'room_id'>;
type ByRoomAndBox<Value> = Record<Id, Record<Id, Value>>;

const outcome = (ok: boolean): LoadStatus => (ok ? 'success' : 'error');
/**
 * The distinct rooms of these residents. A missing room id and '0' both mean no room: residents in
 * 12, '0' and 12 give just [12].
 */
const roomsOf = (residents: readonly Housed[]) => [
  ...new Set(residents.flatMap(({ room_id }) => (room_id && room_id !== '0' ? [room_id] : []))),
];

/**
 * Keyed by room, so if a room came twice, its last placement would stay.
 */
const byRoom = (placements: apmtSwitches[]) =>
  Object.fromEntries(placements.map((placement) => [placement.room_id, placement]));

/** One entry a TV box, with its room. */
const boxesOf = <Value>(rooms: ByRoomAndBox<Value>) =>
  Object.entries(rooms).flatMap(([roomId, boxes]) =>
    Object.entries(boxes).map(([id, value]) => ({ roomId, id, value })),
  );

// The servers take an empty list of rooms or residents for "the whole community". A family user without any must not
// ask then; the loads still end, because screens wait for them.

const getResidentRooms = persistent(
  async (residents: readonly Housed[]) => {
    const ids = residents.map(({ id }) => id).join(',');
    return ids ? dashboardApi.getResidentRooms(ids) : { ok: true as const, data: { rooms: [] } };
  },
  (answer) => {
    dispatch(statusActions.setRoomsStatus(outcome(answer.ok)));
    if (answer.ok) dispatch(roomActions.setApmts(answer.data.rooms));
    else log.error('Error retrieving rooms');
  },
);

const getRoomSwitchOnlineStatus = persistent(
  async (residents: readonly Housed[]) => {
    const rooms = roomsOf(residents);
    return rooms.length ? roomApi.getSwitchesOnlineStatus(rooms) : { ok: true as const, data: {} };
  },
  (answer) => {
    if (answer.ok)
      dispatch(
        roomActions.setSwitchOnlineMap(Object.fromEntries(boxesOf(answer.data).map(({ id, value }) => [id, value]))),
      );
    else log.debug('Resident DB:: Failed to get online status');
    // Set after the map, so whoever reacts to 'success' finds the flags already in the store.
    dispatch(statusActions.setSwitchesOnlineStatus(outcome(answer.ok)));
  },
);

export const getRoomSwitchesState = persistent(
  async (residents: readonly Housed[]) => {
    const rooms = roomsOf(residents).join(',');
    return rooms ? dashboardApi.getRoomSwitchesState(rooms) : { ok: true as const, data: {} };
  },
  (answer) => {
    if (answer.ok) {
      // From here on, the states are used only in the form that `getModifiedState` gives them.
      const boxes = boxesOf(answer.data).map((box) => ({ ...box, value: getModifiedState(box.value) }));
      // A box with timestamp 0 must not stand for its room, but stays in the two maps kept by box.
      // If room 7 has box 3 with timestamp 0 and box 4 with 50, the room shows the state of box 4,
      // while both boxes are known. Of several reporting boxes in a room, the last one listed
      // counts.
      const reporting = boxes.filter(({ value }) => value.updated_at_timestamp !== 0);
      dispatch(roomActions.setSwitchApmtMap(Object.fromEntries(boxes.map(({ id, roomId }) => [id, roomId]))));
      dispatch(
        roomActions.setApmtSwitchStateDocMap(Object.fromEntries(reporting.map(({ roomId, value }) => [roomId, value]))),
      );
      dispatch(roomActions.setSwitchStateDocs(Object.fromEntries(boxes.map(({ id, value }) => [id, value]))));
    } else log.debug('ResidentDB :: Failed to get switches state');
    dispatch(statusActions.setSwitchesStateStatus(outcome(answer.ok)));
  },
);

const getRoomSwitches = persistent(
  async (residents: readonly Housed[]) => {
    const rooms = roomsOf(residents);
    return rooms.length ? dashboardApi.getRoomSwitches(rooms) : { ok: true as const, data: [] };
  },
  (answer) => {
    if (answer.ok) dispatch(roomActions.setApmtSwitchesMap(byRoom(answer.data)));
    else log.error('ResidentScreen::', 'failed to fetch room switches');
    dispatch(statusActions.setRoomSwitchesStatus(outcome(answer.ok)));
  },
);

/** Starts the loads of what belongs to a family user's residents. */
export function fetchNonAdminRoomStatus(residents: readonly Housed[]) {
  // None of these is awaited: each ends with its own outcome, so a slow or failed one doesn't hold
  // up the others.
  void getResidentRooms(residents);
  void getRoomSwitchOnlineStatus(residents);
  void getRoomSwitchesState(residents);
  void getRoomSwitches(residents);
  void getChatRoomData(residents);
}

/** The TV boxes that this user sees: where they stand, what they report, and which are online. */
export async function loadBoxes() {
  // These loads also resolve when the server gives no good answer, as the repeat runs in the
  // background. Callers must therefore read the statuses to learn how it went.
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
  // True without a room, as there is nothing to look up, and for a room placed with an empty list
  // of boxes. A room without a placement gives undefined, which counts as not known. Otherwise
  // each of its boxes needs both an online flag and a state; a flag of false is enough, since only
  // the key is checked.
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
  // Read anew after the load, because the statuses from before it would say nothing about these
  // answers.
  const { roomSwitchesStatus, switchesOnlineStatus, switchesStateStatus } = getState().status;
  // After three successes, a room or box that is still absent from the maps is one the server has
  // nothing on, and that counts as known too.
  return (
    known() || [roomSwitchesStatus, switchesOnlineStatus, switchesStateStatus].every((status) => status === 'success')
  );
}

/** The signed-in family user's own residents and, behind them, their apartments, TV boxes and chats. */
export const getResidents = persistent(clientApi.getResidents, (answer) => {
  log.debug('getResidents resp ::', answer);
  const family = !isUserAnAdmin(getState().user.profile?.role);
  let residents: LinkedResident[] = [];
  if (answer.ok) {
    // Stored before the dependent loads start, so the residents are there when the first of their
    // answers comes.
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
  // With fewer than two residents the rooms status is 'error' at first. For a family user whose
  // residents did load, the room load started above answers later and then sets its own outcome.
  if (residents.length < 2) dispatch(statusActions.setRoomsStatus('error'));
});

/**
 * Writes the placements as soon as they come, without waiting for the two slower or faster
 * requests beside it. It therefore needs its own check of user and community, since the one in
 * `persistent` comes only when all three have answered. The answer is returned in any case, so
 * that a failure counts towards a repeat.
 */
async function getAdminRoomSwitches() {
  const stillWanted = rememberAsker();
  const answer = await dashboardApi.getRoomSwitches([]);
  if (!stillWanted()) return answer;
  if (answer.ok) dispatch(roomActions.setApmtSwitchesMap(byRoom(answer.data)));
  dispatch(statusActions.setRoomSwitchesStatus(outcome(answer.ok)));
  return answer;
}

/** For staff: where the community's TV boxes stand, what they report, and which are online. */
export const fetchAdminSwitches = persistent(
  () => Promise.all([getAdminRoomSwitches(), dashboardApi.getSwitchStates(), dashboardApi.getSwitchesOnlineStatus()]),
  ([placements, states, online]) => {
    // Turns the placements round, from boxes by room to the room of each box: room 12 with boxes 3
    // and 4 gives 3 → 12 and 4 → 12. Undefined, unlike an empty map, says that the placements
    // failed to load.
    const placed = placements.ok
      ? Object.fromEntries(placements.data.flatMap(({ room_id, switch_ids }) => switch_ids.map((id) => [id, room_id])))
      : undefined;

    if (states.ok) {
      // Without new placements, the rooms known from earlier still tell where a state belongs.
      // This has to be read before that map is replaced at the end.
      const roomOf = placed ?? getState().room.switchApmtMap;
      const docs = states.data
        .map(getModifiedState)
        .flatMap((doc) => (doc.switch_id ? [[doc.switch_id, doc] as const] : []));
      // A box without a known room is left out here, but its state is still stored under its own
      // id below.
      const byRoomId = docs.flatMap(([id, doc]): [Id, switchStateDoc][] => (roomOf[id] ? [[roomOf[id], doc]] : []));
      dispatch(roomActions.setApmtSwitchStateDocMap(Object.fromEntries(byRoomId)));
      dispatch(roomActions.setSwitchStateDocs(Object.fromEntries(docs)));
    }
    dispatch(statusActions.setSwitchesStateStatus(outcome(states.ok)));

    dispatch(statusActions.setSwitchesOnlineStatus(outcome(online.ok)));
    const flags = online.ok ? boxesOf(online.data) : [];
    if (online.ok)
      dispatch(roomActions.setSwitchOnlineMap(Object.fromEntries(flags.map(({ id, value }) => [id, value]))));
    // If both answers failed, the earlier map stays. Otherwise the rooms from the online answer
    // are spread last and win over the placements for the same box, while boxes that only the
    // placements name are kept.
    if (placed || online.ok) {
      dispatch(
        roomActions.setSwitchApmtMap({ ...placed, ...Object.fromEntries(flags.map(({ id, roomId }) => [id, roomId])) }),
      );
    }
  },
);
