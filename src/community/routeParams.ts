import type { Id } from '@/core/records/common';

declare module '@/core/routes/navigateTo' {
  interface RouteParams {
    /** The selected community: nobody administers another. */
    FACILITY_PREFS: { id: Id; screen?: string; params?: object };
    COMMUNITY_ADMINS_SCREEN: OfKind;
    ADMIN_INVITE_SCREEN: OfKind;
    /** The resident whose contact is invited. */
    COMM_INVITE_EMAIL_SCREEN: { id: Id; name: string };
    /** An apartment or community space. Its screens get its id too. */
    ROOMS: OneRoom & { room_number?: string; screen?: string; params?: object };
    ROOM_INDEX: OneRoom;
  }
}

/** "manager": the administrators. */
interface OfKind {
  account_type: 'manager' | 'staff';
}

interface OneRoom {
  room_id: Id;
}
