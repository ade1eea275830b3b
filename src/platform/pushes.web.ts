import type { PushHandlers, Pushes } from './pushes.types';

let handlers: PushHandlers | undefined;

/** Pushes reach phones only. In a browser the app hears everything by socket while it is open, and may show notices. */
export const pushes: Pushes = {
  start(given) {
    handlers = given;
  },
  async show({ id, title, message, userInfo, playSound = true }) {
    if (!('Notification' in window) || Notification.permission !== 'granted') return false;
    try {
      const notice = new Notification(title, { body: message, tag: id, silent: !playSound });
      notice.onclick = () => {
        window.focus();
        notice.close();
        handlers?.opened({ data: userInfo, notification: { title, body: message } });
      };
      return true;
    } catch {
      return false; // Mobile browsers let only service workers notify.
    }
  },
};
