/*
 * Feeds the dashboard with residents, rooms, the state of the boxes in them and the counters of
 * their chats. Several routes share roomsAsked, which settles the rooms a request is about; its
 * result is then joined with the boxes, either as a flat list or keyed by room and box. Box states
 * themselves come from stateOf. The chat routes answer with an object keyed by the ids they were
 * asked for.
 */
import { listOf, type Call, type Route } from '../http/route';
import { chatRoomInfo, contactIdOf, countersOf, privateRoom, roomContactId } from '../world/chat';
import { residentsOf, staffRole } from '../world/people';
import type { Box, Room } from '../world/records';
import { residentCounters, residentFor } from '../world/residents';
import { placements, roomsFor, stateOf } from '../world/rooms';

/** The rooms that a request is about: those it names, else all that the account may see. */
const roomsAsked = ({ world, user, input, communityId }: Call): Room[] => {
  const ids = listOf(input.room_ids);
  // Named rooms come back in the order asked, and unknown ids drop out. An empty list counts as
  // naming none.
  if (ids.length > 0) return ids.flatMap((id) => world.rooms.get(id) ?? []);
  const rooms = world.rooms.where({ community_id: communityId });
  if (staffRole(world, user, communityId)) return rooms;
  // Without a staff role, the account gets just the rooms where its residents live.
  const own = residentsOf(world, user).map((resident) => resident.room_id);
  return rooms.filter((room) => own.includes(room.id));
};

const byRoom = (call: Call, value: (box: Box) => unknown) => {
  // The boxes are grouped once, before the loop over the rooms, so they needn't be searched again
  // for each room.
  const boxesIn = call.world.boxes.groupedBy('room_id');
  // The answer is nested by room id and then box id: room 12 with box 7 online gives { 12: { 7:
  // true } } for the online status. A room without boxes still appears, with an empty object.
  return Object.fromEntries(
    roomsAsked(call).map((room) => [room.id, Object.fromEntries(boxesIn(room.id).map((box) => [box.id, value(box)]))]),
  );
};

const residents = ({ world, user, communityId, input }: Call) => {
  // An empty query is part of every name, so it lists all residents of the community.
  const query = (input.query ?? '').trim().toLowerCase();
  const found = world.residents
    .where({ community_id: communityId })
    .filter((one) => one.name.toLowerCase().includes(query));
  return { residents: found.map((one) => residentFor(world, one, user)) };
};

const boxStates = (call: Call) => {
  const { world, input } = call;
  // Named boxes take precedence over rooms; room_ids matter only when no switch_ids are given.
  const asked = listOf(input.switch_ids);
  const boxesIn = world.boxes.groupedBy('room_id');
  const boxes =
    asked.length > 0
      ? asked.flatMap((id) => world.boxes.get(id) ?? [])
      : roomsAsked(call).flatMap((room) => boxesIn(room.id));
  return boxes.map(stateOf);
};

const roomsOfResidents = ({ world, input }: Call) => {
  // The set makes residents who share a room yield that room once.
  const ids = new Set(listOf(input.resident_ids).map((id) => world.residents.get(id)?.room_id ?? ''));
  return {
    rooms: roomsFor(
      world,
      [...ids].flatMap((id) => world.rooms.get(id) ?? []),
    ),
  };
};

/** The chat rooms of apartments and spaces; version 2 asks for the whole record, not only its counters. */
const chatRoomsOfRooms = ({ world, user, communityId, input }: Call) => {
  const reader = contactIdOf(world, user, communityId);
  // The result is keyed by the id of the apartment or space, while the id inside each entry is
  // that of the chat room. The version is compared as text, so anything but '2' gets the short
  // form.
  return Object.fromEntries(
    listOf(input.room_ids).map((id) => {
      const room = privateRoom(world, communityId, [reader, roomContactId(id)]);
      return [
        id,
        input.version === '2' ? chatRoomInfo(world, room, reader) : { id: room.id, ...countersOf(world, room, reader) },
      ];
    }),
  );
};

export const dashboardRoutes: Route[] = [
  ['GET /elder_care/residents', 'staff', residents],
  [
    'GET /elder_care/rooms/all',
    'staff',
    (call: Call) => ({
      rooms: roomsFor(call.world, call.world.rooms.where({ community_id: call.communityId })),
    }),
  ],
  ['GET /elder_care/residents/get_rooms', 'user', roomsOfResidents],
  ['GET /elder_care/facilities/get_rooms_switches', 'user', (call: Call) => placements(call.world, roomsAsked(call))],
  ['GET /elder_care/facilities/get_switches_state', 'user', boxStates],
  ['GET /elder_care/rooms/get_switches_state', 'user', (call: Call) => byRoom(call, stateOf)],
  ['GET /elder_care/rooms/get_switches_online_status', 'user', (call: Call) => byRoom(call, (box) => box.online)],
  [
    'GET /elder_care/chat/get_resident_chat_rooms',
    'user',
    ({ world, user, input }: Call) =>
      Object.fromEntries(
        listOf(input.resident_ids).flatMap((id) => {
          // An unknown resident is left out of the answer, so a client may find fewer keys than it
          // asked for.
          const resident = world.residents.get(id);
          return resident ? [[id, residentCounters(world, resident, user)]] : [];
        }),
      ),
  ],
  ['GET /elder_care/chat/get_room_chat_rooms', 'user', chatRoomsOfRooms],
];
