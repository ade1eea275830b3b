import { isOpenable } from './openable';
import type { Outside } from './outside.types';

const explain = (what: string) => window.alert(`Open your browser's settings for this site to change ${what}.`);

export const outside: Outside = {
  async openUrl(url) {
    if (!isOpenable(url)) return false;
    window.open(url, /^https?:/i.test(url) ? '_blank' : '_self', 'noopener');
    return true;
  },
  openAppSettings: () => explain('its access to your camera and microphone'),
  openNotificationSettings: () => explain('how it notifies you'),
};
