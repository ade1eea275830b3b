import type { Row } from './table';

export interface RepeatRule {
  type: 'Once' | 'Every Day' | 'Every Week' | 'Every 2 Weeks' | 'Every Month' | 'Every Year' | 'Custom';
  custom_data?: { frequency: 'Daily' | 'Weekly'; every: number | null; weekly_days?: string[] };
}

/** Reminders, wellness checks, daily check-ins, quick announcements and events. */
export interface Reminder extends Row {
  community_id: string;
  /** "Resident:<id>", "Room:<id>", "Group:<id>"; `send_to` among the fields may reach everyone instead. */
  subscribers: string[];
  disabled: boolean;
  created_by: string;
  updated_by: string;
  /** What the forms send and the screens read, as one record. */
  fields: { label: string; start_date: string; repeat_new: RepeatRule } & Record<string, unknown>;
  /** Family accounts that want to hear when it was sent and acted on. */
  notify: string[];
  /** When it last ran, also outside its own times. */
  ran?: string;
  /** Of an event: the residents who came. */
  attended?: string[];
}

/** One run of a reminder for one resident. Times are ISO texts with an offset. */
export interface Execution extends Row {
  reminder_id: string;
  resident_id: string;
  at: string;
  status: string;
  cleared_at: string;
  cleared_by: string;
  message: string;
  photo_status: string;
  picture: string;
  /** What the family reads of it in their chats. */
  messages?: { id: string; account: string }[];
}

export interface Group extends Row {
  community_id: string;
  name: string;
  description: string;
  care_setting: boolean;
  chat: boolean;
  add_new_resident: boolean;
  picture: string;
  members: string[];
}

export interface AssistTile extends Row {
  community_id: string;
  name: string;
  type: string;
  tied_to: string;
  response_message: string;
  show_to: string;
  is_deleted: boolean;
  position: number;
  managers: string[];
  subscribers: string[];
}

export interface TileResponse extends Row {
  assist_tile_id: string;
  response: string;
  position: number;
}

export interface AssistRequest extends Row {
  community_id: string;
  resident_id: string;
  room_id: string;
  assist_tile_id: string;
  assist_tile_response_id: string;
  message: string;
  status: string;
  closed: boolean;
  closed_by: string;
  created_at: string;
  updated_at: string;
  assignee_id: string;
  chat_room_id: string;
}

export interface FeedItem extends Row {
  sub_room_id: string;
  event_type: string;
  event_time: string;
  event_start_time?: string;
  triggered_by: string;
  other_info: string;
  media?: { url: string; thumbnail_url: string };
  count: number;
  feedback_added: boolean;
  media_deleted_at: string;
  media_deleted_by: string;
}

/** A relative's goal to call or to write, for one resident. */
export interface Goal extends Row {
  account_id: string;
  resident_id: string;
  message_type: string;
  start_date: string;
  repeat: RepeatRule;
  disable: boolean;
}

export interface Document extends Row {
  community_id: string;
  type: string;
  content_type: string;
  name: string;
  url: string;
  media: string;
  start_date: string;
  end_date: string;
  total_pages: number;
  /** The days of a dining menu in a table, from first to last. */
  start_dates: string[];
  end_dates: string[];
  group_id: string;
  /** It says what the TVs take for its tab and care setting, even once it is archived. */
  active: boolean;
  archived: boolean;
  /** An outside provider's menu. */
  is_connected: boolean;
}

export interface WebPage extends Row {
  community_id: string;
  name: string;
  url: string;
  active: boolean;
}
