import type { Id } from '@/core/records/common';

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
    EDIT_ROOM_CONTROL_CENTER: { ctx?: 'comm-space' | 'apartment' };
  }
}
