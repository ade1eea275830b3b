import { contactIdOf, countersOf, messagesIn, residentContactId } from './chat';
import { linksOf } from './people';
import type { Account, ChatRoom, Resident } from './records';
import type { World } from './world';

/** The chat room of a resident with this account, or with the staff when the account works there. */
const chatRoomWith = (world: World, resident: Resident, account: Account) => {
  const members = [contactIdOf(world, account, resident.community_id), residentContactId(resident.id)];
  return world.chatRooms
    .all()
    .find((room) => room.type === 'Private' && members.every((id) => room.members.includes(id)));
};

export const residentCounters = (world: World, resident: Resident, account: Account) => {
  const reader = contactIdOf(world, account, resident.community_id);
  const room = chatRoomWith(world, resident, account);
  return {
    id: room?.id ?? '',
    ...(room
      ? countersOf(world, room, reader)
      : { unread_messages: 0, missed_callback_requests: 0, missed_video_calls: 0 }),
    unresolved_assist_requests: room ? openRequestsIn(world, room) : 0,
  };
};

/** Those of the older kind, which are messages of the resident. */
const openRequestsIn = (world: World, room: ChatRoom) =>
  messagesIn(world, room).filter(
    ({ assist_tile_name, resolved_by, is_deleted }) => assist_tile_name !== '0' && !resolved_by && !is_deleted,
  ).length;

const openAssistRequests = (world: World, residentId: string) =>
  world.assistRequests.where({ resident_id: residentId, closed: false }).length;

/** A resident as an account sees it, with the name and relation that a relative gave. */
export const residentFor = (world: World, resident: Resident, account: Account) => {
  const { community_id, picture, connect_code: _code, extras, healthySittingMinutes: _minutes, ...fields } = resident;
  const link = linksOf(world, account).find((one) => one.resident_id === resident.id);
  return {
    ...fields,
    ...extras,
    facility_id: community_id,
    uuid: link?.id ?? '',
    nick_name: link?.nick_name ?? '',
    relation_family: link?.relation_family ?? '',
    profile_picture: { url: picture },
    care_setting_id:
      world.groups.where({ care_setting: true }).find((group) => group.members.includes(resident.id))?.id ?? '0',
    unresolved_assist_requests: openAssistRequests(world, resident.id),
  };
};
