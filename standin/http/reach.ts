import { contactIdOf } from '../world/chat';
import { linksOf, residentsOf, staffRole } from '../world/people';
import type { Account } from '../world/records';
import type { World } from '../world/world';
import { listOf } from './route';

type Reach = (world: World, account: Account, id: string) => boolean | undefined;

const resident: Reach = (world, account, id) => {
  const record = world.residents.get(id);
  return (
    record &&
    (Boolean(staffRole(world, account, record.community_id)) ||
      linksOf(world, account).some((link) => link.resident_id === id))
  );
};

const room: Reach = (world, account, id) => {
  const record = world.rooms.get(id);
  return (
    record &&
    (Boolean(staffRole(world, account, record.community_id)) ||
      residentsOf(world, account).some((one) => one.room_id === id))
  );
};

const box: Reach = (world, account, id) => {
  const record = world.boxes.get(id);
  return (
    record && (Boolean(staffRole(world, account, record.community_id)) || Boolean(room(world, account, record.room_id)))
  );
};

const chatRoom: Reach = (world, account, id) => {
  const record = world.chatRooms.get(id);
  return record && record.members.includes(contactIdOf(world, account, record.community_id));
};

const ofCommunity = (world: World, account: Account, record: { community_id: string } | undefined) =>
  record && Boolean(staffRole(world, account, record.community_id));

/**
 * What each field of a request names, and whether an account may name it: nothing when there is no such
 * record. Every request of a signed-in user is checked against this table before it is answered.
 */
export const reach: Record<string, Reach> = {
  facility_id: (world, account, id) =>
    world.communities.get(id) &&
    (Boolean(staffRole(world, account, id)) || residentsOf(world, account).some((one) => one.community_id === id)),
  resident_id: resident,
  room_id: room,
  facility_sub_room_id: (world, account, id) => room(world, account, world.subRooms.get(id)?.room_id ?? ''),
  switch_id: box,
  chat_room_id: chatRoom,
  chat_message_id: (world, account, id) => chatRoom(world, account, world.messages.get(id)?.chat_room_id ?? ''),
  message_id: (world, account, id) => chatRoom(world, account, world.messages.get(id)?.chat_room_id ?? ''),
  // A photo names by it the first one that was sent with it.
  group_id: (world, account, id) =>
    ofCommunity(world, account, world.groups.get(id)) ??
    chatRoom(world, account, world.messages.get(id)?.chat_room_id ?? ''),
  assist_tile_id: (world, account, id) => ofCommunity(world, account, world.assistTiles.get(id)),
  assist_request_id: (world, account, id) => ofCommunity(world, account, world.assistRequests.get(id)),
  doc_id: (world, account, id) => ofCommunity(world, account, world.documents.get(id)),
  web_fav_id: (world, account, id) => ofCommunity(world, account, world.webPages.get(id)),
  uuid: (world, account, id) => resident(world, account, world.links.get(id)?.resident_id ?? ''),
};

const STANDS_FOR_NONE = ['0', '-1'];

/** Names the first field that reaches too far, and whether its record exists at all. */
export const outOfReach = (world: World, account: Account, input: Record<string, string>) => {
  for (const [field, value] of Object.entries(input)) {
    const allowed = reach[field.replace(/s$/, '')];
    const bad = allowed && listOf(value).find((id) => !STANDS_FOR_NONE.includes(id) && !allowed(world, account, id));
    if (bad) return { field, exists: allowed(world, account, bad) !== undefined };
  }
  return undefined;
};
