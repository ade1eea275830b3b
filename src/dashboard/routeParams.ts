/**
 * Adds two dashboard routes to `RouteParams`; the empty export makes this a module, so the
 * declaration augments the existing one.
 */
declare module '@/core/routes/navigateTo' {
  interface RouteParams {
    RESIDENT_INDEX: {
      resident_id: string;
      video_call_nudge?: boolean;
      its_been_a_while_nudge_available?: boolean;
      dailyCheckinUpdateNotif?: boolean;
      stay_in_touch?: boolean;
    };
    FILTERED_RESIDENT_SCREEN: { ctx: 'unassigned_residents' | 'open_wellness_check' };
  }
}
export {};
