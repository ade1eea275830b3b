import type { CommaList, Id, WallClock } from './common';

export type RepeatRule = {
  type: 'Once' | 'Every Day' | 'Every Week' | 'Every 2 Weeks' | 'Every Month' | 'Every Year' | 'Custom';
  /** Only for "Custom". */
  custom_data?: { frequency: 'Daily' | 'Weekly'; every?: number | null; weekly_days?: string[] } | null;
};

/** Reminders, wellness checks, daily check-ins, events and saved announcements are all this record. */
export type Reminder = {
  id: number;
  label?: string | null;
  message?: string;
  /** Announcements: the name under which they were saved. */
  title?: string;
  /** The first run; of an event its notification, of a daily check-in its alert. */
  start_date?: WallClock;
  end_date?: WallClock | null;
  start_date_utc?: string;
  end_date_utc?: string | null;
  repeat_new?: RepeatRule | null;
  /** With the community's UTC offset, unlike the wall-clock dates. */
  next_exec_time?: string | null;
  last_exec_time?: string | null;
  expired?: boolean;
  disabled?: boolean;
  /** Set by the app: whether the reminder is on isn't known until it is read again. */
  uncertain?: boolean;
  /** Of the community, not of one resident. */
  global?: boolean;
  wellness_check?: boolean;
  daily_checkin?: boolean;
  special_announcement?: boolean;
  /** "Group": an event. */
  type?: string;
  event_start_date?: WallClock;
  event_end_date?: WallClock;
  /** Minutes from the announcement of an event, or the start of a check-in, to `start_date`. */
  alert?: number;
  second_alert?: string;
  /** Empty: no automated action. */
  action_command?: string;
  command_type?: 'tune_to_channel' | 'voice_search' | '';
  /** Channel number and name joined by ":", or the spoken command. */
  command_value?: string;
  action_trigger?: string;
  action_alert?: string;
  notify_type?: CommaList;
  /** Minutes; 0: never. */
  auto_dismiss?: number | string;
  other_phone_number?: string;
  send_to?: string;
  notification_receipts?: boolean;
  notification_receipts_family_default?: boolean;
  /** Seconds after the run; -1: only when it is dismissed. */
  initial_receipt_time?: number | string;
  /** Minutes after the run of a wellness check. */
  report_interval?: number;
  reportee_emails?: string[];
  final_reportee_emails?: string[];
  reportee_types?: string[];
  final_reportee_types?: string[];
  report_time?: string;
  is_in_dnd?: boolean;
  created_by?: string;
  created_by_name?: string;
  created_at_in_tz?: string;
  updated_by_name?: string;
  updated_at_in_tz?: string;
  photo_ack?: boolean;
  alert_frequency?: number | string;
  dci_owner_email?: string;
};

/** A "Stay in Touch" goal of the signed-in relative. */
export type sitReminder = {
  id: Id;
  message_type: 'video_call' | 'text/image';
  start_date: WallClock;
  repeat: RepeatRule;
  disable?: boolean;
};

export type sitGoalRequest = {
  residentId: Id;
  messageType: sitReminder['message_type'];
  startDate: WallClock;
  /** A `RepeatRule` as JSON text. */
  repeat: string;
  disable?: boolean;
};
