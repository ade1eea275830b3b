import { requireOptionalNativeModule } from 'expo';
import { applicationId } from 'expo-application';
import * as Notifications from 'expo-notifications';
import { AppState, NativeEventEmitter, NativeModules, Platform } from 'react-native';
import CallKeep, { type Events } from 'react-native-callkeep';

import type { CallScreen, CallScreenEvent, CallScreenRouter } from './callScreen.types';

const events: Partial<Record<Events, CallScreenEvent>> = {
  answerCall: 'answerCall',
  endCall: 'endCall',
  didDisplayIncomingCall: 'didDisplayIncomingCall',
  didPerformDTMFAction: 'didPerformDTMFAction',
  didReceiveStartCallAction: 'didReceiveStartCallAction',
  didPerformSetMutedCallAction: 'didPerformSetMutedCallAction',
  didToggleHoldCallAction: 'didToggleHoldCallAction',
  didLoadWithEvents: 'didLoadWithCKEvents',
};

type CallPushes = ConstructorParameters<typeof NativeEventEmitter>[0] & { registerVoipToken(): void };
// Only iOS has it. The package's own script can't be loaded elsewhere.
const callPushes = NativeModules.RNVoipPushNotificationManager as CallPushes | undefined;

function onCallPushToken(report: (token: string) => void) {
  if (!callPushes) return undefined;
  const listener = new NativeEventEmitter(callPushes).addListener(
    'RNVoipPushRemoteNotificationsRegisteredEvent',
    (token) => {
      if (typeof token === 'string' && token) report(token);
    },
  );
  // Reports it again when it is known already.
  callPushes.registerVoipToken();
  return listener;
}

let report: CallScreenRouter | undefined;

/** Android doesn't tell of a call that the app has asked for, and shows none for an app without an account. */
async function reportDisplay(callUUID: string) {
  report?.((await CallKeep.hasPhoneAccount()) ? 'didDisplayIncomingCall' : 'didNotDisplay', { callUUID });
}

/** Our own, in modules/; iOS has no need for it. */
const callWindow =
  requireOptionalNativeModule<Pick<CallScreen, 'ring' | 'mayCoverOthers' | 'askToCoverOthers'>>('CallWindow');

/** iOS ends an app that names a call otherwise. Calls that ring inside the app have such names: its call screen has none. */
const isCallName = (id: string) => Platform.OS !== 'ios' || /^[\da-f]{8}(-[\da-f]{4}){3}-[\da-f]{12}$/i.test(id);

interface Named {
  callUUID?: string;
}
/** What the call screen did before the app ran comes in one event. */
type Earlier = { name: string; data?: Named }[];

/** Calls answered on the call screen that are still there. iOS isn't constant in how it writes their names. */
const answered = new Set<string>();

function end(id: string, isOver = false) {
  const stays = Platform.OS === 'ios' && !isOver && AppState.currentState !== 'active';
  if (stays && answered.has(id.toLowerCase())) return;
  answered.delete(id.toLowerCase());
  if (isCallName(id)) CallKeep.endCall(id);
}

function eventOf(event: CallScreenEvent, details?: Named | Earlier | null): CallScreenEvent {
  if (Array.isArray(details)) {
    for (const { name, data } of details) {
      if (name.endsWith('PerformAnswerCallAction')) eventOf('answerCall', data);
      if (name.endsWith('PerformEndCallAction')) eventOf('endCall', data);
    }
    return event;
  }
  const id = details?.callUUID?.toLowerCase() ?? '';
  if (event === 'answerCall') answered.add(id);
  return event === 'endCall' && answered.delete(id) ? 'hangUp' : event;
}

const NOTICE = 'incoming-call';

/** For a call that had to wait until another one was over. */
function ringOnIphone(title: string | null) {
  const done = title
    ? Notifications.scheduleNotificationAsync({ identifier: NOTICE, content: { title, sound: true }, trigger: null })
    : Notifications.dismissNotificationAsync(NOTICE);
  done.catch(() => {});
}

export const callScreen: CallScreen | undefined = {
  setup: ({ appName, permission, service }) =>
    CallKeep.setup({
      ios: { appName },
      android: {
        alertTitle: permission.title,
        alertDescription: permission.text,
        cancelButton: permission.cancel,
        okButton: permission.accept,
        // Android answers one question at a time: this goes with those that the call screen asks.
        additionalPermissions: ['android.permission.POST_NOTIFICATIONS'],
        foregroundService: {
          channelId: applicationId ?? '',
          channelName: service.channelName,
          notificationTitle: service.title,
        },
      },
    }),
  setAvailable: () => CallKeep.setAvailable(true),
  show({ id, caller }) {
    if (!isCallName(id)) return;
    // In the background iOS shows only what a push for calls has just announced.
    if (Platform.OS === 'ios' && AppState.currentState !== 'active') {
      report?.('didNotDisplay', { callUUID: id });
      return;
    }
    CallKeep.displayIncomingCall(id, caller, caller, 'generic', true);
    if (Platform.OS === 'android') void reportDisplay(id);
  },
  ring: (title) => (Platform.OS === 'ios' ? ringOnIphone(title) : callWindow?.ring(title)),
  end,
  toForeground: () => CallKeep.backToForeground(),
  mayCoverOthers: () => callWindow?.mayCoverOthers() ?? true,
  askToCoverOthers: () => callWindow?.askToCoverOthers(),
  listen(router) {
    const listeners = Object.entries(events).map(([theirs, ours]) =>
      CallKeep.addEventListener(theirs as Events, (details) =>
        router(eventOf(ours, details as Named | Earlier | null), details),
      ),
    );
    const token = onCallPushToken((text) => router('register', text));
    report = router;
    return () => {
      report = undefined;
      for (const listener of listeners) listener.remove();
      token?.remove();
    };
  },
};
