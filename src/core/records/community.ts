import type { CommaList, Id, Picture, WallClock } from './common';
import type { InvitedUser } from './user';

/** A community. Its default call permissions stand in it too, under the keys that `vcPrefsConfig` of the app configuration names. */
export type Facility = {
  id: Id;
  name: string;
  address?: string | null;
  zipcode?: string | null;
  email?: string | null;
  phone_number?: string | null;
  profile_picture?: Picture | null;
  /** Do not disturb, "HH:mm"; null: never set. */
  dnd_start?: string | null;
  dnd_end?: string | null;
  dnd_disabled?: boolean;
  /** Written back under `dnd_allow_calls_from`. */
  dnd_calls_from?: CommaList;
  allow_auto_connect?: CommaList;
  /** Seconds after midnight; -1 or empty: no report. */
  assist_report_time?: number | string;
  assist_reportee_types?: CommaList;
  assist_reportee_emails?: string[];
  /** "rovi|" or "custom|" and the line-up's id. */
  lineup?: string;
  [callPermission: string]: unknown;
};

/** A staff account of a community. */
export type FacilityAdmin = {
  access_levels?: string[] | null;
  user_detail: InvitedUser;
  has_signed_up?: boolean;
};

export type Group = {
  id: Id;
  name?: string;
  description?: string;
  total_members?: number | null;
  care_setting?: boolean;
  /** A public group, which has a chat. */
  chat?: boolean;
  /** New residents join by default. */
  add_new_resident?: boolean;
  profile_picture?: Picture | null;
  /** Unread chat messages, counted by the app. */
  msgCnt?: number;
};

/** A group with `care_setting`; a resident is in one at most. */
export type CareSetting = Group;

export type EventAttendee = {
  resident: { id: Id; name: string; profile_picture?: Picture | null };
  has_attended_event?: boolean;
};

export type communicationDoc = {
  id: Id;
  type: 'DINING' | 'CALENDAR' | 'PHOTOS';
  /** PDF, web address, dining menu of an outside provider, or CSV menu. */
  content_type: 'file' | 'url' | 'grove' | 'emenu' | 'file_csv';
  name?: string;
  url?: string;
  /** The stored file. */
  media?: { url?: string | null } | null;
  /** First and last day on which a PDF is shown. */
  start_date?: WallClock | null;
  end_date?: WallClock | null;
  /** CSV menus: date ranges, paired by position. */
  start_dates?: string[];
  end_dates?: string[];
  total_pages?: number;
  /** The care setting whose calendar holds it; 0: the whole community. */
  group_id?: Id | number | null;
  active?: boolean;
  is_connected?: boolean;
};
