import type { Id } from '@/core/records/common';
import type { UsageMode } from '@/core/records/residents';

interface Mode {
  resident_id?: Id;
  /** The one to begin with, or the one that is being set up. */
  usage_mode?: UsageMode;
  /** "intro": after an installation. */
  ctx?: 'intro' | 'edit';
}

declare module '@/core/routes/navigateTo' {
  interface RouteParams {
    RESIDENT_CC_DETAILS: {
      res_id?: Id;
      room_id?: Id;
      switch_id: Id;
      title: string;
      activeTab?: 'details' | 'settings';
    };
    APARTMENT_CC_DETAILS: { room_id: Id; switch_id: Id; title?: string; contact_id?: Id };
    /** "comm-space": of a community space, which has rooms of its own. */
    EDIT_ROOM_CONTROL_CENTER: { ctx?: 'comm-space' | 'apartment'; room_id?: Id };
    USAGE_MODE_SELECT_SCREEN: Mode;
    PASSIVE_MODE_NOT_CONFIGURED_SCREEN: Mode;
    MORE_ABOUT_PASSIVE_MODE_SCREEN: { resident_id: Id; isZorvek: boolean };
  }
}
