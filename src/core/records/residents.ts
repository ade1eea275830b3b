import type { CommaList, Id, Picture, Seconds } from './common';
import type { RemoteConfiguration } from './rooms';
import type { InvitedUser } from './user';

/** A value of `USAGE_MODE`. */
export type UsageMode = 'ALL_FEATURES' | 'PASSIVE' | 'SIMPLIFIED_PASSIVE_OLD' | 'SIMPLIFIED_PASSIVE';

export type Resident = RemoteConfiguration & {
  id: Id;
  /** Family users: their link to the resident. */
  uuid?: string;
  /** Family users see their own nickname here, if they gave one. */
  name: string;
  nick_name?: string | null;
  profile_picture?: Picture | null;
  /** "0": no apartment. */
  room_id?: Id;
  /** The landline ("Home Phone"). */
  mobile_number?: string | null;
  /** The mobile phone, for text messages. */
  phone_number?: string | null;
  email?: string | null;
  emergency_contact_name?: string | null;
  emergency_contact_number?: string | null;
  active?: boolean;
  usage_mode?: UsageMode;
  /** 0 nothing due, 1 the home asks the resident's admin, 2 the set-up runs after an installation. Also comes as text. */
  usage_mode_modal?: number | string;
  reminder_preferences?: CommaList;
  video_call_preferences?: CommaList;
  /** Kinds of caller whose calls connect without an answer. */
  allow_auto_connect?: CommaList;
  unresolved_assist_requests?: number;
  relation_family?: string | null;
  care_setting_id?: Id | null;
};

/** What a family user may do for a resident. */
type LinkPermissions = {
  family_invites?: boolean;
  allow_video_call?: boolean;
  control_tv?: boolean;
  manage_favs?: boolean;
  set_reminders?: boolean;
  daily_checkin?: boolean;
  drop_in?: boolean;
};

/** A resident as a family user sees them. */
export type LinkedResident = Resident &
  LinkPermissions & {
    /** The user's own calls connect without an answer; `allow_auto_connect` is the resident's list of kinds. */
    allow_auto_connect_bool?: boolean;
    /** The user administers the resident's contacts. */
    admin?: boolean;
    /** The user owns the resident's account. */
    primary_admin?: boolean;
    resident_name?: string;
  };

/** What a family user's list of residents holds per link; the app makes `LinkedResident` of it. */
export type ResidentRelation = LinkPermissions & {
  uuid: string;
  resident: Resident;
  allow_auto_connect?: boolean;
  admin?: boolean;
  owner?: boolean;
  nick_name?: string | null;
  relation_family?: string | null;
};

/** The link between a user account and a resident. */
export type Relative = {
  uuid: string;
  admin?: boolean;
  /** The resident's primary admin. */
  owner?: boolean;
  family_invites?: boolean;
  invited_by_current_user?: boolean;
  invited_by_name?: string;
  invited_by_type?: string;
  daily_checkin?: boolean;
  last_online?: Seconds | null;
  user: InvitedUser;
  /** Only in the community's own contact list. */
  residents?: Resident[];
};

export type RelativePermission = { key: string; title: string; sub_title?: string; value: boolean };
