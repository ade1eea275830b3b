import { isOpenable } from './openable';
import type { Outside } from './outside.types';

export const outside: Outside = {
  async openUrl(url) {
    if (!isOpenable(url)) return false;
    window.open(url, /^https?:/i.test(url) ? '_blank' : '_self', 'noopener');
    return true;
  },
  openNotificationSettings: async () => false,
};
