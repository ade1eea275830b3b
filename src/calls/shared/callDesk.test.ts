import { appServerApi } from '@/core/api/appServerApi';
import { chatApi } from '@/core/api/chatApi';
import { dashboardApi } from '@/core/api/dashboardApi';
import { residentApi } from '@/core/api/residentApi';
import type { BusMap } from '@/core/bus/busMap';
import { onBus } from '@/core/bus/useBus';
import { runtime } from '@/core/config/runtime';
import type { ServerResponse } from '@/core/http/serverResponse';
import type { IncomingCall, videoSessionRequest } from '@/core/records/calls';
import type { VideoCallStatus } from '@/core/records/chat';
import { appStore, sendBroadcastsWith } from '@/core/store/appStore';
import { chatRoomActions } from '@/core/store/chatRoom';
import { socketActions } from '@/core/store/socket';
import { userActions } from '@/core/store/user';
import { wait } from '@/core/time/wait';

import { callDesk } from './callDesk';
import { dropIn } from './dropIn';
import { catchUp, pageEnds, signingOut, userChanged } from './interruptions';
import {
  endCall,
  handleVideoEvt,
  hangUp,
  openCall,
  published,
  roomHandlers,
  streamCreated,
  streamDestroyed,
} from './onCall';
import {
  checkIfCallCancelled,
  countIfMissed,
  declineCall,
  hideIncoming,
  onAccept,
  setLeaving,
  showIfWaiting,
  showIncoming,
} from './ringing';

jest.mock('@/core/routes/navigateTo', () => ({ navigateTo: jest.fn() }));

const ok = { ok: true, status: 200, data: {} } as ServerResponse<never>;
const failed = { ok: false, data: {} } as ServerResponse<never>;
/** What the server and the user's other devices have heard of calls, such as "7 ringing". */
const reports: string[] = [];
sendBroadcastsWith(({ type, payload, recipient = 'colleagues' }) =>
  reports.push(`${(payload as BusMap['ACCEPT_VIDEO_CALL']).request_id} ${type} ${recipient}`),
);
appStore.dispatch(socketActions.updateConnectionState('connected'));
appStore.dispatch(socketActions.setChannels([{ type: 'UserChat', channel: 'own' }]));
let statusOnServer: VideoCallStatus | undefined;
let notified: ServerResponse<never> | Promise<ServerResponse<never>>;
let limits: BusMap['showSessionLimit'][];
const rooms = new Set<string>();

jest.spyOn(chatApi, 'updateCallStatus').mockImplementation(async (id, status) => {
  reports.push(`${id} ${status}`);
  return ok;
});
jest
  .spyOn(chatApi, 'getMessageInfo')
  .mockImplementation(async () =>
    statusOnServer === undefined
      ? failed
      : ({ ok: true, status: 200, data: { messages: [{ video_call_status: statusOnServer }] } } as never),
  );
jest
  .spyOn(residentApi, 'getRelatives')
  .mockResolvedValue({ ok: true, status: 200, data: { relatives: [{ uuid: 'l1', user: { id: '9', name: 'Tom' } }] } });
jest.spyOn(appServerApi, 'notifyCallee').mockImplementation(async () => notified);
onBus({
  showSessionLimit: (limit) => void limits.push(limit),
  JOIN_SOCKET_ROOM: (room) => void rooms.add(room),
  LEAVE_SOCKET_ROOM: (room) => void rooms.delete(room),
});

beforeEach(() => {
  jest.useFakeTimers();
  userChanged(true);
  reports.length = 0;
  limits = [];
  statusOnServer = 'ringing';
  notified = ok;
  appStore.dispatch(userActions.closePopupAlert());
  appStore.dispatch(chatRoomActions.setResidentChatRooms({ ann: { id: 'r1' }, bob: { id: 'r2' } } as never));
});
afterEach(async () => {
  setLeaving(true);
  const state = callDesk.state();
  if (state.phase !== 'idle') callDesk.leave(state.call.id);
  await seconds(0);
  expect([jest.getTimerCount(), rooms.size]).toEqual([0, 0]);
});

const seconds = (count: number) => jest.advanceTimersByTimeAsync(count * 1000);
const popup = () => appStore.getState().user.popupAlert?.body?.[0];
const missed = () =>
  Object.values(appStore.getState().chatRoom.residentChatRooms).map((room) => room.missed_video_calls ?? 0);
const picture = { id: 's1', width: 1280, height: 720, hasVideo: true };
let count = 0;

describe('a call of the user', () => {
  let id = '';
  const say = (status: VideoCallStatus, payload?: object, about = id) =>
    handleVideoEvt({ chat_message_id: about, video_call_status: status, payload } as never);
  async function call() {
    id = `out${(count += 1)}`;
    const request = { payload: {} } as videoSessionRequest;
    openCall({
      id,
      incoming: false,
      session: { api_key: 'local', session_id: 's', token: 't' },
      name: 'Ann',
      residentId: 'ann',
      switchId: '1',
      request,
    });
    await published(id);
  }
  const answered = async () => {
    say('ringing');
    say('ongoing');
    streamCreated(id, picture);
  };

  test.each<[string, () => unknown, string | undefined, string]>([
    ['its TV can’t be told', () => {}, 'Error connecting to the user. Please try again. ', 'started failed'],
    [
      'no TV reacts within 45 seconds',
      () => seconds(45),
      'User is not reachable.',
      'started started started started failed',
    ],
    [
      'nobody answers for 150 seconds',
      () => (say('ringing'), seconds(150)),
      'User did not answer the call.',
      `${'started '.repeat(11)}notanswered`,
    ],
    ['it is declined', () => say('rejected'), 'Ann declined the call.', 'started rejected rejected'],
    ['the TV gives up', () => say('timeout'), 'Ann did not answer the call.', 'started timeout notanswered'],
    ['the TV is busy', () => say('busysystem'), 'Ann device is busy', 'started busysystem notanswered'],
    [
      'Ann talks to somebody else',
      () => say('busyonanothercall'),
      'Ann is on another call.',
      'started busyonanothercall notanswered',
    ],
    ['it is over before it began', () => say('completed'), 'Could not connect to the user.', 'started completed'],
    [
      'Ann hangs up',
      () => (answered(), say('completed')),
      'Ann ended the call.',
      'started ongoing completed completed',
    ],
    [
      'Ann’s picture is gone for three seconds',
      () => (answered(), streamDestroyed(id, 's1'), seconds(3)),
      'Ann got disconnected.',
      'started ongoing completed completed',
    ],
    [
      'the user ends it while it rings',
      () => (say('ringing'), endCall(id, 'cancelled')),
      undefined,
      'started cancelled',
    ],
    ['the user signs out while it rings', () => (say('ringing'), signingOut()), undefined, 'started cancelled'],
    ['the page closes while it rings', () => (say('ringing'), pageEnds()), undefined, 'started cancelled'],
    ['its screen closes during the call', () => (answered(), hangUp(id)), undefined, 'started ongoing completed'],
  ])('ends when %s', async (reason, happens, text, told) => {
    if (reason.includes('can’t be told')) notified = failed;
    await call();
    await happens();
    expect([callDesk.state().phase, popup(), reports.map((line) => line.split(' ')[1]).join(' ')]).toEqual([
      'idle',
      text,
      told,
    ]);
    expect(runtime.oncall).toBe('0');
    await seconds(300);
    say('ringing');
    expect(reports).toHaveLength(told.split(' ').length);
  });

  test.each<[string, () => unknown]>([
    ['another call is declined', () => say('rejected', undefined, 'another')],
    ['it is "cancelled", which only a caller can', () => say('cancelled')],
    [
      'the picture is gone for one second',
      async () => {
        await answered();
        streamDestroyed(id, 's1');
        await seconds(1);
        streamCreated(id, { ...picture, id: 's2' });
        await seconds(5);
      },
    ],
    [
      'one of two cameras goes off',
      async () => {
        await answered();
        streamCreated(id, { ...picture, id: 's2' });
        streamDestroyed(id, 's1');
        await seconds(5);
      },
    ],
    [
      '"ringing" comes again late',
      async () => {
        say('ringing');
        await seconds(149);
        say('ringing');
        streamCreated(id, picture);
        say('ringing');
        await seconds(300);
      },
    ],
  ])('goes on when %s', async (_, happens) => {
    await call();
    await happens();
    expect([callDesk.find('calling')?.id, popup()]).toEqual([id, undefined]);
  });

  test('tells who took the TV instead of a plain ending', async () => {
    await call();
    await answered();
    say('completed', { reason: 'auto_connect', activeId: 'call_9' });
    expect([popup(), limits]).toEqual([
      undefined,
      [{ relativeName: 'Tom', residentName: 'Ann', session2: 'auto_connect', disconnected: true }],
    ]);
  });

  test('goes on when the TV rings before the server has confirmed it', async () => {
    notified = new Promise((resolve) => void setTimeout(() => resolve(ok), 2000));
    void call();
    await seconds(1);
    say('ringing');
    await seconds(60);
    expect([callDesk.find('calling')?.id, popup()]).toEqual([id, undefined]);
  });

  test('is ended once more for a TV that hears of it too late', async () => {
    notified = new Promise((resolve) => void setTimeout(() => resolve(ok), 2000));
    const start = call();
    await seconds(1);
    hangUp(id);
    await seconds(2);
    await start;
    expect([callDesk.state().phase, reports]).toEqual([
      'idle',
      ['started', 'cancelled', 'cancelled'].map((status) => `${id} ${status}`),
    ]);
  });

  test('begins to ring only when the app can hear it', async () => {
    const tell = jest.mocked(appServerApi.notifyCallee);
    tell.mockClear();
    appStore.dispatch(socketActions.updateConnectionState('disconnected'));
    const started = call();
    await seconds(1);
    expect(tell).not.toHaveBeenCalled();
    appStore.dispatch(socketActions.updateConnectionState('reconnected'));
    await seconds(1);
    await started;
    expect(tell).toHaveBeenCalledTimes(1);
  });

  test('hears after a lost connection what became of it', async () => {
    await call();
    await catchUp();
    await seconds(50);
    expect(callDesk.find('calling')).toMatchObject({ id, callingTxt: 'ringing' });
    statusOnServer = 'rejected';
    await catchUp();
    expect(popup()).toBe('Ann declined the call.');
  });

  test('counts down to an AutoConnect', async () => {
    await call();
    roomHandlers.START_AUTO_CONNECT_TIMER?.(undefined, { type: 'START_AUTO_CONNECT_TIMER' });
    await seconds(4);
    expect(callDesk.find('calling')?.connectingIn).toBe(11);
    await seconds(20);
    expect(callDesk.find('calling')?.connectingIn).toBe(0);
  });
});

describe('a call from a TV', () => {
  let notice: IncomingCall;
  const next = (): IncomingCall => ({
    api_key: 'local',
    session_id: 's',
    token: 't',
    payload: { msg_id: `in${(count += 1)}`, resident_id: 'ann, bob', chat_room_id: 'r1', caller_name: 'Ann' },
  });
  const idOf = ({ payload }: IncomingCall) => payload.msg_id;
  const told = () => reports.map((line) => line.replace(idOf(notice), 'it'));
  beforeEach(() => {
    notice = next();
    showIncoming(notice);
  });

  test.each<[string, () => unknown, string[], number[]]>([
    ['nobody answers for 45 seconds', () => seconds(45), ['it ringing', 'it timeout'], [1, 1]],
    [
      'the caller gives up at once',
      () => checkIfCallCancelled({ chat_message_id: idOf(notice), video_call_status: 'cancelled' }),
      ['it ringing'],
      [1, 1],
    ],
    [
      'another device has given up, which ends the call',
      () => checkIfCallCancelled({ chat_message_id: idOf(notice), video_call_status: 'timeout' }),
      ['it ringing'],
      [1, 1],
    ],
    [
      'the user declines',
      () => declineCall(notice),
      ['it ringing', 'it rejected', 'it REJECT_VIDEO_CALL colleagues'],
      [0, 0],
    ],
    ['another device answers', () => hideIncoming({ request_id: idOf(notice) }), ['it ringing'], [0, 0]],
    ['the user signs out', () => signingOut(), ['it ringing'], [0, 0]],
    ['another device has answered, unheard', () => ((statusOnServer = 'ongoing'), seconds(45)), ['it ringing'], [0, 0]],
    [
      'the caller gave up while there was no connection',
      () => ((statusOnServer = 'cancelled'), catchUp()),
      ['it ringing'],
      [1, 1],
    ],
  ])('stops ringing when %s', async (_, happens, expected, counted) => {
    await happens();
    await seconds(1);
    expect([callDesk.state().phase, told(), missed()]).toEqual(['idle', expected, counted]);
    showIncoming(notice);
    expect(callDesk.state().phase).toBe('idle');
  });

  test('rings on while others are answered elsewhere, and answers a second one busy', async () => {
    const second = next();
    showIncoming(second);
    showIncoming(notice);
    hideIncoming({ request_id: idOf(second) });
    await seconds(1);
    expect(callDesk.find('ringing')).toMatchObject({ id: idOf(notice), shown: true });
    expect(told()).toEqual([
      'it ringing',
      `${idOf(second)} REJECT_VIDEO_CALL user`,
      `${idOf(second)} busyonanothercall`,
    ]);
  });

  test.each<[string, () => unknown, boolean]>([
    ['the first is answered elsewhere', () => hideIncoming({ request_id: idOf(notice) }), true],
    ['the first is declined', () => declineCall(notice), true],
    [
      'the user hangs up from the first',
      async () => (await onAccept(notice), await seconds(20), hangUp(idOf(notice))),
      true,
    ],
    [
      'the user’s own call lasts longer',
      async () => (await onAccept(notice), await seconds(45), hangUp(idOf(notice))),
      false,
    ],
    [
      'its caller was told that nobody is free',
      () => ((statusOnServer = 'busyonanothercall'), declineCall(notice)),
      false,
    ],
    ['the user signs out', () => signingOut(), false],
    [
      'the user turns to another community',
      () => (appStore.dispatch(userActions.setSelectedCommunityId('other')), declineCall(notice)),
      false,
    ],
  ])('that was refused as busy rings while its caller waits: %s', async (_, happens, rings) => {
    appStore.dispatch(userActions.setSelectedCommunityId('court'));
    const [second, third] = [next(), next()];
    showIncoming(second);
    showIncoming(third);
    await seconds(1);
    await happens();
    await seconds(1);
    expect(callDesk.find('ringing')?.id).toBe(rings ? idOf(second) : undefined);
    if (!rings) return;
    declineCall(second);
    await seconds(1);
    expect(callDesk.find('ringing')?.id).toBe(idOf(third));
    await seconds(43);
    expect([callDesk.state().phase, missed()]).toEqual(['idle', [1, 1]]);
  });

  test('that rang only elsewhere is missed when the server says so, one that rang here is counted once', async () => {
    const ask = jest
      .spyOn(dashboardApi, 'getChatRooms')
      .mockResolvedValue({ ok: true, status: 200, data: { ann: { id: 'r1', missed_video_calls: 3 } as never } });
    const hear = async (call: IncomingCall, ...statuses: VideoCallStatus[]) => {
      for (const video_call_status of statuses)
        countIfMissed({ chat_message_id: idOf(call), chat_room_id: 'r1', video_call_status });
      await seconds(0);
      return [ask.mock.calls.length, missed()];
    };
    const second = next();
    showIncoming(second);
    expect(await hear(second, 'ringing', 'ongoing', 'completed')).toEqual([0, [0, 0]]);
    await hear(notice, 'timeout');
    await seconds(45);
    expect(await hear(notice, 'timeout')).toEqual([0, [1, 1]]);
    expect(await hear(second, 'timeout')).toEqual([1, [3, 1]]);
  });

  test('is taken once, and then keeps others out', async () => {
    await Promise.all([onAccept(notice), onAccept(notice)]);
    const second = next();
    showIncoming(second);
    expect(callDesk.find('calling')).toMatchObject({ id: idOf(notice), incoming: true, name: 'Ann' });
    await published(idOf(notice));
    handleVideoEvt({ chat_message_id: idOf(notice), video_call_status: 'cancelled' });
    expect(popup()).toBe('Ann cancelled the call.');
    expect(told()).toEqual([
      'it ringing',
      'it ACCEPT_VIDEO_CALL colleagues',
      `${idOf(second)} REJECT_VIDEO_CALL user`,
      `${idOf(second)} busyonanothercall`,
      'it ongoing',
      'it cancelled',
      'it completed',
    ]);
  });

  const slowly = () =>
    jest
      .mocked(chatApi.getMessageInfo)
      .mockImplementationOnce(
        () =>
          new Promise(
            (resolve) =>
              void setTimeout(
                () =>
                  resolve({ ok: true, status: 200, data: { messages: [{ video_call_status: 'ringing' }] } } as never),
                5000,
              ),
          ),
      );

  test('is taken although the answer comes in the last second', async () => {
    await seconds(44);
    slowly();
    void onAccept(notice);
    await seconds(6);
    expect([callDesk.find('calling')?.id, told()]).toEqual([
      idOf(notice),
      ['it ringing', 'it ACCEPT_VIDEO_CALL colleagues'],
    ]);
  });

  test('takes the place of a call that the user is only preparing', () => {
    declineCall(notice);
    callDesk.take({ phase: 'preparing', call: { id: 'wish', residentId: 'ann', callType: 'normal' } });
    notice = next();
    showIncoming(notice);
    expect(callDesk.find('ringing')?.id).toBe(idOf(notice));
  });

  test('says so when another device was faster', async () => {
    slowly();
    void onAccept(notice);
    hideIncoming({ request_id: idOf(notice) });
    await seconds(6);
    expect([callDesk.state().phase, popup()]).toEqual(['idle', 'Call has been accepted or ended.']);
  });

  test('of which only a push tells rings while the caller waits, and once', async () => {
    declineCall(notice);
    statusOnServer = 'cancelled';
    await showIfWaiting(next());
    expect(callDesk.state().phase).toBe('idle');
    statusOnServer = 'ringing';
    notice = next();
    await Promise.all([showIfWaiting(notice), showIfWaiting(notice)]);
    showIncoming(notice);
    expect([callDesk.find('ringing')?.id, told().slice(-1)]).toEqual([idOf(notice), ['it ringing']]);
  });

  test.each<VideoCallStatus>(['cancelled', 'timeout'])(
    'that ended (%s) before its screen opened closes again',
    async (status) => {
      await onAccept(notice);
      statusOnServer = status;
      await published(idOf(notice));
      expect([popup(), callDesk.state().phase]).toEqual(['User has ended the call.', 'idle']);
    },
  );

  test.each<[string, VideoCallStatus | undefined, string | undefined, string, string[]]>([
    [
      'has ended',
      'cancelled',
      'Call has been accepted or ended.',
      'idle',
      ['it ringing', 'it ACCEPT_VIDEO_CALL colleagues'],
    ],
    ['can’t be asked about', undefined, undefined, 'ringing', ['it ringing']],
  ])('that %s is not opened', async (_, status, text, phase, expected) => {
    statusOnServer = status;
    await onAccept(notice);
    expect([popup(), callDesk.state().phase, told()]).toEqual([text, phase, expected]);
  });

  test('rings neither for a user who is signing out nor for the next one', async () => {
    signingOut();
    const late = next();
    showIncoming(late);
    userChanged(false);
    userChanged(true);
    await seconds(1);
    expect([callDesk.state().phase, told()]).toEqual(['idle', ['it ringing']]);
    showIncoming(next());
    expect(callDesk.state().phase).toBe('ringing');
  });

  test('is taken when the look into the room has ended', async () => {
    const forget = dropIn.begin(() => wait(2000));
    void onAccept(notice);
    await seconds(1);
    expect(callDesk.state().phase).toBe('ringing');
    await seconds(2);
    expect(callDesk.state().phase).toBe('calling');
    forget();
  });
});
