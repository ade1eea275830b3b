import type { Id } from '@/core/records/common';

declare module '@/core/routes/navigateTo' {
  interface RouteParams {
    RESIDENT_CONTROL_INDEX: {
      /** Steers a phone beside the TV. */
      controlPhone?: boolean;
      /** Begins with screenshots. */
      fallback?: boolean;
    };
    SCREENSHARE_CALLING_SCREEN: { residentId: Id; isEmergency: boolean };
    /** Who called: the user, or else the resident. */
    SCREENSHARE: { outgoing?: boolean };
  }
}
