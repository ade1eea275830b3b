/** "denied": not granted, but the user may still be asked. "blocked": only the system's settings can change it. */
export type PermissionStatus = 'granted' | 'denied' | 'blocked' | 'unavailable';

export type PermissionKind = 'camera' | 'microphone' | 'notifications';

export interface DevicePermissions {
  status(kind: PermissionKind): Promise<PermissionStatus>;
  /** Shows the system's question when the choice is still open. */
  request(kind: PermissionKind): Promise<PermissionStatus>;
  /** Android asks before a call's sound may go to a wireless headset. */
  requestHeadsets(): Promise<unknown>;
  /** Opens the app's page in the system's settings; false where there is none to open. */
  openSettings(): boolean;
}
