import type { Id } from '@/core/records/common';

declare module '@/core/routes/navigateTo' {
  interface RouteParams {
    SET_RELATION_SCREEN: AskedFrom;
    RESIDENT_RELATION_SCREEN: AskedFrom;
    SET_NICK_NAME_SCREEN: AskedFrom & { relation?: string };
    RESIDENT_SELECT_APMT: { mode: 'create' | 'edit'; residentName?: string };
    RESIDENT_GROUP_SELECT_SCREEN: { mode: 'create' | 'edit'; residentId?: Id; resident_id?: Id };
    /** The care setting of now, and the resident. */
    CARE_SETTING_SELECT_SCREEN: { cs_id?: Id; res_id: Id };
    /** The contact's own account. */
    RESIDENT_LINKED_ACCOUNTS_DETAILS: { id: Id | undefined };
    FACILITY_LINKED_ACCOUNTS_DETAILS: { id: Id | undefined };
    /** The resident. */
    CONTACT_INVITE_SCREEN: { id: Id | undefined };
    FACILITY_PREFS_VIDEO_CALL_PREFS: CallSettingsParams;
    RESIDENT_VIDEO_CALL_PREFS: CallSettingsParams;
  }
}

interface AskedFrom {
  /** "res": opened from the resident's home. */
  ctx?: 'res';
}

/** `ref`: another screen than the one beneath opened it, and gets the user back. */
interface CallSettingsParams {
  id?: Id;
  ctx?: 'resident-prefs' | 'facility-prefs';
  ref?: 'res-prefs' | 'lnkd-res-prefs';
}
