/*
 * Serves the routes for rooms, the TV boxes in them and the settings of their sub rooms. A box's
 * place is held in its own room_id and sub_room_id, both empty when it stands nowhere. Moves go
 * through leaveSubRoom, leaveRoom and place, which build on one another and tell the staff channel
 * of each step. Rooms are created and edited through checkNumber first and fill second, so a
 * number already in use is refused before anything is written.
 */
import { staffChannel } from '../events';
import { forRooms, forSettings, isNothing, isTrue, notFound, ok, refuse, type Call, type Route } from '../http/route';
import { addRoom } from '../world/build';
import { linksOf } from '../world/people';
import type { Box, Room } from '../world/records';
import { residentFor } from '../world/residents';
import { boxesIn, roomFor } from '../world/rooms';
import { settingsOf } from '../world/world';

const roomOf = ({ world, input }: Call): Room => world.rooms.get(input.room_id) ?? notFound();
/**
 * The routes name a box by switch_id.
 */
const boxOf = ({ world, input }: Call): Box => world.boxes.get(input.switch_id) ?? notFound();

const fill = ({ input, files, service }: Call, room: Room) => {
  for (const field of ['number', 'display_name', 'notification_preferences', 'phone_number'] as const) {
    // A field that was not sent stays, one sent as nothing is cleared, and the rest is trimmed.
    if (input[field] !== undefined) room[field] = isNothing(input[field]) ? '' : input[field].trim();
  }
  for (const field of ['remote_configuration_standard', 'guide_button', 'guide_button_roku']) {
    // Extras are kept exactly as sent.
    if (input[field] !== undefined) room.extras[field] = input[field];
  }
  if (files.profile_picture) room.picture = service.media.keep(files.profile_picture);
};

const checkNumber = ({ world, input }: Call, community_id: string, room?: Room) => {
  // Trimmed as in fill, so '12 ' clashes with an existing '12'.
  const number = input.number?.trim();
  // A blank number skips the lookup, so several rooms may go without one. Only rooms of type
  // Resident in the same community are compared.
  const other = number && world.rooms.find({ community_id, type: 'Resident', number });
  // On an update the room may find itself, which is no clash.
  if (other && other !== room) refuse(422, `There is already an apartment ${number}.`);
};

const create = (call: Call) => {
  const { world, communityId, input } = call;
  // Any type other than 'Community', or none, makes a room for residents.
  const type = input.type === 'Community' ? 'Community' : 'Resident';
  if (type === 'Resident') checkNumber(call, communityId);
  const room = addRoom(world, world.communities.get(communityId) ?? notFound(), input.number ?? '', { type });
  // Writes the number again in its trimmed form, along with the other fields.
  fill(call, room);
  return { id: room.id };
};

const remove = (call: Call) => {
  const { world } = call;
  const room = roomOf(call);
  // One resident is enough to block the removal; if several live there, the message names the
  // first.
  const [resident] = world.residents.where({ room_id: room.id });
  if (resident) return refuse(422, `${resident.name} still lives there. Please move them out first.`);
  // The boxes outlive the room. Both ids are emptied, so that none points to a room or sub room
  // that is gone.
  boxesIn(world, room.id).forEach((box) => Object.assign(box, { room_id: '', sub_room_id: '' }));
  world.rooms.remove(room.id);
  return ok;
};

const controlCenter = ({ id, name, sn, mac_ethernet, state }: Box) => ({
  id,
  name,
  friendly_name: name,
  sn,
  mac_ethernet,
  model: state.model,
  build_version: state.release_version,
});

/**
 * Addressed to the staff of the box's community; the payload adds what is particular to the step.
 */
const tellOfMove = ({ service }: Call, box: Box, type: string, payload: Record<string, unknown>) =>
  service.send([staffChannel(box.community_id)], type, {
    facility_id: box.community_id,
    switch_id: box.id,
    ...payload,
  });

/**
 * Works on the box handed in, or on the one named by switch_id when a route calls it. A box in no
 * sub room sends no event and still gets ok.
 */
const leaveSubRoom = (call: Call, box = boxOf(call)) => {
  if (box.sub_room_id) tellOfMove(call, box, 'REMOVE_SWITCH_FROM_SUB_ROOM', { room_id: box.room_id });
  box.sub_room_id = '';
  return ok;
};

const leaveRoom = (call: Call, box = boxOf(call)) => {
  // The sub room goes first, because its event carries the room_id that is emptied further down.
  leaveSubRoom(call, box);
  // Sent before the id is emptied, for the same reason.
  if (box.room_id) tellOfMove(call, box, 'REMOVE_SWITCH_FROM_ROOM', { room_id: box.room_id });
  box.room_id = '';
  return ok;
};

const place = (call: Call) => {
  const box = boxOf(call);
  const { id, name, type, room_id } = call.world.subRooms.get(call.input.facility_sub_room_id) ?? notFound();
  // A sub room holds one box at most; placing a box where it already stands is allowed.
  const other = call.world.boxes.find({ sub_room_id: id });
  if (other && other !== box) return refuse(422, `There is a TV box in the ${name} already.`);
  // Within one room only the sub room changes. From room 4 into a sub room of room 5, staff get
  // four events: out of the sub room, out of the room, into the new room, into the new sub room.
  // Inside room 4 they get the first and the last. If the box had no place before, there is
  // nothing to leave and only the two arrivals are sent.
  if (box.room_id === room_id) leaveSubRoom(call, box);
  else {
    leaveRoom(call, box);
    tellOfMove(call, box, 'ADD_SWITCH_TO_ROOM', { room_id });
  }
  // Comes after the leaving steps, which would otherwise empty the new ids.
  Object.assign(box, { room_id, sub_room_id: id });
  tellOfMove(call, box, 'ADD_SWITCH_TO_SUB_ROOM', { room_id, facility_sub_room: { id, name, type } });
  return ok;
};

/**
 * Serves twice: as the values shown until something is saved, and as the list of names that
 * saveHubSettings accepts. All values are texts, as they come from a form.
 */
const hubDefaults = {
  video_call_audio_input: 'remote_mic',
  video_call_turn_on_camera: 'true',
  remote_backlight: 'timed',
  sleep_timer: '240',
};

/**
 * Saved settings are spread last and win over the defaults. 'true' and 'false' go out as booleans,
 * other values as text, such as '240'.
 */
const hubSettings = ({ world, input }: Call) =>
  Object.entries({ ...hubDefaults, ...settingsOf(world, 'hub', input.facility_sub_room_id) }).map(
    ([setting_name, value]) => ({
      setting_name,
      value: value === 'true' || value === 'false' ? isTrue(value) : value,
    }),
  );

const saveHubSettings = ({ world, input }: Call) => {
  const settings = settingsOf(world, 'hub', input.facility_sub_room_id);
  // Names not among the defaults are ignored, and settings that were not sent keep their value.
  for (const name of Object.keys(hubDefaults)) if (input[name] !== undefined) settings[name] = input[name];
  return ok;
};

const configuredStates = ({ world, user, communityId }: Call) => {
  // Despite its name, rooms holds the residents the user is linked to; links to residents who no
  // longer exist drop out. Each box in a resident's room then gives one entry, so two linked
  // residents sharing a room both list the same box.
  const rooms = linksOf(world, user).flatMap((link) => world.residents.get(link.resident_id) ?? []);
  return rooms
    .filter((resident) => resident.community_id === communityId)
    .flatMap((resident) =>
      boxesIn(world, resident.room_id).map((box) => ({
        switch_id: box.id,
        resident_id: resident.id,
        inst_id: `install-${box.id}`,
        configured_state: box.install ? '1' : '2',
        current_state: String(box.state.current_state),
      })),
    );
};

/**
 * The two remove_switch routes wrap their handlers so that only the call is passed on and the box
 * is looked up from the input.
 */
export const roomRoutes: Route[] = [
  ['GET /elder_care/rooms/get_details', 'user', (call: Call) => roomFor(call.world, roomOf(call))],
  ['POST /elder_care/rooms/add', forSettings, create],
  [
    'PUT /elder_care/rooms/update',
    forRooms,
    (call: Call) => {
      const room = roomOf(call);
      // Passes the room along, so that saving it with its own number is not refused.
      if (room.type === 'Resident') checkNumber(call, room.community_id, room);
      fill(call, room);
      return ok;
    },
  ],
  ['DELETE /elder_care/rooms/remove', forRooms, remove],
  [
    'GET /elder_care/rooms/get_residents',
    'user',
    ({ world, user, input }: Call) => ({
      residents: world.residents
        .where({ room_id: input.room_id })
        .map((resident) => residentFor(world, resident, user)),
    }),
  ],
  [
    'GET /elder_care/rooms/get_switches',
    'user',
    (call: Call) => ({ switches: boxesIn(call.world, roomOf(call).id).map(controlCenter) }),
  ],
  [
    'GET /elder_care/residents/get_switches',
    'user',
    ({ world, input }: Call) => {
      // An unknown resident counts as one without a room; '0' means no room and gives an empty
      // list without a lookup.
      const roomId = world.residents.get(input.resident_id)?.room_id ?? '0';
      return { switches: roomId === '0' ? [] : boxesIn(world, roomId).map(controlCenter) };
    },
  ],
  ['POST /elder_care/rooms/remove_switch', 'user', (call: Call) => leaveRoom(call)],
  ['POST /elder_care/rooms/sub_rooms/remove_switch', 'user', (call: Call) => leaveSubRoom(call)],
  ['POST /elder_care/rooms/update_switch_sub_room', 'user', place],
  [
    'GET /elder_care/rooms/get_empty_sub_rooms',
    'user',
    (call: Call) => ({
      facility_sub_rooms: call.world.subRooms
        .where({ room_id: roomOf(call).id })
        .filter((subRoom) => !call.world.boxes.find({ sub_room_id: subRoom.id }))
        .map(({ id, name, type }) => ({ id, name, type })),
    }),
  ],
  [
    'GET /elder_care/rooms/get_switches_with_subrooms_and_devices',
    'user',
    (call: Call) =>
      boxesIn(call.world, roomOf(call).id).map((box) => ({
        facility_sub_room: { name: call.world.subRooms.get(box.sub_room_id)?.name ?? '' },
        devices: box.devices,
      })),
  ],
  ['GET /elder_care/rooms/get_sub_room_hub_settings', 'user', hubSettings],
  ['POST /elder_care/rooms/sub_room_hub_settings', 'user', saveHubSettings],
  ['GET /elder_care/residents/get_switches_configured_state', 'user', configuredStates],
];
