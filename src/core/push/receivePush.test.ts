import { navigateTo } from '@/core/routes/navigateTo';
import { routeNames } from '@/core/routes/routeNames';
import { appStorage } from '@/core/storage/appStorage';
import { appStore } from '@/core/store/appStore';
import { navigationActions } from '@/core/store/navigation';
import { userActions } from '@/core/store/user';
import { wait } from '@/core/time/wait';
import { callScreen } from '@/platform/callScreen';
import { localService } from '@/testing/localService';
import { until } from '@/testing/until';

import { notificationHandler } from './notificationHandler';
import { pushInBackground, pushInForeground } from './receivePush';

jest.mock('@/platform/callScreen', () => ({ callScreen: { show: jest.fn(), toForeground: jest.fn() } }));
jest.mock('@/core/routes/navigateTo', () => ({ navigateTo: jest.fn() }));

const standin = localService();
const opened = jest.mocked(navigateTo);
const rang = jest.mocked(callScreen!.show);
const payload = JSON.stringify({ facility_id: '1', resident_id: '12', switch_id: '5' });
const pushOf = (type: string, text = payload) => ({
  data: { type, payload: text },
  notification: { title: 'Ann', body: 'News' },
});

/** What the user sees of a push: the screen that it opens, or a popup. */
async function seen() {
  await notificationHandler({}); // Waits for those before it.
  return opened.mock.lastCall?.[0] ?? (appStore.getState().user.popupAlert ? 'popup' : '');
}

beforeEach(() => {
  jest.clearAllMocks();
  appStore.dispatch(userActions.closePopupAlert());
});

test.each([
  // type, in the foreground, in the background
  ['DAILY_CHECKIN_UPDATE', 'popup', ''],
  ['RECEIVE_NEW_CHAT_MESSAGE', 'popup', ''],
  ['MSP_SWITCH_STATE_CHANGE', 'popup', 'RESIDENT'],
  ['BATTERY_LEVEL_LOW', 'RESIDENT', 'RESIDENT'],
  ['USER_FEEDBACK_NUDGE', 'GENERAL_FEEDBACK', 'GENERAL_FEEDBACK'],
  ['MSP_DISCONNECTED', '', ''],
  ['VIDEO_CALL', '', ''],
])('%s', async (type, inForeground, inBackground) => {
  void pushInBackground(pushOf(type));
  expect(await seen()).toBe(inBackground);
  opened.mockClear();
  pushInForeground(pushOf(type));
  expect(await seen()).toBe(inForeground);
});

test('no popup tells of a message while a chat is open', async () => {
  appStore.dispatch(navigationActions.setCurrentRouteName(routeNames.RESIDENT_CHAT_INDEX));
  pushInForeground(pushOf('RECEIVE_NEW_CHAT_MESSAGE'));
  expect(await seen()).toBe('');
});

describe('a call', () => {
  const callOf = (msg_id: string) =>
    JSON.stringify({ token: 't', session_id: 's', uuid: 'other', payload: { msg_id, caller_name: 'Ann Lee' } });

  test('rings on the phone, waits for the answer and tells the caller', async () => {
    await appStorage.storeUser({ id: 'me' });
    await pushInBackground(pushOf('VIDEO_CALL', callOf('77')));
    await until(() => rang.mock.calls.length > 0);
    expect(rang.mock.calls).toEqual([[{ id: '77', caller: 'Call from Ann Lee' }]]);
    expect(await appStorage.get('callData')).toMatchObject({ uuid: '77', session_id: 's', payload: { msg_id: '77' } });
    expect(await appStorage.getItem('77')).toBe(callOf('77'));
    expect((await standin.control.requests()).at(-1)?.fields).toMatchObject({
      chat_message_id: '77',
      video_call_status: 'ringing',
    });
  });

  test('is ignored when it names a key of the app’s own, or nothing, and when nobody is signed in', async () => {
    await appStorage.remove('callData');
    for (const text of [callOf('mirunUser'), callOf('callData'), '{broken', undefined]) {
      await pushInBackground({ data: { type: 'VIDEO_CALL', payload: text } });
    }
    expect(await appStorage.getItem('callData')).toBeNull();
    expect(await appStorage.getUser()).toEqual({ id: 'me' });

    await appStorage.removeUser();
    await pushInBackground(pushOf('VIDEO_CALL', callOf('78')));
    await wait(600);
    expect(rang).not.toHaveBeenCalled();
  });
});
