import { contactIdOf, residentOfContact, roomOfContact } from '../world/chat';
import { isAllowedFor, residentsOf, staffRole } from '../world/people';
import type { Account } from '../world/records';
import { reaches } from '../world/reminders';
import type { World } from '../world/world';
import { listOf } from './route';

export type Reach = (world: World, account: Account, id: string) => boolean | undefined;

const resident: Reach = (world, account, id) => world.residents.get(id) && isAllowedFor(world, account, id, () => true);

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

/** A call may go to all rooms of a resident. */
const subRoom: Reach = (world, account, id) =>
  id === 'all_rooms' || room(world, account, world.subRooms.get(id)?.room_id ?? '');

const message: Reach = (world, account, id) => chatRoom(world, account, world.messages.get(id)?.chat_room_id ?? '');

/** As chats name residents and apartments. */
const contact: Reach = (world, account, id) => {
  const place = roomOfContact(world, id);
  return place ? room(world, account, place.id) : resident(world, account, residentOfContact(world, id)?.id ?? id);
};

/** The photos of a resident's TV are there for the whole family, whoever sent them. */
const photo: Reach = (world, account, id) =>
  world.chatRooms
    .get(world.messages.get(id)?.chat_room_id)
    ?.members.some((member) => residentOfContact(world, member) && contact(world, account, member));

/** One that a colleague has removed may still stand in a list. */
const reminder: Reach = (world, account, id) => {
  const record = world.reminders.get(id);
  const goal = world.goals.get(id);
  if (!record) return !goal || goal.account_id === account.id;
  return (
    Boolean(staffRole(world, account, record.community_id)) ||
    residentsOf(world, account).some((one) => reaches(world, record, one.id))
  );
};

const activity: Reach = (world, account, id) => subRoom(world, account, world.feed.get(id)?.sub_room_id ?? '');

const ofCommunity = (world: World, account: Account, record: { community_id: string } | undefined) =>
  record && Boolean(staffRole(world, account, record.community_id));

const group: Reach = (world, account, id) => ofCommunity(world, account, world.groups.get(id));

const subscribers: Record<string, Reach> = { Resident: resident, Room: room, Group: group };

/** "Resident:201", or a group without its kind. Who has left meanwhile may still stand in a list. */
const subscriber: Reach = (world, account, text) => {
  const [id = '', kind = 'Group'] = text.split(':').reverse();
  return subscribers[kind]?.(world, account, id) ?? true;
};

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
  facility_sub_room_id: subRoom,
  switch_id: box,
  chat_room_id: chatRoom,
  chat_message_id: message,
  message_id: message,
  contact_id: contact,
  select_photo_id: photo,
  unselect_photo_id: photo,
  // A photo names by it the first one that was sent with it.
  group_id: (world, account, id) => group(world, account, id) ?? message(world, account, id),
  reminder_id: reminder,
  subscriber_id: subscriber,
  subscriber_ids_2: subscriber,
  activity_id: activity,
  switch_activity_id: activity,
  assist_tile_id: (world, account, id) => ofCommunity(world, account, world.assistTiles.get(id)),
  assist_tile_response_id: (world, account, id) =>
    ofCommunity(world, account, world.assistTiles.get(world.tileResponses.get(id)?.assist_tile_id)),
  assist_request_id: (world, account, id) => ofCommunity(world, account, world.assistRequests.get(id)),
  doc_id: (world, account, id) => ofCommunity(world, account, world.documents.get(id)),
  web_fav_id: (world, account, id) => ofCommunity(world, account, world.webPages.get(id)),
  uuid: (world, account, id) => resident(world, account, world.links.get(id)?.resident_id ?? ''),
};

const STANDS_FOR_NONE = ['0', '-1'];

/** Names the first field that reaches too far, and whether its record exists at all. */
export const outOfReach = (world: World, account: Account, input: Record<string, string>) => {
  for (const [field, value] of Object.entries(input)) {
    const name = field.replace(/s$/, '');
    const allowed = Object.hasOwn(reach, name) ? reach[name] : undefined;
    const bad = allowed && listOf(value).find((id) => !STANDS_FOR_NONE.includes(id) && !allowed(world, account, id));
    if (bad) return { field, exists: allowed(world, account, bad) !== undefined };
  }
  return undefined;
};
