import { restoreEnvironment } from '@/core/http/clients';
import { log } from '@/core/logging/log';
import { callScreen } from '@/platform/callScreen';
import type { CallScreenRouter } from '@/platform/callScreen.types';
import { pushes } from '@/platform/pushes';
import type { LocalNotice } from '@/platform/pushes.types';

import { openPush, pushInBackground, pushInForeground } from './receivePush';
import { registerDevice } from './registerDevice';

const callScreenOptions = {
  appName: 'VelmoraTV',
  permission: {
    title: 'Permissions required',
    text: 'This application needs to access your phone accounts',
    cancel: 'Cancel',
    accept: 'ok',
  },
  service: { channelName: 'Foreground service for my app', title: 'VelmoraTV is running on background' },
};

const report = (text: string) => (error: unknown) => log.error(text, error);

let router: CallScreenRouter | undefined;
let stopListening: (() => void) | undefined;
let prepareForCalls = async () => {};
/** Who answers while the app is still starting must not be missed: what nobody deals with yet is kept. */
const kept: Parameters<CallScreenRouter>[] = [];

const listen = () => {
  stopListening ??= callScreen?.listen((...event) => {
    if (router) {
      router(...event);
      return;
    }
    kept.push(event);
    // A call may have started the app without its start-up. Only the token for pushes has time until somebody signs in.
    if (event[0] !== 'register') prepareForCalls().catch(report('NotificationA:: nobody can answer the call'));
  });
};

const named =
  <Args extends unknown[], Result>(name: string, work: (...args: Args) => Result) =>
  (...args: Args) => {
    log.debug(`NotificationA::${name}`);
    return work(...args);
  };

/** The phone's call screen and notices, for all areas. Without a call screen its members do nothing. */
export const Notification = {
  /**
   * Called once, when the app's code is loaded: a push may have started it without any screen. What it takes to deal
   * with a call is loaded then.
   */
  setup: named('setup', (loadCalls: () => Promise<unknown>) => {
    prepareForCalls = async () => {
      await restoreEnvironment();
      await loadCalls();
    };
    listen();
    callScreen
      ?.setup(callScreenOptions)
      .then((result) => log.debug('The call screen is set up', result))
      .catch(report('NotificationA::setup'))
      .finally(() => callScreen?.setAvailable());
    pushes.start({
      token: (token) => void registerDevice(token).catch(report('registerFirebase:::')),
      inForeground: pushInForeground,
      inBackground: (push) => pushInBackground(push, loadCalls),
      opened: openPush,
      failed: report('NotificationA:: no pushes'),
    });
  }),
  /** One router at a time hears of the call screen's events: the newest. */
  addListeners: named('addListeners', (newest: CallScreenRouter) => {
    router = newest;
    listen();
    for (const event of kept.splice(0)) newest(...event);
  }),
  removeListeners: named('removeListeners', () => {
    stopListening?.();
    router = stopListening = undefined;
  }),
  endCall: named('endCall', (id: string) => callScreen?.end(id)),
  localNotification: named('localNotification', (notice: LocalNotice) => {
    pushes.show(notice).catch(report('NotificationA::localNotification'));
  }),
  getNotificationRegisteredEvent: named('getNotificationRegisteredEvent', () => undefined),
  getNotificationReceivedEvent: named('getNotificationReceivedEvent', () => undefined),
  /** The badge stays as the phone has it. */
  setNotificationBadgeCnt: named('setNotificationBadgeCnt', (_count: number) => undefined),
};
