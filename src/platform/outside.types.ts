/** Other apps and the phone's own settings. */
export interface Outside {
  /** Opens an address in the browser, the mail app or the dialler; resolves to false when it can't. */
  openUrl(url: string): Promise<boolean>;
  /** The app's own page in the phone's settings; browsers have none and explain where to look. */
  openAppSettings(): void;
  openNotificationSettings(): void;
}
