import { atNextPress } from './nextPress';
import type { DevicePermissions, PermissionStatus } from './permissions.types';

const names: Record<PermissionState | NotificationPermission, PermissionStatus> = {
  granted: 'granted',
  prompt: 'denied',
  default: 'denied',
  denied: 'blocked',
};

const mayNotify = () => 'Notification' in window;
const hasDevices = () => Boolean(navigator.mediaDevices?.getUserMedia);

async function deviceStatus(name: 'camera' | 'microphone'): Promise<PermissionStatus> {
  if (!hasDevices()) return 'unavailable';
  try {
    return names[(await navigator.permissions.query({ name: name as PermissionName })).state];
  } catch {
    return 'denied'; // Some browsers tell only when they are asked for the device itself.
  }
}

async function requestDevice(name: 'camera' | 'microphone'): Promise<PermissionStatus> {
  if (!hasDevices()) return 'unavailable';
  try {
    const stream = await navigator.mediaDevices.getUserMedia(name === 'camera' ? { video: true } : { audio: true });
    for (const track of stream.getTracks()) track.stop();
    return 'granted';
  } catch (error) {
    const reason = (error as DOMException).name;
    if (reason === 'NotFoundError') return 'unavailable';
    if (reason === 'NotReadableError') return 'granted'; // Allowed, but in use elsewhere.
    return (await deviceStatus(name)) === 'blocked' ? 'blocked' : 'denied';
  }
}

/** Some browsers don't show the question unless somebody has just pressed something. */
async function requestNotices(): Promise<PermissionStatus> {
  if (!mayNotify()) return 'unavailable';
  if (Notification.permission === 'default' && navigator.userActivation?.isActive === false)
    await new Promise<void>(atNextPress);
  await Notification.requestPermission();
  // Not its answer: the question may have stood open while the user allowed it in the settings.
  return names[Notification.permission];
}

export const devicePermissions: DevicePermissions = {
  async status(kind) {
    if (kind !== 'notifications') return deviceStatus(kind);
    return mayNotify() ? names[Notification.permission] : 'unavailable';
  },
  request: (kind) => (kind === 'notifications' ? requestNotices() : requestDevice(kind)),
  requestHeadsets: async () => undefined,
  openSettings: () => false,
};
