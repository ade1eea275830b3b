import type { Row } from './table';

export type Role = 'admin' | 'manager' | 'staff' | 'relative';

export interface Account extends Row {
  email: string;
  first_name: string;
  last_name: string;
  mobile_number: string;
  password: string;
  picture: string;
  confirmed_at: string | null;
  launch_count: number;
  receive_sms_missed_call: boolean;
  receive_email_missed_call: boolean;
  /** Due nudges by name, each with the link it is about. */
  nudges: Record<string, string>;
  seenFeatures: string[];
}

export interface Community extends Row {
  name: string;
  /** Short zone name as the app prints it, and the IANA zone it computes with. */
  zone: string;
  time_zone: string;
  picture: string;
  /** The community record's other fields, as the settings screens read and write them. */
  settings: Record<string, unknown>;
  modules: string[];
  flags: Record<string, boolean>;
  telsStatus: string;
}

export interface Membership extends Row {
  community_id: string;
  account_id: string;
  role: Exclude<Role, 'relative'>;
}

export interface Resident extends Row {
  community_id: string;
  name: string;
  picture: string;
  room_id: string;
  mobile_number: string;
  phone_number: string;
  email: string;
  emergency_contact_name: string;
  emergency_contact_number: string;
  active: boolean;
  usage_mode: string;
  usage_mode_modal: number;
  reminder_preferences: string;
  video_call_preferences: string;
  allow_auto_connect: string;
  connect_code: string;
  /** Remote configuration and whatever else the forms save with a resident. */
  extras: Record<string, string>;
  healthySittingMinutes: number;
}

export interface Room extends Row {
  community_id: string;
  type: 'Resident' | 'Community';
  number: string;
  display_name: string;
  picture: string;
  notification_preferences: string;
  phone_number: string;
  extras: Record<string, string>;
}

export interface SubRoom extends Row {
  room_id: string;
  name: string;
  type: string;
}

export interface Box extends Row {
  community_id: string;
  /** Empty while the box stands in no apartment. */
  room_id: string;
  sub_room_id: string;
  online: boolean;
  name: string;
  sn: string;
  mac_ethernet: string;
  pin: string;
  /** The state document without the fields above. */
  state: Record<string, unknown>;
  devices: { port: number; device_name: string; category: string }[];
  /** Only while the box is being installed: how far the family is with the questions about it. */
  install?: { step: string; installation_type: string };
}

/** What ties a family account to a resident; its id is the link's uuid. */
export interface Link extends Row {
  account_id: string;
  resident_id: string;
  owner: boolean;
  admin: boolean;
  nick_name: string;
  relation_family: string;
  permissions: Record<string, boolean>;
  invited_by: string;
  last_online: number;
  nudges: string[];
}

export interface ChatContact {
  id: string;
  name: string;
  profile_picture: { url: string };
  type: string;
}

export interface ChatRoom extends Row {
  community_id: string;
  type: 'Private' | 'Group';
  creator_type: 'ChatContact' | 'AssistRequestChat' | 'Group';
  name: string;
  /** Contact ids of everyone who reads along. */
  members: string[];
  subject_id: string;
  /** Per contact: the last message read, the last missed call seen, the last request for a call that was cleared. */
  read: Record<string, number>;
  callsSeen: Record<string, number>;
  cleared: Record<string, number>;
  settings: { auto_connect_ring_time: number | null; turn_on_tv_camera: boolean; facility_sub_room_id: string };
}

export interface Message extends Row {
  chat_room_id: string;
  chat_contact_id: string;
  chat_contact_name: string;
  sender_name: string;
  message_type: string;
  message_sub_type: string;
  message_body: string;
  created_at: number;
  group_id: string;
  media: { url: string; thumbnail_url: string; duration: number };
  started_at: number;
  ended_at: number;
  video_call_status: string;
  emergency: boolean;
  notify_type: string;
  assist_tile_id: string;
  assist_tile_name: string;
  resolved_by: string;
  is_deleted: boolean;
  opened: boolean;
  facility_id: string;
  selected: boolean;
}
