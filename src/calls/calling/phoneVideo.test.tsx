/*
 * Runs CallingScreen with the app's store against a faked native video module. Commands to that
 * module are collected in mockWanted, and the listeners registered with it in mockListeners, so a
 * test reads the first and plays events to the second through tell. The first test takes an
 * incoming and an outgoing call from connecting to the goodbye; the second lets a call fail early.
 * The tests share these lists, the call desk and the store, so each has to bring its call to an
 * end and unmount.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import axios from 'axios';
import { PermissionsAndroid, Platform } from 'react-native';
import { Provider } from 'react-redux';

import { appServerApi } from '@/core/api/appServerApi';
import { chatApi } from '@/core/api/chatApi';
import type { ServerResponse } from '@/core/http/serverResponse';
import { appStore } from '@/core/store/appStore';

import { callDesk } from '../shared/callDesk';
import { openCall } from '../shared/onCall';
import { onAccept } from '../shared/ringing';
import { CallingScreen } from './CallingScreen';

/** The native half of the video provider: it hears what the provider's scripts want and tells what happens. */
const mockWanted: unknown[][] = [];
/**
 * Listeners by the name of the method that took them, such as onSessionConnected. Jest hoists the
 * jest.mock call above these constants and lets its factory name them only because they begin with
 * mock.
 */
const mockListeners: Record<string, ((event: object | null) => void)[]> = {};
jest.mock('react-native/Libraries/TurboModule/TurboModuleRegistry', () => {
  const actual = jest.requireActual('react-native/Libraries/TurboModule/TurboModuleRegistry');
  const changed: Record<string, unknown> = {};
  // What is assigned to the proxy lands in changed and wins. Any other name yields a function: one
  // like onStreamCreated takes a listener, the rest note their call, so connect('s', 't') becomes
  // ['connect', 's', 't'].
  const provider = new Proxy(changed, {
    get: (_, name: string) =>
      changed[name] ??
      (/^on[A-Z]/.test(name)
        ? (listener: () => void) => {
            (mockListeners[name] ??= []).push(listener);
            // Removing does nothing, so listeners of an earlier test stay in the list and the
            // newest is the last.
            return { remove() {} };
          }
        : async (...details: unknown[]) => void mockWanted.push([name, ...details])),
  });
  const get = (name: string) => (name === 'OpentokReactNative' ? provider : actual.get(name));
  // Both ways of looking up a module ask the same get first, so the provider is the proxy in
  // either case.
  return { ...actual, get, getEnforcing: (name: string) => get(name) ?? actual.getEnforcing(name) };
});
jest.mock('@/platform/permissions', () => ({ devicePermissions: { request: async () => 'granted' } }));
jest.mock('@/core/routes/navigateTo', () => ({ navigateTo() {} }));
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => ({ canGoBack: () => true, goBack() {}, dispatch() {} }),
}));

const ok = { ok: true, status: 200, data: { messages: [{ video_call_status: 'ringing' }] } } as ServerResponse<never>;
jest.spyOn(chatApi, 'getMessageInfo').mockResolvedValue(ok);
const statuses = jest.spyOn(chatApi, 'updateCallStatus').mockResolvedValue(ok);
const callee = jest.spyOn(appServerApi, 'notifyCallee').mockResolvedValue(ok);
// the provider's scripts report each session to its servers
axios.defaults.adapter = async (config) => ({ data: '', status: 200, statusText: '', headers: {}, config });

/**
 * Events get the session id 's' unless they bring a sessionId key of their own; null is passed on
 * as null.
 */
const tell = (name: string, event: object | null) =>
  act(async () => mockListeners[name]?.forEach((listener) => listener(event && { sessionId: 's', ...event })));
const views = (type: string) => screen.UNSAFE_root.findAll((view) => (view.type as unknown) === type);
const wanted = (...names: string[]) => mockWanted.filter(([name]) => names.includes(name as string));
/**
 * Real time passes here, for work that the test holds no promise of.
 */
const later = () => act(async () => void (await new Promise((resolve) => setTimeout(resolve, 200))));

const session = { api_key: 'key', session_id: 's', token: 't' };
const payload = { msg_id: 'in', caller_name: 'Ann' };
const call = (id: string, incoming = false) =>
  openCall({ id, incoming, session, switchId: '1', request: { payload: {} } as never });
const show = () =>
  render(<CallingScreen />, { wrapper: ({ children }) => <Provider store={appStore}>{children}</Provider> });

// A row holds the call's id, the words for the title, how the call begins and how it ends. The id
// 'in' is the msg_id of the accepted payload, by which its status is reported later.
test.each([
  [
    'in',
    'its button',
    () => onAccept({ ...session, payload } as never),
    () => fireEvent.press(screen.getByText('End Call')),
  ],
  ['out', 'the phone’s Back', () => call('out'), () => screen.unmount()],
])(
  'a call %s has picture and sound, and ends by %s',
  async (id, _, begin, end) => {
    // Emptied in place, because the proxy pushes to this very array.
    mockWanted.length = 0;
    await begin();
    show();
    expect(wanted('connect')).toEqual([['connect', 's', 't']]);
    await tell('onSessionConnected', { connection: { connectionId: 'me' } });
    await later();

    const [own] = views('OTRNPublisher');
    // The test can't know the publisherId beforehand, so it reads it from the view and expects it
    // again in publish and unpublish.
    const { publisherId, ...sent } = own!.props;
    expect(sent).toMatchObject({ publishAudio: true, publishVideo: true, resolution: 'HIGH' });
    expect(wanted('publish')).toEqual([['publish', 's', publisherId]]);
    await act(async () => fireEvent(own!, 'streamCreated', { nativeEvent: { streamId: 'own' } }));
    // Nothing here clears this mock between the rows, so their order matters: 0 after 'in', then 1
    // after 'out'.
    expect(callee).toHaveBeenCalledTimes(id === 'out' ? 1 : 0);

    const stream = { width: 1280, height: 720, hasVideo: true };
    await tell('onStreamCreated', { ...stream, streamId: 'far', connectionId: 'tv' });
    await later();
    const far = { subscribeToAudio: true, subscribeToVideo: true, preferredResolution: '1280x720' };
    expect(views('OTRNSubscriber').map(({ props }) => props)).toEqual([
      expect.objectContaining({ ...far, sessionId: 's', streamId: 'far' }),
    ]);

    const change = { stream: { sessionId: 's', streamId: 'far' }, changedProperty: 'hasVideo', newValue: false };
    // The explicit undefined overwrites the 's' that tell puts in, so the session id is found only
    // inside stream.
    await tell('onStreamPropertyChanged', { ...change, sessionId: undefined });
    expect(callDesk.find('calling')?.cameraOn).toBe(false);

    await tell('onSessionReconnecting', null);
    screen.getByText('Trying to reconnect');
    await tell('onSessionReconnected', null);
    expect(screen.queryByText('Trying to reconnect')).toBeNull();

    await act(async () => end());
    expect(callDesk.state().phase).toBe('idle');
    expect(statuses).toHaveBeenLastCalledWith(id, 'completed', undefined);
    // The filter keeps the order of the commands: the goodbye has to come first, while the session
    // still stands. The order of the other three is left open.
    const [goodbye, ...others] = wanted('sendSignal', 'unpublish', 'removeSubscriber', 'disconnect');
    expect(goodbye).toEqual(['sendSignal', 's', 'Status', 'Dropped', '']);
    expect(others).toEqual(
      expect.arrayContaining([
        ['unpublish', 's', publisherId],
        ['removeSubscriber', 's', 'far'],
        ['disconnect', 's'],
      ]),
    );
    screen.unmount();
    // a first run transforms the whole screen and the provider's scripts within the test
  },
  120_000,
);

type Answers = Awaited<ReturnType<typeof PermissionsAndroid.requestMultiple>>;

// Each row gets the function that answers the permission request; the first ignores it and leaves
// the request pending. The last onSessionError listener is the one registered most recently.
test.each<[string, (answer: (answers: Answers) => void) => void]>([
  [
    'whose session can’t be joined',
    () => mockListeners.onSessionError!.at(-1)!({ code: '1006', message: 'Connection failed' }),
  ],
  [
    'for which Android’s user refuses the microphone',
    (answer) => answer({ 'android.permission.RECORD_AUDIO': 'denied' } as Answers),
  ],
])('a call %s ends, and nobody is asked how it was', async (_, happens) => {
  // The promise gives its resolve away, so the test decides when the permission is answered.
  let answer!: (answers: Answers) => void;
  jest.spyOn(PermissionsAndroid, 'requestMultiple').mockReturnValue(new Promise((resolve) => (answer = resolve)));
  const { OS } = Platform;
  Platform.OS = 'android';
  call('lost', true);
  show();
  await later();
  // Without this check, a call that had ended too early would pass the last expectation as well.
  expect(callDesk.state().phase).toBe('calling');
  await act(async () => happens(answer));
  expect(callDesk.state()).toMatchObject({ phase: 'idle', ended: { completed: false } });
  screen.unmount();
  Platform.OS = OS;
});
