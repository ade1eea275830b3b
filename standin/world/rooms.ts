/*
 * Turns apartments and their TV boxes into the objects that callers list. Both list builders group
 * whole tables once before mapping, so more rooms don't mean more table scans. The world is only
 * read here.
 */
import type { Box, Room } from './records';
import type { World } from './world';

export const boxesIn = (world: World, roomId: string): Box[] => world.boxes.where({ room_id: roomId });

export const roomsFor = (world: World, rooms: Room[]) => {
  const residentsIn = world.residents.groupedBy('room_id');
  const requestsIn = world.assistRequests.groupedBy('room_id');
  // Extras override stored fields of the same name, but the keys written after them win over both.
  // An apartment without residents gets an empty text and 0 requests.
  return rooms.map(({ community_id, picture, extras, ...fields }) => ({
    ...fields,
    ...extras,
    facility_id: community_id,
    profile_picture: { url: picture },
    residents: residentsIn(fields.id)
      .map((resident) => resident.name)
      .join(', '),
    unresolved_assist_requests: requestsIn(fields.id).filter((request) => !request.closed).length,
  }));
};

export const roomFor = (world: World, room: Room) => roomsFor(world, [room])[0];

export const stateOf = (box: Box) => ({ switch_id: box.id, ...box.state });

/** Which TV boxes stand in which rooms of each apartment. */
export const placements = (world: World, rooms: Room[]) => {
  const boxesInRoom = world.boxes.groupedBy('room_id');
  const placesIn = world.subRooms.groupedBy('room_id');
  return rooms.map((room) => {
    const boxes = boxesInRoom(room.id);
    return {
      room_id: room.id,
      switch_ids: boxes.map((box) => box.id),
      facility_sub_room_switches: placesIn(room.id).flatMap(({ id, name, type }) => {
        const switch_ids = boxes.filter((box) => box.sub_room_id === id).map((box) => box.id);
        // The empty list makes flatMap drop a room without boxes. With boxes 501 in room 401 and
        // 502 in none, the apartment lists both, but only 401 appears, with 501.
        return switch_ids.length > 0 ? [{ facility_sub_room: { id, name, type }, switch_ids }] : [];
      }),
    };
  });
};
