declare module '@/core/routes/navigateTo' {
  interface RouteParams {
    SET_RELATION_SCREEN: AskedFrom;
    RESIDENT_RELATION_SCREEN: AskedFrom;
    SET_NICK_NAME_SCREEN: AskedFrom & { relation?: string };
  }
}

interface AskedFrom {
  /** "res": opened from the resident's home. */
  ctx?: 'res';
}

export {};
