import * as Notifications from 'expo-notifications';
import { defineTask } from 'expo-task-manager';
import { AppState, Platform } from 'react-native';

import type { Push, PushHandlers, Pushes } from './pushes.types';

const TASK = 'pushes';

/**
 * When a push has been dealt with, Android stops the timers of an app in the background, and soon ends one without a
 * window. A call rings for up to 42 seconds, and who has answered it may have to open the app by hand.
 */
const CALL_TAKES = 60_000;

const isPush = (trigger: Notifications.NotificationTrigger): trigger is Notifications.PushNotificationTrigger =>
  trigger !== null && 'type' in trigger && trigger.type === 'push';

function pushOf({ request: { content, trigger } }: Notifications.Notification): Push {
  // iOS keeps a push's own fields apart.
  const data = (isPush(trigger) && trigger.payload) || content.data;
  return {
    data: data as Push['data'],
    notification: { title: content.title ?? undefined, body: content.body ?? undefined },
  };
}

// What the app itself shows, it shows at any time; for a push in the foreground it has ways of its own.
Notifications.setNotificationHandler({
  async handleNotification({ request }) {
    const shows = !isPush(request.trigger);
    return { shouldShowBanner: shows, shouldShowList: shows, shouldPlaySound: shows, shouldSetBadge: false };
  },
});

/** In the foreground a push comes here if it has no text to show, else to the listener; in the background always here. */
function handleTask({ inForeground, inBackground }: PushHandlers) {
  defineTask<Notifications.NotificationTaskPayload>(TASK, async ({ data: message }) => {
    if (!message || 'actionIdentifier' in message) return;
    const push: Push = {
      data: message.data as Push['data'],
      notification: (message.notification ?? undefined) as Push['notification'],
    };
    if (AppState.currentState !== 'active') {
      await inBackground(push);
      if (Platform.OS === 'android' && push.data?.type === 'VIDEO_CALL')
        await new Promise<void>((resolve) => setTimeout(resolve, CALL_TAKES));
    } else if (!message.notification) inForeground(push);
  });
  return Notifications.registerTaskAsync(TASK);
}

function followTaps({ opened }: PushHandlers) {
  let latest = '';
  const open = ({ notification }: Notifications.NotificationResponse) => {
    const id = `${notification.request.identifier} ${notification.date}`;
    // The tap that started the app may be told twice.
    if (id === latest) return;
    latest = id;
    Notifications.clearLastNotificationResponse();
    opened(pushOf(notification));
  };
  Notifications.addNotificationResponseReceivedListener(open);
  const started = Notifications.getLastNotificationResponse();
  if (started) open(started);
}

async function register({ token }: PushHandlers) {
  await Notifications.setNotificationChannelAsync('default', {
    name: 'Notifications',
    importance: Notifications.AndroidImportance.HIGH,
  });
  // On Android the call screen's questions include this one; a second would cancel them.
  if (Platform.OS === 'ios')
    await Notifications.requestPermissionsAsync({ ios: { allowAlert: true, allowBadge: true, allowSound: true } });
  Notifications.addPushTokenListener(({ data }) => token(String(data)));
  token(String((await Notifications.getDevicePushTokenAsync()).data));
}

/** A push may have started the app without a screen, on which the permission could be asked for. */
function whenShown(work: () => void) {
  if (AppState.currentState === 'active') {
    work();
    return;
  }
  const listener = AppState.addEventListener('change', (state) => {
    if (state !== 'active') return;
    listener.remove();
    work();
  });
}

export const pushes: Pushes = {
  start(handlers) {
    handleTask(handlers).catch(handlers.failed);
    Notifications.addNotificationReceivedListener((notification) => {
      const push = pushOf(notification);
      const { title, body } = push.notification ?? {};
      if (isPush(notification.request.trigger) && (title || body)) handlers.inForeground(push);
    });
    followTaps(handlers);
    whenShown(() => void register(handlers).catch(handlers.failed));
  },
  async show({ id, title, message, userInfo, category, playSound = true }) {
    const { granted } = await Notifications.getPermissionsAsync();
    if (!granted) return false;
    await Notifications.scheduleNotificationAsync({
      identifier: id,
      content: { title, body: message, data: userInfo, categoryIdentifier: category, sound: playSound },
      trigger: { channelId: 'default' },
    });
    return true;
  },
};
