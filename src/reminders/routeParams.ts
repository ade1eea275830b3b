interface OfReview {
  /** Opened to change one thing. */
  ref?: 'review';
}

declare module '@/core/routes/navigateTo' {
  interface RouteParams {
    /** Those of the other steps are the same. */
    REMINDER_CREATE_V2: OfReview;
    REMINDER_NAVIGATOR_V2: { type?: 'reminders' | 'wellness' };
    /** The accounts for the final report alone, or for the ones before it. */
    STATUS_REPORT_ADMIN_SCREEN: { finalReport?: boolean };
    SPECIAL_ANNOUNCEMENT_SCREEN: { mode?: 'edit' };
    REMINDER_FILTER_SCREEN: { ctx: 'public-reminders'; activeTab: 'reminders' | 'wellness' };
  }
}

export {};
