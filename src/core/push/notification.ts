import { log } from '@/core/logging/log';
import { callScreen } from '@/platform/callScreen';
import type { CallScreenRouter } from '@/platform/callScreen.types';
import { pushes } from '@/platform/pushes';
import type { LocalNotice } from '@/platform/pushes.types';

let stopListening: (() => void) | undefined;

const named =
  <Args extends unknown[], Result>(name: string, work: (...args: Args) => Result) =>
  (...args: Args) => {
    log.debug(`NotificationA::${name}`);
    return work(...args);
  };

/** The phone's call screen and notices, for all areas. Without a call screen its members do nothing. */
export const Notification = {
  /** One router at a time hears of the call screen's events: the newest. */
  addListeners: named('addListeners', (router: CallScreenRouter) => {
    stopListening?.();
    stopListening = callScreen?.listen(router);
  }),
  removeListeners: named('removeListeners', () => {
    stopListening?.();
    stopListening = undefined;
  }),
  endCall: named('endCall', (id: string) => callScreen?.end(id)),
  localNotification: named('localNotification', (notice: LocalNotice) => {
    pushes.show(notice).catch((error: unknown) => log.error('NotificationA::localNotification', error));
  }),
  getNotificationRegisteredEvent: named('getNotificationRegisteredEvent', () => undefined),
  getNotificationReceivedEvent: named('getNotificationReceivedEvent', () => undefined),
  /** The badge stays as the phone has it. */
  setNotificationBadgeCnt: named('setNotificationBadgeCnt', (_count: number) => undefined),
};
