import type { Id } from '@/core/records/common';

declare module '@/core/routes/navigateTo' {
  interface RouteParams {
    /** The selected community: nobody administers another. */
    FACILITY_PREFS: { id: Id; screen?: string; params?: object };
  }
}
