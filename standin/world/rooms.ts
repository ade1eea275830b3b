import type { Box, Room } from './records';
import type { World } from './world';

export const boxesIn = (world: World, roomId: string): Box[] => world.boxes.where({ room_id: roomId });

export const roomFor = (world: World, room: Room) => {
  const { community_id, picture, extras, ...fields } = room;
  return {
    ...fields,
    ...extras,
    facility_id: community_id,
    profile_picture: { url: picture },
    residents: world.residents.where({ room_id: room.id }).map((resident) => resident.name).join(', '),
    unresolved_assist_requests: world.assistRequests.where({ room_id: room.id, closed: false }).length,
  };
};

export const stateOf = (box: Box) => ({ switch_id: box.id, ...box.state });

export const placements = (world: World, room: Room) => {
  const boxes = boxesIn(world, room.id);
  return {
    room_id: room.id,
    switch_ids: boxes.map((box) => box.id),
    facility_sub_room_switches: world.subRooms.where({ room_id: room.id }).flatMap(({ id, name, type }) => {
      const switch_ids = boxes.filter((box) => box.sub_room_id === id).map((box) => box.id);
      return switch_ids.length > 0 ? [{ facility_sub_room: { id, name, type }, switch_ids }] : [];
    }),
  };
};
