import { chatApi } from '@/core/api/chatApi';
import { screenshareApi } from '@/core/api/screenshareApi';
import { onBus } from '@/core/bus/useBus';
import { envConfig } from '@/core/config/envConfig';
import type { ServerResponse } from '@/core/http/serverResponse';
import { Notification } from '@/core/push/notification';
import type { IncomingCall } from '@/core/records/calls';
import type { VideoCallStatus } from '@/core/records/chat';
import { appStorage } from '@/core/storage/appStorage';
import { appStore, sendBroadcastsWith } from '@/core/store/appStore';
import { chatRoomActions } from '@/core/store/chatRoom';
import { navigationActions } from '@/core/store/navigation';
import { socketActions } from '@/core/store/socket';
import { userActions } from '@/core/store/user';
import type { CallScreenRouter } from '@/platform/callScreen.types';

import { callDesk } from '../shared/callDesk';
import { checkIfCallCancelled, declineCall, onAccept, setLeaving, showIncoming } from '../shared/ringing';
import { ringOnReturn, setupNotificationListeners } from './phoneCalls';

const mockPhone = { ended: [] as string[], rings: '', report: (() => {}) as CallScreenRouter };
jest.mock('@/platform/callScreen', () => ({
  callScreen: {
    // As the phone does: it reports the end of a call also to the app that asked for it.
    end(callUUID: string) {
      mockPhone.ended.push(callUUID);
      mockPhone.report('endCall', { callUUID });
    },
    show: ({ id }: { id: string }) => mockPhone.report('didNotDisplay', { callUUID: id }),
    ring: (title: string | null) => void (mockPhone.rings = title ?? ''),
    toForeground() {},
    setup: async () => {},
    setAvailable() {},
    listen(router: CallScreenRouter) {
      mockPhone.report = router;
      return () => {};
    },
  },
}));
jest.mock('@/core/routes/navigateTo', () => ({ navigateTo: jest.fn() }));

const reports: string[] = [];
let statusOnServer: VideoCallStatus;
jest.spyOn(chatApi, 'updateCallStatus').mockImplementation(async (_, status) => {
  reports.push(status);
  return { ok: true, status: 200, data: {} } as ServerResponse<never>;
});
jest
  .spyOn(chatApi, 'getMessageInfo')
  .mockImplementation(
    async () => ({ ok: true, status: 200, data: { messages: [{ video_call_status: statusOnServer }] } }) as never,
  );
jest.spyOn(screenshareApi, 'notify').mockImplementation(async () => ({ ok: true, status: 200, data: {} }) as never);
const notices = jest.spyOn(Notification, 'localNotification').mockImplementation(() => {});

const seconds = (count: number) => jest.advanceTimersByTimeAsync(count * 1000);
const missed = () => appStore.getState().chatRoom.residentChatRooms.ann?.missed_video_calls ?? 0;
let count = 0;
let notice: IncomingCall;
let callUUID = '';
const ring = async () => {
  callUUID = `pushed${(count += 1)}`;
  notice = {
    api_key: 'local',
    session_id: 's',
    token: 'secret',
    payload: { msg_id: callUUID, resident_id: 'ann', caller_name: 'Ann' },
  };
  await appStorage.store(callUUID, JSON.stringify(notice));
  mockPhone.report('didDisplayIncomingCall', { callUUID });
  await seconds(0);
};

beforeAll(setupNotificationListeners);
beforeEach(async () => {
  jest.useFakeTimers();
  appStore.dispatch(chatRoomActions.setResidentChatRooms({ ann: { id: 'r1' } } as never));
  statusOnServer = 'ringing';
  await ring();
  reports.length = 0;
  mockPhone.ended.length = 0;
  notices.mockClear();
});
afterEach(async () => {
  setLeaving(true);
  const state = callDesk.state();
  if (state.phase !== 'idle') callDesk.leave(state.call.id);
  await seconds(0);
  setLeaving(false);
});

test.each<[string, () => unknown, { phase: string; told: string[]; counted: number; notices: number }]>([
  ['nobody answers for 24 seconds', () => seconds(24), { phase: 'idle', told: ['timeout'], counted: 1, notices: 1 }],
  [
    'nobody answers, and the server can’t always be asked',
    () => (
      jest.mocked(chatApi.getMessageInfo).mockResolvedValueOnce({ ok: false, reason: 'unanswered', data: {} }),
      seconds(24)
    ),
    { phase: 'idle', told: ['timeout'], counted: 1, notices: 1 },
  ],
  [
    'the caller gives up',
    () => ((statusOnServer = 'cancelled'), seconds(3)),
    { phase: 'idle', told: [], counted: 1, notices: 1 },
  ],
  [
    'another device answers',
    () => ((statusOnServer = 'ongoing'), seconds(3)),
    { phase: 'idle', told: [], counted: 0, notices: 0 },
  ],
  [
    'another device answers just before this one gives up',
    async () => (await seconds(23), (statusOnServer = 'ongoing'), await seconds(1)),
    { phase: 'idle', told: [], counted: 0, notices: 0 },
  ],
  [
    'another device has given up',
    () => ((statusOnServer = 'timeout'), seconds(3)),
    { phase: 'idle', told: [], counted: 1, notices: 1 },
  ],
  [
    'the user declines',
    () => mockPhone.report('endCall', { callUUID }),
    { phase: 'idle', told: ['rejected'], counted: 0, notices: 0 },
  ],
  [
    'the user answers',
    () => mockPhone.report('answerCall', { callUUID }),
    { phase: 'calling', told: [], counted: 0, notices: 0 },
  ],
  [
    'the user answers, and doesn’t open the app',
    () => (
      appStore.dispatch(userActions.updateAppVisibilityState('background')),
      mockPhone.report('answerCall', { callUUID }),
      seconds(60)
    ),
    { phase: 'idle', told: [], counted: 0, notices: 0 },
  ],
  [
    'its notice comes by socket too',
    () => showIncoming(notice),
    { phase: 'ringing', told: [], counted: 0, notices: 0 },
  ],
])('a pushed call on the phone’s call screen: %s', async (_, happens, expected) => {
  await happens();
  await seconds(1);
  expect({
    phase: callDesk.state().phase,
    told: reports,
    counted: missed(),
    notices: notices.mock.calls.length,
  }).toEqual(expected);
  expect(mockPhone.ended).toEqual(expected.phase === 'ringing' ? [] : expect.arrayContaining([callUUID]));
  expect(JSON.stringify(notices.mock.calls)).not.toContain('secret');
});

test.each<[string, typeof statusOnServer, string[]]>([
  ['who may still answer', 'ongoing', []],
  ['until it ends for all', 'ringing', ['timeout']],
])('a phone of the staff that rings no more leaves the call to colleagues, %s', async (_, status, told) => {
  await appStorage.storeUser({ role: 'staff' } as never);
  await seconds(24);
  expect([notices.mock.calls.length, reports]).toEqual([1, []]);
  statusOnServer = status;
  await seconds(21);
  expect([missed(), reports]).toEqual([told.length, told]);
  await appStorage.removeUser();
});

test('an answer that the server can’t confirm may be given again, in the app', async () => {
  jest.mocked(chatApi.getMessageInfo).mockResolvedValueOnce({ ok: false, reason: 'unanswered', data: {} });
  mockPhone.report('answerCall', { callUUID });
  await seconds(1);
  expect(callDesk.find('ringing')).toMatchObject({ id: callUUID, shown: true, failed: true });
  void onAccept(notice);
  await seconds(1);
  expect(callDesk.find('calling')?.id).toBe(callUUID);
});

test('a call that started the app is dealt with before anybody opens it; the user’s other devices hear of it then', async () => {
  const said: unknown[] = [];
  sendBroadcastsWith(({ type, payload }) => said.push([type, (payload as { request_id: string }).request_id]));
  Notification.removeListeners();
  const loadCalls = jest.fn(async () => setupNotificationListeners());
  Notification.setup(loadCalls);
  mockPhone.report('register', 'token');
  await seconds(1);
  expect(loadCalls).not.toHaveBeenCalled();
  mockPhone.report('answerCall', { callUUID });
  await seconds(1);
  expect(callDesk.find('calling')?.id).toBe(callUUID);
  appStore.dispatch(socketActions.updateConnectionState('connected'));
  await seconds(0);
  expect(said).toEqual([]);
  appStore.dispatch(socketActions.setChannels([{ type: 'UserChat', channel: 'own' }]));
  await seconds(0);
  expect(said).toContainEqual(['ACCEPT_VIDEO_CALL', callUUID]);
});

function lookAwayAndBack() {
  for (const state of ['background', 'active']) appStore.dispatch(userActions.updateAppVisibilityState(state));
}

test('a call that came while nobody looked at the app rings on return, if the caller still waits', async () => {
  callDesk.leave(callUUID);
  const ofCall = (msg_id: string) => ({ ...notice, payload: { ...notice.payload, msg_id } });
  statusOnServer = 'cancelled';
  ringOnReturn(ofCall('gone'));
  lookAwayAndBack();
  await seconds(1);
  expect(callDesk.state().phase).toBe('idle');
  statusOnServer = 'ringing';
  ringOnReturn(ofCall('there'));
  lookAwayAndBack();
  await seconds(1);
  expect(callDesk.find('ringing')).toMatchObject({ id: 'there', shown: true });
});

const push = (uuid: string) =>
  appStorage.store(envConfig.callData, {
    ...notice,
    uuid,
    timestamp: Date.now(),
    payload: { ...notice.payload, msg_id: uuid },
  });

test('a call that the phone’s call screen doesn’t show rings in the app', async () => {
  callDesk.leave(callUUID);
  await push('p');
  lookAwayAndBack();
  await seconds(1);
  expect(callDesk.find('ringing')).toMatchObject({ id: 'p', shown: false });
  await seconds(1);
  expect(callDesk.find('ringing')?.shown).toBe(true);
});

test('a call that only a notice tells of rings in the app once it is opened, as long as one that opened it', async () => {
  const see = (state: string) => appStore.dispatch(userActions.updateAppVisibilityState(state));
  const now = () => [mockPhone.rings, callDesk.find('ringing')?.shown];
  callDesk.leave(callUUID);
  see('background');
  await appStorage.store('noted', { ...notice, payload: { ...notice.payload, msg_id: 'noted' } });
  mockPhone.report('didNotDisplay', { callUUID: 'noted' });
  await seconds(23);
  expect(now()).toEqual(['Call from Ann', false]);
  see('active');
  await seconds(41);
  expect(now()).toEqual(['', true]);
  await seconds(1);
  expect([callDesk.state().phase, reports]).toEqual(['idle', ['timeout']]);
});

test('a call that has rung in the app before its user left it, and that a notice tells of then, is missed there', async () => {
  const left = { ...notice, payload: { ...notice.payload, msg_id: 'left' } };
  callDesk.leave(callUUID);
  showIncoming(left);
  appStore.dispatch(userActions.updateAppVisibilityState('background'));
  await appStorage.store('left', left);
  mockPhone.report('didNotDisplay', { callUUID: 'left' });
  await seconds(1);
  checkIfCallCancelled({ chat_message_id: 'left', video_call_status: 'cancelled' } as never);
  await seconds(0);
  expect([mockPhone.rings, notices.mock.calls.length]).toEqual(['', 1]);
});

test.each<[string, number, number, string[]]>([
  ['asks who opens the app', 23, 0, ['tv']],
  ['leaves a notice when nobody does', 24, 1, []],
])('a TV’s request that the phone’s call screen doesn’t show rings, and %s', async (_, opened, told, asked) => {
  const heard: string[] = [];
  const stop = onBus({ RESIDENT_RELATIVE_SS: ({ uuid }) => void heard.push(uuid) });
  callDesk.leave(callUUID);
  appStore.dispatch(userActions.updateAppVisibilityState('background'));
  appStore.dispatch(navigationActions.setCurrentRouteName('HOME'));
  await appStorage.store('asked', {
    ...notice,
    payload: { ...notice.payload, type: 'RESIDENT_RELATIVE_SS', uuid: 'tv' },
  });
  mockPhone.report('didNotDisplay', { callUUID: 'asked' });
  await seconds(1);
  expect(mockPhone.rings).toBe('Call from Ann');
  await seconds(opened - 1);
  appStore.dispatch(userActions.updateAppVisibilityState('active'));
  await seconds(1);
  stop();
  expect([mockPhone.rings, notices.mock.calls.length, heard]).toEqual(['', told, asked]);
});

test.each([
  ['stays without a window, rings for 24 seconds and leaves a notice', 'background', 24, 1],
  ['comes to the front a moment later, rings for 42 seconds', 'active', 42, 0],
])('a call that has started the app, which %s', async (_, visibility, rings, told) => {
  const see = (state: string) => appStore.dispatch(userActions.updateAppVisibilityState(state));
  callDesk.leave(callUUID);
  await push(visibility);
  see('background');
  setupNotificationListeners();
  await seconds(0.5);
  see(visibility);
  await seconds(rings - 1);
  expect([callDesk.find('ringing')?.id, notices.mock.calls.length]).toEqual([visibility, 0]);
  await seconds(1);
  expect([callDesk.state().phase, notices.mock.calls.length]).toEqual(['idle', told]);
});

test('a call whose end the socket tells while nobody looks at the app leaves a notice', async () => {
  appStore.dispatch(userActions.updateAppVisibilityState('background'));
  checkIfCallCancelled({ chat_message_id: callUUID, video_call_status: 'cancelled' } as never);
  await seconds(3);
  expect([callDesk.state().phase, notices.mock.calls.length]).toEqual(['idle', 1]);
});

test('a call that had brought the app to the front, and ends after the user has left it, leaves a notice', async () => {
  callDesk.leave(callUUID);
  await push('front');
  lookAwayAndBack();
  await seconds(1);
  appStore.dispatch(userActions.updateAppVisibilityState('background'));
  statusOnServer = 'cancelled';
  await seconds(3);
  expect([callDesk.state().phase, missed(), notices.mock.calls.length]).toEqual(['idle', 1, 1]);
});

test('a call that rings in the app too is declined on the call screen with it', async () => {
  callDesk.leave(callUUID);
  const rung = { ...notice, payload: { ...notice.payload, msg_id: 'both' } };
  showIncoming(rung);
  mockPhone.report('didDisplayIncomingCall', {
    callUUID: 'AB-1',
    payload: { custom_data: { data: { payload: rung } } },
  });
  await seconds(1);
  declineCall(rung);
  await seconds(1);
  expect([mockPhone.ended, reports]).toEqual([['AB-1'], ['ringing', 'rejected']]);
});

test('a second call is left to others, and the first rings on', async () => {
  const first = callUUID;
  await ring();
  expect([mockPhone.ended, missed(), callDesk.find('ringing')?.id]).toEqual([[callUUID], 0, first]);
});

test.each<[string, VideoCallStatus, string, number]>([
  ['rings there once the phone is free', 'ringing', 'Call from Ann', 0],
  ['leaves a notice when its caller has given up', 'cancelled', '', 1],
])('a second call on a phone that was left %s', async (_, status, rings, told) => {
  appStore.dispatch(userActions.updateAppVisibilityState('background'));
  const first = callUUID;
  await ring();
  statusOnServer = status;
  callDesk.leave(first);
  await seconds(2);
  expect([mockPhone.rings, notices.mock.calls.length]).toEqual([rings, told]);
});

describe('of what happened before the app ran', () => {
  const report = (...names: string[]) =>
    mockPhone.report(
      'didLoadWithCKEvents',
      names.map((name) => ({ name: `RNCallKeep${name}`, data: { callUUID } })),
    );

  test('the last call counts, with its answer', async () => {
    report('DidDisplayIncomingCall', 'PerformEndCallAction', 'PerformAnswerCallAction');
    await seconds(1);
    expect(callDesk.find('calling')?.id).toBe(callUUID);
  });

  test('a call that was declined is declined for the caller too', async () => {
    report('DidDisplayIncomingCall', 'PerformEndCallAction');
    await seconds(1);
    expect([callDesk.state().phase, reports]).toEqual(['idle', ['rejected']]);
  });
});
