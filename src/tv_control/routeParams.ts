declare module '@/core/routes/navigateTo' {
  interface RouteParams {
    /** Also asks what went wrong. */
    VANTIX_FEEDBACK_SCREEN: { showReasons?: boolean };
  }
}
export {};
