import { renderHook } from '@testing-library/react-native';
import { createElement, type ReactNode } from 'react';

import { messageService } from '@/core/bus/messageService';
import { navigateTo } from '@/core/routes/navigateTo';
import { routeNames } from '@/core/routes/routeNames';
import { TabContext, useUnsaved } from '@/core/routes/unsaved';
import { appStorage } from '@/core/storage/appStorage';
import { appStore } from '@/core/store/appStore';
import { resetScopes } from '@/core/store/declareSlice';
import { navigationActions } from '@/core/store/navigation';
import { userActions } from '@/core/store/user';
import { wait } from '@/core/time/wait';
import { callScreen } from '@/platform/callScreen';
import { localService } from '@/testing/localService';
import { until } from '@/testing/until';

import { notificationHandler } from './notificationHandler';
import { openPush, pushInBackground, pushInForeground } from './receivePush';

jest.mock('@/platform/callScreen', () => ({ callScreen: { show: jest.fn(), toForeground: jest.fn() } }));
jest.mock('@/core/routes/navigateTo', () => ({
  ...jest.requireActual('@/core/routes/navigateTo'),
  navigateTo: jest.fn(),
}));

const standin = localService();
const opened = jest.mocked(navigateTo);
const rang = jest.mocked(callScreen!.show);
const payload = JSON.stringify({ facility_id: '1', resident_id: '12', switch_id: '5' });
const pushOf = (type: string, text = payload) => ({
  data: { type, payload: text },
  notification: { title: 'Ann', body: 'News' },
});

/** What the user sees of a push: the screen that it opens, or a notice. */
async function seen() {
  await notificationHandler({}); // Waits for those before it.
  return opened.mock.lastCall?.[0] ?? (appStore.getState().user.notices.length ? 'notice' : '');
}

beforeEach(() => {
  jest.clearAllMocks();
  appStore.dispatch(userActions.closePopupAlert());
  appStore.dispatch(userActions.setNotices([]));
});

test.each([
  // type, in the foreground, in the background
  ['DAILY_CHECKIN_UPDATE', 'notice', ''],
  ['RECEIVE_NEW_CHAT_MESSAGE', 'notice', ''],
  ['MSP_SWITCH_STATE_CHANGE', 'notice', 'RESIDENT'],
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

test('no notice tells of a message while a chat is open', async () => {
  appStore.dispatch(navigationActions.setCurrentRouteName(routeNames.RESIDENT_CHAT_INDEX));
  pushInForeground(pushOf('RECEIVE_NEW_CHAT_MESSAGE'));
  expect(await seen()).toBe('');
});

test('each call for help is announced, of the other notices the newest', () => {
  const tell = (type: string, title: string) => pushInForeground({ data: { type }, notification: { title } });
  tell('DAILY_CHECKIN_UPDATE', 'Check-in');
  tell('NEW_ASSIST_REQUEST', 'Nurse');
  tell('DAILY_CHECKIN_UPDATE', 'Check-in');
  tell('NEW_ASSIST_REQUEST', 'Maintenance');
  tell('DAILY_CHECKIN_UPDATE', 'Later check-in');
  expect(appStore.getState().user.notices.map(({ heading }) => heading)).toEqual([
    'Nurse',
    'Maintenance',
    'Later check-in',
  ]);
});

describe('a notice that names its community', () => {
  const { dispatch, getState } = appStore;
  const heading = () => getState().user.popupAlert?.heading;
  const facilities = [
    { id: '1', name: 'Maple Court', roles: ['relative' as const] },
    { id: '2', name: 'Birch Terrace', roles: ['relative' as const] },
  ];
  function agree() {
    const { id } = getState().user.popupAlert!;
    dispatch(userActions.closePopupAlert());
    messageService.send({ type: 'POPUP_ACTION', payload: { type: 'submit', id } } as never);
  }
  beforeEach(() => {
    dispatch(userActions.setProfile({ id: 'me', role: 'relative', facilities }));
    dispatch(userActions.setSelectedCommunityId('2'));
    dispatch(userActions.setFacilityConfig({}));
    dispatch(userActions.setWaitingPopups([]));
  });

  test('of a call for help shows the unassigned ones, though the community’s load begins later', async () => {
    dispatch(userActions.setFacilityConfig(null));
    openPush(pushOf('NEW_ASSIST_REQUEST', '{"facility_id":2}'));
    await wait(10);
    dispatch(resetScopes(['community']));
    dispatch(userActions.setFacilityConfig({}));
    await until(() => opened.mock.calls.length > 0);
    expect(getState().assist.board.tab).toBe('unassigned');
  });

  test('of a call for help asks before the board takes the place of a note that is being written', async () => {
    const wrapper = ({ children }: { children: ReactNode }) =>
      createElement(TabContext, { value: routeNames.ASSIST_NAVIGATOR }, children);
    const note = await renderHook(() => useUnsaved(true), { wrapper });
    openPush(pushOf('NEW_ASSIST_REQUEST', '{"facility_id":2}'));
    await until(() => heading() === 'Exit without saving?');
    expect(opened).not.toHaveBeenCalled();
    agree();
    await until(() => opened.mock.calls.length > 0);
    await note.unmount();
  });

  test('moves nobody until it is tapped, and shows', async () => {
    pushInForeground(pushOf('USER_FEEDBACK_NUDGE'));
    expect(await seen()).toBe('notice');
  });

  test('opens after a switch, and again when the community could only be loaded later', async () => {
    openPush(pushOf('VIDEO_CALL_NUDGE'));
    await until(() => heading() === 'Switch to Maple Court?');
    // The home of the community that is still open would call its own resident.
    expect([opened.mock.calls, getState().user.triggerVideoCall]).toEqual([[], false]);
    pushInForeground(pushOf('DAILY_CHECKIN_UPDATE'));
    agree();
    await until(() => opened.mock.calls.length === 1);
    expect(getState().user).toMatchObject({ selectedCommunityId: '1', triggerVideoCall: true });

    dispatch(userActions.setAppError('Error loading configuration.'));
    await wait(10);
    expect(opened).toHaveBeenCalledTimes(1);
    dispatch(userActions.setFacilityConfig({}));
    dispatch(userActions.setAppError(''));
    await until(() => opened.mock.calls.length === 2);
    expect(opened.mock.calls[1]).toEqual(opened.mock.calls[0]);
  });

  test('gives way to the one tapped next; a question that waits for the end of a call, too', async () => {
    dispatch(userActions.setOnCall(true));
    openPush(pushOf('NEW_ASSIST_REQUEST'));
    openPush(pushOf('REMINDER_STATUS_UPDATE'));
    await until(() => getState().user.waitingPopups.length > 0);
    await wait(10);
    dispatch(userActions.setOnCall(false));
    expect([heading(), getState().user.waitingPopups]).toEqual(['Switch to Maple Court?', []]);
    openPush(pushOf('NEW_ASSIST_REQUEST', '{"facility_id":2}'));
    await until(() => opened.mock.calls.length > 0);
    expect([heading(), opened.mock.calls]).toEqual([undefined, [['ASSISTS_INDEX', { id: 2 }]]]);
  });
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

  test('is ignored when it names a key of the app’s own, or nothing, has ended already, or nobody is signed in', async () => {
    await appStorage.remove('callData');
    for (const text of [callOf('mirunUser'), callOf('callData'), '{broken', undefined]) {
      await pushInBackground({ data: { type: 'VIDEO_CALL', payload: text } });
    }
    expect(await appStorage.getItem('callData')).toBeNull();
    expect(await appStorage.getUser()).toEqual({ id: 'me' });

    await pushInBackground(pushOf('VIDEO_CALL', callOf('79')));
    await appStorage.remove('79');
    await appStorage.removeUser();
    await pushInBackground(pushOf('VIDEO_CALL', callOf('78')));
    await wait(600);
    expect(rang).not.toHaveBeenCalled();
  });
});
