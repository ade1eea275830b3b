/** Other apps and the phone's own settings. */
export interface Outside {
  /** Opens an address in the browser, the mail app or the dialler; resolves to false when it can't. */
  openUrl(url: string): Promise<boolean>;
  /** The phone's page on notifications; resolves to false where there is none. */
  openNotificationSettings(): Promise<boolean>;
}
