/*
 * Serves the resident routes: creating, editing and removing residents, linking users to them by
 * code, and keeping each user's goals for staying in touch. Edits from several routes meet in
 * fill, which sorts out what staff and others may set. Records are altered in place in the shared
 * world, so a handler looks up and checks before it writes. The chat counts are worked out afresh
 * from the stored messages on each call.
 */
import { tellAboutResident } from '../events';
import { forRooms, isNothing, isTrue, listOf, notFound, ok, refuse, type Call, type Route } from '../http/route';
import { addLink, addResident } from '../world/build';
import { contactIdOf, messagesIn, removeLink, residentContactId } from '../world/chat';
import { linksOf, staffRole } from '../world/people';
import type { Message, Resident } from '../world/records';
import { residentFor } from '../world/residents';
import { settingsOf } from '../world/world';

const residentOf = ({ world, input }: Call): Resident => world.residents.get(input.resident_id) ?? notFound();

/**
 * Texts that both staff and other users may change through fill.
 */
const DETAILS = [
  'name',
  'mobile_number',
  'phone_number',
  'email',
  'emergency_contact_name',
  'emergency_contact_number',
] as const;
/**
 * Taken from staff alone; from anyone else fill passes over them without an error.
 */
const PREFERENCES = ['reminder_preferences', 'video_call_preferences', 'allow_auto_connect'] as const;

/**
 * Kept under the resident's extras exactly as sent, neither trimmed nor cleared.
 */
const EXTRAS = ['remote_configuration_standard', 'guide_button', 'guide_button_roku'];

/** Takes over what a form says of a resident; only staff decide where a resident lives, and who may call them. */
const fill = (call: Call, resident: Resident) => {
  const { input, files, service, world, user } = call;
  // The role is looked up in the community the resident lives in, not in the one the call names.
  const staff = staffRole(world, user, resident.community_id);
  // A field that was not sent stays as it is, one sent as nothing is cleared, and the rest is
  // trimmed.
  for (const field of staff ? [...DETAILS, ...PREFERENCES] : DETAILS)
    if (input[field] !== undefined) resident[field] = isNothing(input[field]) ? '' : input[field].trim();
  for (const field of EXTRAS) if (input[field] !== undefined) resident.extras[field] = input[field];
  if (files.profile_picture) resident.picture = service.media.keep(files.profile_picture);
  // Everything below is for staff; others get this far and their remaining inputs are ignored.
  if (!staff) return;
  if (input.active !== undefined) resident.active = isTrue(input.active);
  // An unknown room id ends up as '0', which stands for having no room.
  if (input.room_id !== undefined) resident.room_id = world.rooms.get(input.room_id)?.id ?? '0';
};

const create = (call: Call) => {
  const { world, communityId, input } = call;
  if (!input.name?.trim()) return refuse(422, 'Please enter a name.');
  // The record has to exist before fill can write to it. A blank name is refused above, so no
  // nameless resident is left behind.
  const resident = addResident(world, world.communities.get(communityId) ?? notFound(), input.name.trim());
  fill(call, resident);
  return { id: resident.id };
};

/**
 * Serves the routes for details, permissions and room alike; which fields were sent decides what
 * changes.
 */
const update = (call: Call) => {
  fill(call, residentOf(call));
  return ok;
};

const remove = ({ world, input }: Call) => {
  const id = input.resident_id ?? '';
  // Links and group memberships go before the resident does, so that neither is left pointing to
  // an id that no longer exists.
  world.links.where({ resident_id: id }).forEach((link) => removeLink(world, link));
  world.groups.all().forEach((group) => (group.members = group.members.filter((member) => member !== id)));
  world.residents.remove(id);
  return ok;
};

/**
 * Trims and upper-cases what was typed, so ' ab12 ' finds the code AB12. An unknown code is
 * refused with a message for the user rather than a plain 404.
 */
const byCode = ({ world, input }: Call): Resident =>
  world.residents.find({ connect_code: (input.connect_code ?? '').trim().toUpperCase() }) ??
  refuse(422, 'That invite code doesn’t match anyone. Please check the code on the TV and try again.');

const connect = (call: Call) => {
  const { world, user } = call;
  const resident = byCode(call);
  // Has to come before addLink, or a second use of the code would link the same pair twice.
  if (linksOf(world, user).some((link) => link.resident_id === resident.id))
    return refuse(422, `You are already connected to ${resident.name}.`);
  addLink(world, user, resident);
  return residentFor(world, resident, user);
};

/**
 * Serves two routes. Without a usage_mode the mode stays and only the modal status is reset.
 */
const setUsageMode = (call: Call) => {
  const resident = residentOf(call);
  if (call.input.usage_mode) resident.usage_mode = call.input.usage_mode;
  resident.usage_mode_modal = 0;
  // Read after the changes, so the event carries the values now in force.
  const { usage_mode, usage_mode_modal } = resident;
  tellAboutResident(call.service, resident.id, 'USAGE_MODE_CHANGE', { usage_mode, usage_mode_modal });
  return ok;
};

const goals = ({ world, user, input }: Call) => {
  // Only the user's own goals for this resident count; those of other relatives are not shown, and
  // having none is a 404.
  const own = world.goals.where({ account_id: user.id, resident_id: input.resident_id });
  return own.length > 0
    ? {
        sit_reminders: own.map(({ id, message_type, start_date, repeat, disable }) => ({
          id,
          message_type,
          start_date,
          repeat,
          disable,
        })),
      }
    : refuse(404, 'Record not found');
};

/**
 * Spreading an empty or undefined value adds nothing, so fields that were not sent keep their
 * default in add and their stored value in update. The pattern makes a start end in exactly one Z:
 * '09:00' becomes '09:00Z', and '09:00Z' stays the same. A disable of 'false' is a non-empty text,
 * so it still gets through and switches the goal on again.
 */
const goalFields = ({ input }: Call) => ({
  ...(input.start_date && { start_date: input.start_date.replace(/Z?$/, 'Z') }),
  ...(input.repeat && { repeat: JSON.parse(input.repeat) as never }),
  ...(input.disable && { disable: isTrue(input.disable) }),
});

/**
 * Maps a message type to its counter in the answer; types not listed here are not counted.
 */
const COUNTED: Record<string, string> = {
  video_call: 'video_call_total',
  text: 'text',
  image: 'image',
  video: 'video_total',
};

/** Calls in both directions that were answered; of all else what the resident got. */
const isContact = ({ message_type, started_at, chat_contact_id }: Message, resident: string) =>
  message_type in COUNTED && (message_type === 'video_call' ? started_at > 0 : chat_contact_id !== resident);

/** How often the user, or everyone, was in touch with the resident, by day. */
const chatStats = (call: Call) => {
  const { world, user, input } = call;
  const { id, community_id } = residentOf(call);
  // Members and senders are compared by chat contact id, not by account or resident id, and the
  // user's contact is looked up for the resident's community.
  const [own, resident] = [contactIdOf(world, user, community_id), residentContactId(id)];
  const everyone = isTrue(input.all_history);
  // The resident must be in the room, and the user too unless everyone is counted. The last filter
  // then drops what third persons wrote in a shared room, again unless everyone is counted.
  const messages = world.chatRooms
    .where({ creator_type: 'ChatContact' })
    .filter(({ members }) => members.includes(resident) && (everyone || members.includes(own)))
    .flatMap((room) => messagesIn(world, room))
    .filter((one) => isContact(one, resident) && (everyone || [own, resident].includes(one.chat_contact_id)));
  const stats: Record<string, Record<string, number>> = {};
  for (const { message_type, created_at } of messages) {
    // created_at is in seconds, while Date takes milliseconds. The en-CA locale writes
    // year-month-day, which serves as the key, and the community's time zone decides the day: a
    // message at 01:30 UTC belongs to the day before in a zone five hours behind.
    const day = new Date(created_at * 1000).toLocaleDateString('en-CA', {
      timeZone: world.communities.get(community_id)?.time_zone,
    });
    // The first message of a day sets up all four counters, so days without contact are absent
    // rather than zero.
    const counts = (stats[day] ??= { video_call_total: 0, text: 0, image: 0, video_total: 0 });
    // Cannot be undefined, since isContact has let through only types listed in COUNTED.
    const kind = COUNTED[message_type]!;
    counts[kind] = (counts[kind] ?? 0) + 1;
  }
  return stats;
};

/**
 * Many routes here are open to any 'user'; the finer limits sit in the handlers, as in fill for
 * edits and in the account check for goals.
 */
export const residentRoutes: Route[] = [
  ['GET /elder_care/resident', 'user', (call: Call) => residentFor(call.world, residentOf(call), call.user)],
  ['POST /elder_care/resident', 'staff', create],
  ['PUT /elder_care/resident', 'user', update],
  ['DELETE /elder_care/resident', 'staff', remove],
  ['POST /elder_care/resident/permissions', 'user', update],
  ['PUT /elder_care/residents/update_room', forRooms, update],
  [
    'GET /elder_care/residents/groups',
    'user',
    ({ world, input }: Call) => ({
      groups: world.groups.all().filter((group) => group.members.includes(input.resident_id ?? '')),
    }),
  ],
  [
    'POST /elder_care/residents/add_to_groups',
    'staff',
    ({ world, input }: Call) => {
      for (const id of listOf(input.group_id)) {
        // Unknown groups are skipped without an error, and a resident who is already a member is
        // not added again.
        const members = world.groups.get(id)?.members;
        if (members && input.resident_id && !members.includes(input.resident_id)) members.push(input.resident_id);
      }
      return ok;
    },
  ],
  [
    'GET /elder_care/residents/from_connect_code',
    'anyone',
    (call: Call) => {
      // Open to 'anyone', and gives back the id, name and picture alone instead of the full view
      // from residentFor.
      const { id, name, picture } = byCode(call);
      return { id, name, profile_picture: { url: picture } };
    },
  ],
  ['POST /elder_care/residents/connect_using_code', 'user', connect],
  [
    'GET /elder_care/is_active',
    'user',
    ({ world, input }: Call) => ({ active: world.residents.get(input.resident_id)?.active ?? true }),
  ],
  ['POST /elder_care/residents/update_usage_mode', 'user', setUsageMode],
  ['POST /elder_care/residents/update_usage_mode_modal_status', 'user', setUsageMode],
  ['GET /ec/app_config', 'user', { six_button_passive_mode: true, simplified_passive_mode: true }],
  ['GET /elder_care/stay_in_touch/get_all', 'user', goals],
  [
    'POST /elder_care/stay_in_touch/add',
    'user',
    (call: Call) => {
      const { world, user, input } = call;
      // The defaults come first, so whatever goalFields found in the form replaces them: without a
      // repeat rule the goal is for 'Every Day'.
      world.goals.add({
        account_id: user.id,
        resident_id: input.resident_id ?? '',
        message_type: input.message_type ?? 'video_call',
        start_date: '',
        repeat: { type: 'Every Day' },
        disable: false,
        ...goalFields(call),
      });
      return ok;
    },
  ],
  [
    'PUT /elder_care/stay_in_touch/update',
    'user',
    (call: Call) => {
      const goal = call.world.goals.get(call.input.reminder_id);
      // Another account's goal gives the same 404 as one that does not exist. The message type and
      // the resident cannot be changed here.
      Object.assign(goal?.account_id === call.user.id ? goal : notFound(), goalFields(call));
      return ok;
    },
  ],
  ['GET /elder_care/chat/stats', 'user', chatStats],
  [
    'GET /elder_care/residents/health/get_data',
    'user',
    ({ world, input }: Call) =>
      Object.fromEntries(
        Object.entries(settingsOf(world, 'health', input.resident_id, input.event_type)).map(([day, count]) => [
          day,
          Number(count),
        ]),
      ),
  ],
  ['GET /elder_care/residents/switch_dealer_channels', 'user', { data: [{ dealer_channel: 'VelmoraTV Direct' }] }],
  [
    'GET /elder_care/users/residents/pubsub_channel',
    'user',
    ({ input }: Call) => ({ channel: `resident_channel_${input.resident_id}` }),
  ],
];
