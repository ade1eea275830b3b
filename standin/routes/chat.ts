/*
 * Opens chats, lists and sends messages, keeps read marks and moves video calls through their
 * states. Requests name a room, a message or a resident, from which small helpers find the room
 * and the contact that the user reads as. A call is itself a message: its status, start and end
 * are fields of it, which setCallStatus writes before it tells the members, the TVs and the staff.
 * Read marks are message ids kept in the room for each reader, so they depend on ids that grow as
 * numbers.
 */
import { asSender, callRoom, channelsOfRoom, deleteMessage, say, tellRoom } from '../chatEvents';
import { staffChannel } from '../events';
import { isPicture } from '../http/media';
import { isNothing, isTrue, listOf, notFound, ok, page, refuse, type Call, type Route } from '../http/route';
import {
  chatRoomInfo,
  contactIdOf,
  messagesIn,
  missedCallsIn,
  privateRoom,
  removeLink,
  residentContactId,
  residentOfContact,
  staffContactId,
} from '../world/chat';
import { seconds } from '../world/clock';
import { fullName, isAllowedFor, linksOf, linkTo, staffRole } from '../world/people';
import type { ChatRoom, Message } from '../world/records';

const roomOf = ({ world, input }: Call): ChatRoom => world.chatRooms.get(input.chat_room_id) ?? notFound();
const messageOf = ({ world, input }: Call): Message => world.messages.get(input.chat_message_id) ?? notFound();
/**
 * The community is that of the room, not the one of the request, because a user's contact id is
 * worked out per community.
 */
const readerOf = ({ world, user }: Call, room: ChatRoom) => contactIdOf(world, user, room.community_id);

const roomWith = ({ world, user, communityId }: Call, contactIds: string[]) =>
  privateRoom(world, communityId, [contactIdOf(world, user, communityId), ...contactIds]);

const start = (call: Call) => {
  const { world, user, communityId } = call;
  // The share sheet names the resident, everything else their chat contact.
  const contacts = listOf(call.input.contact_ids).map((id) => (world.residents.get(id) ? residentContactId(id) : id));
  const mine = new Set(linksOf(world, user).map((link) => residentContactId(link.resident_id)));
  // Without a staff role, every contact must be a resident the user is linked to; one other
  // contact refuses the whole request. An empty list is refused for staff too.
  if (contacts.length === 0 || (!staffRole(world, user, communityId) && contacts.some((id) => !mine.has(id)))) {
    return refuse(403, 'You can’t start a chat with this person.');
  }
  return { id: roomWith(call, contacts).id };
};

const recentChats = (call: Call) => {
  const { world, user, communityId, input } = call;
  const reader = contactIdOf(world, user, communityId);
  const contacts = listOf(input.contact_ids);
  // Without contact_ids all rooms of the reader qualify; with them, one matching member is enough.
  const rooms = world.chatRooms
    .where({ community_id: communityId })
    .filter(
      (room) =>
        room.members.includes(reader) && (contacts.length === 0 || contacts.some((id) => room.members.includes(id))),
    )
    // Those of groups and assist requests have lists of their own.
    .filter((room) => room.creator_type === 'ChatContact' || !isTrue(input.filter_group_chats))
    .map((room) => chatRoomInfo(world, room, reader))
    .sort((a, b) => b.chat_room.last_activity - a.chat_room.last_activity);
  // Paging comes after the sort by last activity, so the first page holds the liveliest rooms.
  return { chat_rooms: page(rooms, input) };
};

/** Photos sent together form one group; every other message stands alone. Newest first. */
const groupMessages = (messages: Message[]) => {
  const groups = new Map<string, Message[]>();
  for (const message of messages) {
    // The first photo of a group has no group_id and falls back to its own id, which later photos
    // name. Text 4, photo 5, photo 6 with group_id 5 and text 7 give the keys 4, 5, 5, 7, and
    // after the reversal the groups [7], [5, 6], [4]. Photos inside a group keep their order.
    const key = message.message_type === 'image' ? message.group_id || message.id : message.id;
    groups.set(key, [...(groups.get(key) ?? []), message]);
  }
  return [...groups.values()].reverse().map((items) => ({ type: items[0]?.message_type ?? '', items }));
};

const messages = (call: Call) => {
  const { world, input } = call;
  const asked = listOf(input.message_ids);
  // Messages asked for by id come back flat, neither grouped nor paged, and unknown ids are left
  // out.
  if (asked.length > 0) return { messages: asked.flatMap((id) => world.messages.get(id) ?? []) };
  return {
    messages: page(groupMessages(messagesIn(world, roomOf(call))), input),
  };
};

/** Nothing here can look into a video. */
const STILL = '/pictures/photo-garden.svg';
/**
 * The limit is 16,777,216 bytes; a photo of exactly that size still passes.
 */
const LARGEST_PHOTO = 16 * 1024 * 1024;

const send = (call: Call) => {
  const { service, world, user, input, files } = call;
  const room = roomOf(call);
  const type = input.message_type ?? 'text';
  if (type === 'notifications_clear') {
    // Clearing removes no message here. It notes the id of the last one for this reader, or 0 in
    // an empty room.
    room.cleared[readerOf(call, room)] = Number(messagesIn(world, room).at(-1)?.id ?? 0);
    return ok;
  }
  // These checks come before media.keep, so a refused file is never stored. The later uses of
  // files.picture! for images rest on this first one.
  if ((type === 'image' || type === 'video') && !files.picture) return refuse(422, 'Please choose a photo or a video.');
  if (type === 'image' && !isPicture(files.picture!)) return refuse(422, 'This file isn’t a photo.');
  if (type === 'image' && files.picture!.data.length > LARGEST_PHOTO) return refuse(413, 'This photo is too large.');
  const url = files.picture ? service.media.keep(files.picture) : '';
  // A group_id that matches no message is stored as '', so groupMessages lets that photo stand
  // alone. Photos start out selected until selectPhotos changes that.
  const message = say(service, room, {
    ...asSender(service, user, room),
    message_type: type,
    message_sub_type: isNothing(input.message_sub_type) ? '' : input.message_sub_type,
    message_body: input.message_body ?? '',
    group_id: world.messages.get(input.group_id)?.id ?? '',
    media: { url, thumbnail_url: type === 'video' ? STILL : url, duration: Number(input.duration) || 0 },
    emergency: isTrue(input.emergency),
    notify_type: input.notify_type || 'NONE',
    selected: type === 'image',
  });
  return { chat_message_id: message.id };
};

/**
 * Only the beginning has to match, so 'busyonanothercall' counts as ended through 'busy'. That is
 * why its route asks ringsForOthers before it sets the status.
 */
const ENDED = /^(completed|cancelled|timeout|rejected|busy|failed|notanswered)/;

/** An ended call stays ended: a late "ongoing" changes nothing. */
export const setCallStatus = (
  call: Pick<Call, 'service' | 'world'>,
  message: Message,
  status: string,
  extra: Record<string, unknown> = {},
) => {
  // Looking up the room first means that a message without one is answered with not found before
  // any field has changed.
  const room = call.world.chatRooms.get(message.chat_room_id) ?? notFound();
  // One ended status may still replace another: 'completed' after 'timeout' passes this line and
  // sets ended_at anew.
  if (ENDED.test(message.video_call_status) && !ENDED.test(status)) return;
  message.video_call_status = status;
  // started_at is 0 until the first 'ongoing', and ||= keeps that first time when another device
  // reports the same. It is set before the channels are chosen below, so the first 'ongoing'
  // already goes to the call's own room alone.
  if (status === 'ongoing') message.started_at ||= seconds();
  if (ENDED.test(status)) message.ended_at = seconds();
  const payload = {
    facility_id: room.community_id,
    chat_room_id: room.id,
    chat_message_id: message.id,
    chat_contact_id: message.chat_contact_id,
    video_call_status: status,
    start_time: message.started_at,
    end_time: message.ended_at,
    payload: extra,
  };
  // Until someone answers, every device of those called has to know; then only who is on the call.
  call.service.send(
    [callRoom(message.id), ...(message.started_at === 0 ? channelsOfRoom(room) : [])],
    'VIDEOCALL_STATUS_CHANGE',
    payload,
  );
  // The TVs are told after the message has its new status and times, so they can read them from
  // it.
  call.service.tvs.statusChanged(message, ENDED.test(status));
  call.service.send([staffChannel(room.community_id)], 'VIDEOCALL_STATUS_CHANGE_ADMIN', {
    facility_id: room.community_id,
    chat_room_info: { current_member_ids: room.members },
    video_call_status: status,
    call_start_time: message.started_at,
    call_end_time: message.ended_at,
  });
};

/**
 * Gives the first member that belongs to a resident, or undefined in a room without one, which the
 * callers below must allow for.
 */
const residentIn = ({ world }: Call, { members }: ChatRoom) =>
  members.map((id) => residentOfContact(world, id)).find(Boolean);

const mayAutoConnect = (call: Call, room: ChatRoom) => {
  const { world, user } = call;
  const resident = residentIn(call, room);
  const role = staffRole(world, user, room.community_id);
  // Any role other than 'staff' counts as ADMIN, and a user with no role as FAMILY.
  const kind = role ? (role === 'staff' ? 'STAFF' : 'ADMIN') : 'FAMILY';
  // The resident's own list must contain the kind, and isAllowedFor must agree as well. A room
  // without a resident gives false.
  return Boolean(
    resident?.allow_auto_connect.includes(kind) &&
    isAllowedFor(world, user, resident.id, ({ permissions }) => permissions.allow_auto_connect),
  );
};

/**
 * An ordinary call needs a staff role or the permission for video calls. With autoConnects,
 * mayAutoConnect must hold, and a missing permission is then overlooked if the resident's
 * usage_mode is not ALL_FEATURES. So a relative who may auto-connect but not call gets through in
 * another mode, and is turned down in ALL_FEATURES.
 */
export const mayCall = (call: Call, room: ChatRoom, autoConnects = false) => {
  const { world, user } = call;
  const resident = residentIn(call, room);
  const allowed =
    staffRole(world, user, room.community_id) !== undefined ||
    isAllowedFor(world, user, resident?.id, ({ permissions }) => permissions.allow_video_call);
  // In a passive mode a TV takes no other calls than these.
  return autoConnects ? mayAutoConnect(call, room) && (allowed || resident?.usage_mode !== 'ALL_FEATURES') : allowed;
};

/**
 * Who has reported busy, per call. The key is the message object itself, so lookups must hand out
 * the same object each time; a copy would start with nobody busy. Entries vanish along with their
 * message.
 */
const busyWith = new WeakMap<Message, Set<string>>();

/** Whether a call still rings for colleagues of the user, who is busy: a resident who calls the staff calls all of them. */
const ringsForOthers = ({ world, user }: Call, message: Message) => {
  const room = world.chatRooms.get(message.chat_room_id) ?? notFound();
  const staff = staffContactId(room.community_id);
  // When the staff are the callers, or not in the room at all, nobody else is left to ring, so a
  // busy answer ends the call.
  if (message.chat_contact_id === staff || !room.members.includes(staff)) return false;
  // Each busy user is added to those noted before. With two colleagues, the first busy answer
  // leaves one free and gives true; the second leaves none and gives false, and the call then ends
  // as busy.
  const busy = new Set(busyWith.get(message)).add(user.id);
  busyWith.set(message, busy);
  return world.accounts.all().some((one) => !busy.has(one.id) && staffRole(world, one, room.community_id));
};

const seeCalls = (room: ChatRoom, reader: string, all: Message[]) => {
  // The mark is the last message of the room, whether or not it was a call, and 0 if there is
  // none.
  room.callsSeen[reader] = Number(all.at(-1)?.id ?? 0);
  return ok;
};

const missedCalls = (call: Call) => {
  const room = roomWith(call, [residentContactId(call.input.resident_id ?? '')]);
  const missed = missedCallsIn(call.world, room, readerOf(call, room));
  // created_at counts seconds while Date takes milliseconds, hence the factor of 1000.
  return {
    missed_calls: missed.map((message) => ({ time: new Date(message.created_at * 1000).toISOString() })).reverse(),
  };
};

const photos = ({ world, input }: Call) => {
  const contact = residentContactId(input.resident_id ?? '');
  const sender = input.email && world.accounts.find({ email: input.email });
  // Any message_type except 'video' lists images. Rooms count if the resident's contact is a
  // member, so photos from several rooms can appear together.
  const found = world.messages
    .all()
    .filter(
      (message) =>
        message.message_type === (input.message_type === 'video' ? 'video' : 'image') &&
        world.chatRooms.get(message.chat_room_id)?.members.includes(contact) &&
        (!sender || message.chat_contact_id === `User_${sender.id}`),
    );
  return { messages: page(found.reverse(), input, 80) };
};

const selectPhotos = ({ world, input }: Call) => {
  // An unknown id writes to a throwaway object and is passed over without an error. Unselecting
  // runs second, so an id in both lists ends up unselected.
  for (const id of listOf(input.select_photo_ids)) Object.assign(world.messages.get(id) ?? {}, { selected: true });
  for (const id of listOf(input.unselect_photo_ids)) Object.assign(world.messages.get(id) ?? {}, { selected: false });
  return ok;
};

const report = ({ world, user, input }: Call) => {
  // The resident id is whatever stands before the first underscore: '12_x' gives '12', and an id
  // without an underscore is taken whole.
  const [residentId] = (input.chat_contact_id ?? '').split('_');
  const link = linkTo(world, user, residentId);
  // The link is looked up from the user, so only a link of their own can be removed. Reports of
  // another type change nothing and get the same answer.
  if (input.type === 'REMOVE_USER' && link) removeLink(world, link);
  return { message: '' };
};

export const chatRoutes: Route[] = [
  ['POST /elder_care/chat/init', 'user', start],
  [
    'GET /elder_care/chat/get_chat_room',
    'user',
    (call: Call) => chatRoomInfo(call.world, roomOf(call), readerOf(call, roomOf(call))),
  ],
  ['GET /elder_care/chat/get_recent_chats/v4', 'user', recentChats],
  ['GET /elder_care/chat/get_messages', 'user', messages],
  ['POST /elder_care/chat/send_message', 'user', send],
  [
    'POST /elder_care/chat/delete_message',
    'user',
    (call: Call) => {
      const message = messageOf(call);
      deleteMessage(call.service, call.world.chatRooms.get(message.chat_room_id) ?? notFound(), message);
      return ok;
    },
  ],
  ['POST /elder_care/chat/add_to_recent_chats', 'user', ok],
  [
    'POST /elder_care/chat/update_video_call_status/v2',
    'user',
    (call: Call) => {
      const message = messageOf(call);
      const status = call.input.video_call_status ?? '';
      // ringsForOthers also notes the user as busy, so it must run for this one status only, which
      // the order of the || condition ensures. While it gives true, the call keeps its status and
      // goes on ringing.
      if (status !== 'busyonanothercall' || !ringsForOthers(call, message)) setCallStatus(call, message, status);
      return ok;
    },
  ],
  ['POST /elder_care/chat/save_call_feedback', 'user', ok],
  ['GET /elder_care/chat/video_call/missed', 'user', missedCalls],
  [
    'POST /elder_care/chat/read_all_missed_video_calls',
    'user',
    (call: Call) => {
      const room = roomOf(call);
      return seeCalls(room, readerOf(call, room), messagesIn(call.world, room));
    },
  ],
  [
    'POST /elder_care/chat/read_all_missed_video_calls/v2',
    'user',
    (call: Call) => {
      // Unlike the route above, this one finds the room through the resident, as missedCalls does,
      // so both work on the same mark.
      const room = roomWith(call, [residentContactId(call.input.resident_id ?? '')]);
      return seeCalls(room, readerOf(call, room), messagesIn(call.world, room));
    },
  ],
  [
    'POST /elder_care/chat/can_auto_connect',
    'user',
    (call: Call) => ({ can_auto_connect_in: mayAutoConnect(call, roomOf(call)) }),
  ],
  ['GET /elder_care/chat/get_chat_room_settings', 'user', (call: Call) => roomOf(call).settings],
  [
    'POST /elder_care/chat/update_chat_room_settings',
    'user',
    (call: Call) => {
      const { auto_connect_ring_time, turn_on_tv_camera, facility_sub_room_id } = call.input;
      const { settings } = roomOf(call);
      if (!isNothing(auto_connect_ring_time)) settings.auto_connect_ring_time = Number(auto_connect_ring_time);
      if (!isNothing(turn_on_tv_camera)) settings.turn_on_tv_camera = isTrue(turn_on_tv_camera);
      // This field is skipped only when absent, so an empty text is stored and can clear an
      // earlier choice. The two settings above are left alone for whatever isNothing accepts.
      if (facility_sub_room_id !== undefined) settings.facility_sub_room_id = facility_sub_room_id;
      return ok;
    },
  ],
  [
    'POST /elder_care/chat/resolve_callback_request',
    'user',
    (call: Call) => {
      const message = messageOf(call);
      // The name is written first because the event sent to the room reads it from the message.
      message.resolved_by = fullName(call.user);
      tellRoom(
        call.service,
        call.world.chatRooms.get(message.chat_room_id) ?? notFound(),
        'CALLBACK_REQUEST_RESOLVED',
        {
          chat_message_id: message.id,
          resolved_by: message.resolved_by,
        },
      );
      return ok;
    },
  ],
  ['GET /elder_care/chat/get_all_photos_of_resident', 'user', photos],
  ['POST /elder_care/chat/save_selected_photos_for_resident', 'user', selectPhotos],
  ['POST /elder_care/clients/report', 'user', report],
];
