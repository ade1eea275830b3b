import { log } from '@/core/logging/log';
import type { PushMessage } from '@/core/records/push';
import { routeNames } from '@/core/routes/routeNames';
import { dispatch, getState } from '@/core/store/access';
import { userActions } from '@/core/store/user';

import { notificationHandler, openScreen, payloadOf } from './notificationHandler';
import { openTapped } from './openTapped';
import { announceCall, hearCall } from './pushedCall';

/** These are dealt with as they arrive, tapped or not. */
const urgent = [
  'RESIDENT_RELATIVE_DELETE',
  'ACCOUNT_DELETE',
  'MSP_DISCONNECTED',
  'USER_FEEDBACK_NUDGE',
  'BATTERY_LEVEL_LOW',
  'BATTERY_LEVEL_VERY_LOW',
];
const urgentInBackground = [...urgent, 'MSP_SWITCH_STATE_CHANGE'];

/** While the user doesn't see the app, also when the push started it. */
export function pushInBackground(push: PushMessage, loadCalls?: () => Promise<unknown>) {
  log.debug('NotificationA:Message handled in the background!', push);
  const { type = '', payload } = push.data ?? {};
  if (urgentInBackground.includes(type)) return notificationHandler(push);
  if (type === 'VIDEO_CALL') return announceCall(payload, loadCalls);
  log.debug('NotificationA:not a video call notification, ignore.');
  return undefined;
}

const showsChat = () => getState().navigation.currentRouteName === routeNames.RESIDENT_CHAT_INDEX;

function show({ data, notification: { title = '', body = '' } = {} }: PushMessage) {
  if (!title && !body) return;
  const callsForHelp = data?.type === 'NEW_ASSIST_REQUEST';
  const { assist_request, assist_request_id = assist_request?.id } = (callsForHelp && payloadOf(data.payload)) || {};
  dispatch(userActions.notify({ heading: title, body, callsForHelp, requestId: assist_request_id }));
}

export function pushInForeground(push: PushMessage) {
  log.debug('Message handled in the foreground!', push);
  if (!push.data) return;
  const { type = '' } = push.data;
  if (type === 'VIDEO_CALL') hearCall(push.data.payload);
  else if (type === 'RECEIVE_NEW_CHAT_MESSAGE' && showsChat()) log.debug('A chat is open: no notice');
  else if (urgent.includes(type)) void notificationHandler(push, (...request) => openScreen(...request) || show(push));
  else show(push);
}

export function openPush(push: PushMessage) {
  log.debug('onNotification:', push);
  void notificationHandler(push, openTapped);
}
