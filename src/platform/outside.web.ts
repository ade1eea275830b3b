import { isOpenable } from './openable';
import type { Outside } from './outside.types';

export const outside: Outside = {
  async openUrl(url) {
    if (!isOpenable(url)) return false;
    const { onbeforeunload } = window;
    // The page stays, so nobody is asked whether to leave it.
    window.onbeforeunload = null;
    window.open(url, /^https?:/i.test(url) ? '_blank' : '_self', 'noopener');
    window.onbeforeunload = onbeforeunload;
    return true;
  },
  openNotificationSettings: async () => false,
};
