import type { Id, Picture } from './common';

/** "admin", "staff", "manager", "cms_admin" work for a community; "relative" is family. The case varies: ask `core/access/roles`. */
export type UserRole = string;

/** A community of the signed-in user. */
export type UserCommunity = {
  id: Id;
  name: string;
  /** Short name, only for labels such as "(EST)". */
  zone?: string;
  /** IANA name, for every computation. */
  time_zone?: string;
  roles: UserRole[];
  profile_picture?: Picture | null;
  /** Each care setting has a calendar of its own. */
  care_setting_calendar?: boolean | null;
};

export type NudgeFields = {
  video_call_nudge_link_uuid?: string;
  reminder_nudge_link_uuid?: string;
  daily_checkin_nudge_link_uuid?: string;
  video_call_nudge_available?: boolean;
  reminder_nudge_available?: boolean;
  daily_checkin_nudge_available?: boolean;
  user_feedback_nudge_available?: boolean;
  stay_in_touch_nudge_available?: boolean;
  its_been_a_while_nudge_available?: boolean;
};

/** The user as the phone stores them. Holds the session token: never log it. */
export type authUser = NudgeFields & {
  facility_id?: Id;
  facility_name?: string;
  facilities?: Pick<UserCommunity, 'id' | 'name' | 'roles'>[];
  id?: Id;
  role?: UserRole;
  user_name?: string;
  email?: string;
  first_name?: string;
  last_name?: string;
  mobile_number?: string;
  access_token?: string;
  auth_token?: string;
  /** 0 until the first set-up is complete. */
  launch_count?: number;
};

/** The signed-in user, as every screen reads them. */
export type profile = Omit<authUser, 'facilities' | 'id'> & {
  id: Id;
  name?: string;
  facilities?: UserCommunity[];
  /** `uri` equals `url`, or is a picture of this phone that was just saved. */
  profile_picture?: (Picture & { uri?: string | null }) | null;
  receive_sms_missed_call?: boolean;
  receive_email_missed_call?: boolean;
  /** The profile is still to be completed. */
  firstTime?: boolean;
};

/** Someone else's account: a relative's or a colleague's. */
export type InvitedUser = {
  id?: Id;
  name?: string;
  first_name?: string;
  last_name?: string;
  email?: string;
  mobile_number?: string;
  profile_picture?: Picture | null;
  /** Empty while the invitation is pending. */
  confirmed_at?: string | null;
};
