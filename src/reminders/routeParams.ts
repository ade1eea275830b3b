interface OfReview {
  /** Opened to change one thing. */
  ref?: 'review';
}

declare module '@/core/routes/navigateTo' {
  interface RouteParams {
    /** Those of the other steps are the same. */
    REMINDER_CREATE_V2: OfReview;
    REMINDER_NAVIGATOR_V2: { type?: 'reminders' | 'wellness' };
  }
}

export {};
