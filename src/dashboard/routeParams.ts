declare module '@/core/routes/navigateTo' {
  interface RouteParams {
    FILTERED_RESIDENT_SCREEN: { ctx: 'unassigned_residents' | 'open_wellness_check' };
  }
}
export {};
