declare module '@/core/routes/navigateTo' {
  interface RouteParams {
    MORE_INFORMATION: { resident_name?: string };
  }
}
export {};
