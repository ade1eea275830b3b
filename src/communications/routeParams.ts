/**
 * Types the parameters of CREATE_WEBPAGE_FAV_SCREEN for navigation; nothing runs.
 */
declare module '@/core/routes/navigateTo' {
  interface RouteParams {
    CREATE_WEBPAGE_FAV_SCREEN: { mode: 'create' | 'edit' };
  }
}

/**
 * Makes this a module, so that the block above extends the existing one.
 */
export {};
