import { pictureOf } from '../pictures/pictures';
import { seconds } from './clock';
import { callFlags, packages } from './community';
import type { Account, Box, Community, Link, Resident, Role, Room } from './records';
import type { World } from './world';

export const addCommunity = (
  world: World,
  name: string,
  kind: keyof typeof packages,
  settings: Record<string, unknown> = {},
): Community =>
  world.communities.add({
    name,
    zone: 'EST',
    time_zone: 'America/New_York',
    picture: pictureOf(name),
    ...structuredClone(packages[kind]),
    telsStatus: 'disconnected',
    settings: {
      address: '',
      zipcode: '',
      email: '',
      phone_number: '',
      dnd_start: '21:00',
      dnd_end: '07:00',
      dnd_disabled: false,
      dnd_calls_from: 'FAMILY',
      allow_auto_connect: 'FAMILY',
      assist_report_time: 61200,
      assist_reportee_types: 'ALL_ADMINS',
      assist_reportee_emails: [],
      lineup: '',
      ...Object.fromEntries(Object.keys(callFlags).map((flag) => [flag, true])),
      ...settings,
    },
  });

export const addAccount = (world: World, name: string, email: string, fields: Partial<Account> = {}): Account => {
  const [first_name = '', ...rest] = name.split(' ');
  return world.accounts.add({
    email,
    first_name,
    last_name: rest.join(' '),
    mobile_number: '',
    password: 'velmora-2468',
    picture: pictureOf(name),
    confirmed_at: '2026-01-05T15:00:00Z',
    launch_count: 1,
    receive_sms_missed_call: false,
    receive_email_missed_call: true,
    nudges: {},
    seenFeatures: [],
    ...fields,
  });
};

export const addStaff = (
  world: World,
  community: Community,
  role: Exclude<Role, 'relative'>,
  name: string,
  email: string,
  fields?: Partial<Account>,
) => {
  const account = world.accounts.find({ email }) ?? addAccount(world, name, email, fields);
  world.memberships.add({ community_id: community.id, account_id: account.id, role });
  return account;
};

export const addRoom = (world: World, community: Community, number: string, fields: Partial<Room> = {}): Room =>
  world.rooms.add({
    community_id: community.id,
    type: 'Resident',
    number,
    display_name: `Apartment ${number}`,
    picture: '',
    notification_preferences: '',
    phone_number: '',
    extras: { remote_configuration_standard: '', guide_button: '', guide_button_roku: '' },
    ...fields,
  });

export const addSpace = (world: World, community: Community, name: string, fields: Partial<Room> = {}): Room =>
  addRoom(world, community, '', {
    type: 'Community',
    display_name: name,
    picture: pictureOf(name),
    notification_preferences: 'TV_ON',
    ...fields,
  });

export const addResident = (
  world: World,
  community: Community,
  name: string,
  room?: Room,
  fields: Partial<Resident> = {},
): Resident => {
  const id = fields.id ?? world.residents.nextId();
  return world.residents.add({
    id,
    community_id: community.id,
    name,
    picture: pictureOf(name),
    room_id: room?.id ?? '0',
    mobile_number: '',
    phone_number: '',
    email: '',
    emergency_contact_name: '',
    emergency_contact_number: '',
    active: true,
    usage_mode: 'ALL_FEATURES',
    usage_mode_modal: 0,
    reminder_preferences: 'REMINDERS,REMOTE_CHIME',
    video_call_preferences: Object.values(callFlags).join(','),
    allow_auto_connect: 'FAMILY',
    connect_code: `V${id}T${Number(id) % 9}`,
    extras: { remote_configuration_standard: '', guide_button: '', guide_button_roku: '' },
    healthySittingMinutes: 120,
    ...fields,
  });
};

/** A TV box, online and in order; `state` says what is different about it. */
export const addBox = (
  world: World,
  room: Room,
  place: string,
  state: Record<string, unknown> = {},
  fields: Partial<Box> = {},
): Box => {
  const subRoom = world.subRooms.add({ room_id: room.id, name: place, type: room.type });
  const number = Number(world.boxes.nextId());
  const mac = `02:5e:10:00:0${Math.floor(number / 100)}:${String(number % 100).padStart(2, '0')}`;
  return world.boxes.add({
    id: String(number),
    community_id: room.community_id,
    room_id: room.id,
    sub_room_id: subRoom.id,
    online: true,
    name: `${place} TV`,
    sn: `ZK2-26-${number}77`,
    mac_ethernet: mac,
    pin: String(number * 1013)
      .padStart(6, '0')
      .slice(-6),
    devices: [
      { port: 0, device_name: 'Roku', category: 'streaming' },
      { port: 1, device_name: 'Cable box', category: 'STB' },
    ],
    ...fields,
    state: { ...healthyState(number, mac), ...state },
  });
};

const healthyState = (number: number, mac: string) => ({
  model: 'Zorvek',
  release_version: 'v9.4.2',
  board_revision: 'K5',
  updated_at_timestamp: seconds() - 90,
  current_state: 0,
  power_state: 1,
  sink_pa: '1000',
  in_built_mic: 1,
  calibrated_vol: 42,
  video_camera_connected: 1,
  camera_info: { model: 'VelmoraTV Cam', serial_number: `VC${number}021` },
  remote_battery_level: 84,
  remote_control_details: {
    rcu_conn_state: 5,
    rcu_variant: 9,
    bt_address: mac.replace('02:5e', '02:5f'),
    rcu_sw_version: '3.1.8',
    battery_level: 84,
  },
  network_info: {
    nw_name: 'MapleCourt',
    nw_strength: 4,
    mac_id: mac,
    ip_address: `10.20.3.${number % 250}`,
    nw_gateway: '10.20.3.1',
    nw_dns_servers: '10.20.3.1',
    nw_netmask: '255.255.255.0',
  },
  devices: [
    { device_port: 0, device_id: 'roku', device_name: 'Roku' },
    { device_port: 1, device_id: 'stb', device_name: 'Cable box' },
    { device_port: 2, device_id: 'not_conn', device_name: '' },
    { device_port: 8, device_id: 'tv', device_name: 'TV' },
  ],
  msp_id: `SP${number}`,
  msp_model: 'WIFI',
  msp_status: 1,
  msp_switch_state: 1,
  msp_callibration: { cold: 11, hot: 64, off: 1 },
  msp_fw_version: '2.0.6',
  msp_nw_name: 'MapleCourt',
  msp_nw_strength: 4,
  msp_mac: mac.replace('02:5e', '02:60'),
  msp_ip_address: `10.20.4.${number % 250}`,
  msp_gateway: '10.20.4.1',
  msp_dns_servers: '10.20.4.1',
  msp_subnet_mask: '255.255.255.0',
});

const linkPermissions = {
  family_invites: true,
  allow_auto_connect: true,
  allow_video_call: true,
  control_tv: true,
  manage_favs: true,
  set_reminders: true,
  daily_checkin: false,
  drop_in: true,
};

export const addLink = (world: World, account: Account, resident: Resident, fields: Partial<Link> = {}): Link => {
  const count = Number(world.links.nextId());
  return world.links.add({
    id: `5d0c7a10-4e1b-4c52-9a6e-${String(count).padStart(12, '0')}`,
    account_id: account.id,
    resident_id: resident.id,
    owner: false,
    admin: false,
    nick_name: '',
    relation_family: '',
    invited_by: '',
    last_online: seconds() - count * 5400,
    nudges: [],
    ...fields,
    permissions: { ...linkPermissions, ...fields.permissions },
  });
};
