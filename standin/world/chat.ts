import type { Group } from './careRecords';
import { seconds } from './clock';
import { fullName, staffRole } from './people';
import type { Account, ChatContact, ChatRoom, Link, Message, Resident, Room } from './records';
import type { World } from './world';

// The app tells the sides of a chat by how contact ids begin: "User" for family, "Facilit" for the
// community, whose staff share one contact, and the resident's own id before the "_".
export const familyContactId = (accountId: string) => `User_${accountId}`;
export const staffContactId = (communityId: string) => `Facility_${communityId}`;
export const residentContactId = (residentId: string) => `${residentId}_resident`;
export const roomContactId = (roomId: string) => `Room_${roomId}`;

const isFromApp = (contactId: string) => /^(User|Facilit)/.test(contactId);

export const contactIdOf = (world: World, account: Account, communityId: string) =>
  staffRole(world, account, communityId) ? staffContactId(communityId) : familyContactId(account.id);

export const residentOfContact = (world: World, contactId: string): Resident | undefined =>
  contactId.endsWith('_resident') ? world.residents.get(contactId.replace('_resident', '')) : undefined;

export const roomOfContact = (world: World, contactId: string): Room | undefined =>
  contactId.startsWith('Room_') ? world.rooms.get(contactId.slice('Room_'.length)) : undefined;

export const contactOf = (world: World, contactId: string): ChatContact => {
  const resident = residentOfContact(world, contactId);
  if (resident)
    return { id: contactId, name: resident.name, profile_picture: { url: resident.picture }, type: 'Resident' };
  const room = roomOfContact(world, contactId);
  if (room) return { id: contactId, name: room.display_name, profile_picture: { url: room.picture }, type: 'Room' };
  const account = world.accounts.get(contactId.replace('User_', ''));
  if (contactId.startsWith('User_') && account) {
    return { id: contactId, name: fullName(account), profile_picture: { url: account.picture }, type: 'User' };
  }
  const community = world.communities.get(contactId.replace('Facility_', ''));
  return {
    id: contactId,
    name: community?.name ?? '',
    profile_picture: { url: community?.picture ?? '' },
    type: 'Facility',
  };
};

export const privateRoom = (world: World, communityId: string, members: string[]): ChatRoom =>
  world.chatRooms
    .all()
    .find(
      (room) =>
        room.type === 'Private' &&
        room.members.length === members.length &&
        members.every((id) => room.members.includes(id)),
    ) ?? addChatRoom(world, { community_id: communityId, members });

export const addChatRoom = (
  world: World,
  fields: Partial<ChatRoom> & Pick<ChatRoom, 'community_id' | 'members'>,
): ChatRoom =>
  world.chatRooms.add({
    type: 'Private',
    creator_type: 'ChatContact',
    name: '',
    subject_id: '',
    read: {},
    callsSeen: {},
    cleared: {},
    settings: { auto_connect_ring_time: null, turn_on_tv_camera: true, facility_sub_room_id: '-1' },
    ...fields,
  });

/** A group's own chat room; whoever is in the group reads along. */
export const groupRoom = (world: World, group: Group): ChatRoom => {
  const members = [staffContactId(group.community_id), ...group.members.map(residentContactId)];
  const room =
    world.chatRooms.find({ creator_type: 'Group', subject_id: group.id }) ??
    addChatRoom(world, {
      community_id: group.community_id,
      members,
      type: 'Group',
      creator_type: 'Group',
      subject_id: group.id,
    });
  return Object.assign(room, { members, name: group.name });
};

/** Who isn't linked to a resident any more has left their chats too. */
export const removeLink = (world: World, { id, account_id, resident_id }: Link) => {
  world.links.remove(id);
  for (const room of world.chatRooms.all())
    if (room.members.includes(residentContactId(resident_id)))
      room.members = room.members.filter((member) => member !== familyContactId(account_id));
};

export const messagesIn = (world: World, room: ChatRoom): Message[] => world.messages.where({ chat_room_id: room.id });

const MISSED = ['notanswered', 'timeout', 'cancelled', 'busyonanothercall'];

export const missedCallsIn = (world: World, room: ChatRoom, reader: string): Message[] =>
  messagesIn(world, room).filter(
    (message) =>
      message.message_type === 'video_call' &&
      message.chat_contact_id !== reader &&
      !isFromApp(message.chat_contact_id) &&
      MISSED.includes(message.video_call_status) &&
      Number(message.id) > (room.callsSeen[reader] ?? 0),
  );

const SEEN_BY_READING = ['text', 'image', 'video', 'message_request', 'reminder_status'];

/**
 * What a reader has not seen yet in a chat room. Who asks to be called stays unread until the reader writes, calls, or
 * clears the notice.
 */
export const countersOf = (world: World, room: ChatRoom, reader: string) => {
  const messages = messagesIn(world, room).filter((message) => !message.is_deleted);
  const isMine = (message: Message) => message.chat_contact_id === reader;
  const answered = Math.max(room.cleared[reader] ?? 0, Number(messages.filter(isMine).at(-1)?.id ?? 0));
  const others = messages.filter((message) => !isMine(message));
  const requests = others.filter(
    (message) =>
      message.message_type === 'callback_request' && message.resolved_by === '' && Number(message.id) > answered,
  );
  // Photos sent together are read together.
  const unread = others.filter(
    ({ id, group_id, message_type }) =>
      SEEN_BY_READING.includes(message_type) && Number(group_id || id) > (room.read[reader] ?? 0),
  );
  return {
    unread_messages: unread.length + requests.length,
    missed_callback_requests: requests.length,
    missed_video_calls: missedCallsIn(world, room, reader).length,
  };
};

export const chatRoomInfo = (world: World, room: ChatRoom, reader: string) => {
  const messages = messagesIn(world, room);
  const counters = countersOf(world, room, reader);
  return {
    chat_room: {
      id: room.id,
      type: room.type,
      creator_type: room.creator_type,
      name:
        room.name ||
        room.members
          .filter((id) => id !== reader)
          .map((id) => contactOf(world, id).name)
          .join(', '),
      ...counters,
      unresolved_callback_requests: messages.filter(
        (message) => message.message_type === 'callback_request' && message.resolved_by === '',
      ).length,
      last_activity: messages.at(-1)?.created_at ?? 0,
    },
    contacts: room.members.map((id) => contactOf(world, id)),
  };
};

export const addMessage = (
  world: World,
  room: ChatRoom,
  fields: Partial<Message> & Pick<Message, 'chat_contact_id' | 'message_type'>,
): Message =>
  world.messages.add({
    chat_room_id: room.id,
    chat_contact_name: contactOf(world, fields.chat_contact_id).name,
    sender_name: '',
    message_sub_type: '',
    message_body: '',
    created_at: seconds(),
    group_id: '',
    media: { url: '', thumbnail_url: '', duration: 0 },
    started_at: 0,
    ended_at: 0,
    video_call_status: '',
    emergency: false,
    notify_type: 'NONE',
    assist_tile_id: '0',
    assist_tile_name: '0',
    resolved_by: '',
    is_deleted: false,
    opened: false,
    facility_id: room.community_id,
    selected: false,
    ...fields,
  });
