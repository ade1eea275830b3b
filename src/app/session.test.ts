/*
 * Tests the life of a session against a local service: restoring it, failing requests, signing
 * out, switching communities, live events and deletion notices. A typical test stores a user, sets
 * faults on the service, calls restoreApp and then polls the store with until. Store, storage and
 * service are shared by all tests, so the sign-out after each one is what separates them. The
 * order inside a test matters, since a fault must be in place before the request that it is meant
 * for.
 */
import { io } from 'socket.io-client';

import { callDesk } from '@/calls/shared/callDesk';
import { clientApi } from '@/core/api/clientApi';
import { dashboardApi } from '@/core/api/dashboardApi';
import { messageService } from '@/core/bus/messageService';
import { envConfig } from '@/core/config/envConfig';
import { tryAgain } from '@/core/session/failures';
import { session } from '@/core/session/session';
import { deletionKeys, signOut } from '@/core/session/signOut';
import { switchCommunity } from '@/core/session/switchCommunity';
import { disconnectSocket } from '@/core/socket/socketClient';
import { appStorage } from '@/core/storage/appStorage';
import { appStore } from '@/core/store/appStore';
import { navigationActions } from '@/core/store/navigation';
import { roomActions } from '@/core/store/room';
import { statusActions } from '@/core/store/status';
import { userActions } from '@/core/store/user';
import { wait } from '@/core/time/wait';
import { type Fault, localService, openSession } from '@/testing/localService';
import { until } from '@/testing/until';
import { answerPopup } from '@/ui/popups/answerPopup';

import { loadSignedIn } from './loadSignedIn';
import { restoreApp, startApp } from './start/startApp';

// Nobody starts the app this often in a minute.
jest.mock('@/core/http/rateLimit', () => ({ createRateLimit: () => () => {} }));

const standin = localService('maple-court');
/**
 * Taken before startApp runs, as the measure of what a sign-out must restore. The user slice is
 * kept apart because some of its configuration outlives the user.
 */
const { user: nobody, ...untouched } = appStore.getState();
beforeAll(async () => {
  await startApp();
  await loadSignedIn();
});
// Signing out the regular way clears the store and storage for the next test.
afterEach(async () => {
  appStore.dispatch(userActions.closeToastAlert());
  await signOut();
  disconnectSocket();
});

/** What the root shows: the error, the app, or the sign-in. */
function shown() {
  // An error hides the app even if a profile is loaded, so it is asked for first.
  const { appError, profile } = appStore.getState().user;
  return appError || (profile ? 'app' : 'sign-in');
}

/** And back. */
function lookAway() {
  // Two steps, because the state may already be 'active' and setting it again would be no change
  // for those who follow it.
  for (const visibility of ['background', 'active'])
    appStore.dispatch(userActions.updateAppVisibilityState(visibility));
}

/** As the dashboard does, which isn't drawn here: the TV boxes wait for its residents. */
const loadDashboard = () => appStore.dispatch(statusActions.setResidentsStatus('success'));

/**
 * An open socket is not enough: it must have joined a room to hear anything.
 */
const connected = async () => (await standin.control.sockets()).some(({ rooms }) => rooms.length > 0);

/**
 * The switches count as loaded with any status that is set, an error too, so this also works where
 * a request is made to fail.
 */
function familyLoaded() {
  const { user, status } = appStore.getState();
  return Boolean(user.moduleConfig?.length) && status.roomSwitchesStatus !== '';
}

/**
 * Leaves the phone as if the user had signed in earlier; restoreApp then picks the session up.
 */
async function storeUser(email: string) {
  const token = await openSession(email);
  await appStorage.storeUser({ auth_token: token, access_token: token });
}

/** Only where an answer never comes may a request be given up soon: a busy machine takes its time for the others. */
async function fail(fault: Fault) {
  // Stays at 500 ms until jest.restoreAllMocks puts the real limit back.
  if (fault.delay === 'never') jest.replaceProperty(envConfig, 'api_timeout', 500);
  await standin.control.fail(fault);
}

const config = 'Error loading App configuration. Please try again';
const community = 'Error loading configuration. Please try again';
const expired = 'Session expired. Please login again.';

// Each row names a path, how it fails and the text that the error screen must show. A 401 ends in
// the expired session whichever of these paths gives it.
test.each<[string, Omit<Fault, 'path'>, string]>([
  ['/elder_care/users/details', { status: 500 }, 'Error loading user details. Please try again'],
  ['/elder_care/users/managing_facilities/v2', { status: 500 }, 'Error loading community data. Please try again.'],
  ['/elder_care/users/managing_facilities/v2', { status: 401 }, expired],
  ['/elder_care/users/managing_facilities/v2', { delay: 'never' }, 'Error loading community data. Please try again.'],
  ['/get_app_config', { status: 500 }, config],
  ['/get_app_config', { delay: 'never' }, config],
  ['/get_filters', { status: 500 }, community],
  ['/get_permissions', { status: 500 }, community],
  ['/elder_care/facilities/get_config_details', { status: 401 }, expired],
  ['/elder_care/facilities/package_config', { status: 401 }, expired],
])('%s answers %j: the error screen, and the app as soon as it can be reached', async (path, fault, text) => {
  await storeUser('staff@example.com');
  await fail({ path, ...fault });
  await restoreApp();
  await until(() => shown() === text);
  // The service still fails here, so trying again has to end at the same error and not at a
  // half-loaded app.
  await tryAgain();
  expect(shown()).toBe(text);

  // The normal time limit must be back before the retry, or a slow answer could fail it again.
  jest.restoreAllMocks();
  await standin.control.clearFaults();
  lookAway();
  // The profile alone makes shown() say 'app', so the community's configuration is waited for as
  // well.
  await until(() => shown() === 'app' && appStore.getState().user.facilityConfig !== null);
});

// The counterpart to the table above: these failures must not keep the user out. The status
// matters as well as the path, as package_config leads to the error screen with 401 but not with
// 500.
test.each<[string, Omit<Fault, 'path'>]>([
  ['/get_app_config', { status: 401 }],
  ['/cc_fw_config', { delay: 'never' }],
  ['/get_error_msgs', { status: 500 }],
  ['/check_update', { status: 401 }],
  ['/elder_care/socketio/channels/v3', { status: 500 }],
  ['/elder_care/facilities/package_config', { status: 500 }],
  ['/elder_care/users/resident_relatives/v2', { status: 500 }],
])('%s answers %j: the app opens without it', async (path, fault) => {
  await storeUser('family@example.com');
  await fail({ path, ...fault });
  await restoreApp();
  jest.restoreAllMocks();
  await until(familyLoaded);
  expect(shown()).toBe('app');
});

test('a package that could not be loaded comes as soon as it can be reached', async () => {
  await storeUser('family@example.com');
  await fail({ path: '/elder_care/facilities/package_config', status: 500 });
  await restoreApp();
  // Waiting for the error proves that the request has met the fault before the fault is cleared.
  await until(() => appStore.getState().status.packageStatus === 'error');
  await standin.control.clearFaults();
  lookAway();
  await until(() => appStore.getState().status.packageStatus === 'success');
});

// Fills storage, store and call desk first, so that the test shows them being emptied and not
// merely empty.
test('a sign-out leaves nothing of the user, here or on the server', async () => {
  const keys = ['mirunUser', 'prevCommunity', 'isSwitchInstallInProgress', ...deletionKeys];
  const stored = () => Promise.all(keys.map((key) => appStorage.getItem(key)));
  await storeUser('family@example.com');
  await restoreApp();
  await until(async () => familyLoaded() && connected());
  // Kept now because the profile is gone after the sign-out; the last line uses it to check that
  // the server refuses the old token.
  const token = appStore.getState().user.profile!.auth_token;
  // The first two keys are left as the running app has them; the others get a value just so that
  // their removal can be seen.
  for (const key of keys.slice(2)) await appStorage.store(key, 'true');
  appStore.dispatch(userActions.setTriggerPhotos(true));
  callDesk.take({ phase: 'preparing', call: { id: '1', residentId: '201', callType: 'normal' } });

  await signOut();
  await until(async () => !(await connected()) && (await stored()).every((text) => text === null));
  // An answer for the former user that comes only now hushes the app for a moment.
  await until(() => !appStore.getState().user.hushed);
  const { user, ...others } = appStore.getState();
  const { appConfig, ccFwConfig, errorMessagesConfig, updateDetails } = user;
  // The other slices must equal their first state exactly. In the user slice four pieces of
  // configuration may differ.
  expect(others).toEqual(untouched);
  expect(user).toEqual({ ...nobody, appConfig, ccFwConfig, errorMessagesConfig, updateDetails });
  expect(callDesk.state().phase).toBe('idle');
  // An update that arrives after the sign-out must not write a user back into storage.
  session.updateUser({ first_name: 'A late answer' });
  expect(await appStorage.getUser()).toBeNull();
  expect(await clientApi.managingFacilitiesV2(token)).toMatchObject({ status: 401 });
});

// Two recoveries in a row: first the channels are read again after looking away, then the online
// status is read again after the sockets were closed.
test('live events come although their channels could not be read at first, and missed ones are made up for, at the second try too', async () => {
  const online = () => Object.keys(appStore.getState().room.switchOnlineMap).length > 0;
  await storeUser('staff@example.com');
  await standin.control.fail({ path: '/elder_care/socketio/channels/v3', status: 500 });
  await restoreApp();
  loadDashboard();
  await until(online);
  await standin.control.clearFaults();
  // The switches are online through a plain request; the socket has joined no room yet, and
  // clearing the fault alone doesn't change that.
  expect(await connected()).toBe(false);
  lookAway();
  await until(connected);

  // Emptied so that online() can become true again only through a fresh read. The first such read
  // gets a 503, so a second one has to follow.
  appStore.dispatch(roomActions.setSwitchOnlineMap({}));
  await standin.control.fail({ path: '/elder_care/rooms/get_switches_online_status', status: 503, times: 1 });
  await standin.control.closeSockets();
  await until(online);
});

test('a relative who is refused an apartment asks once more where the resident lives, and not without end', async () => {
  const refused = async () => (await standin.control.requests()).filter(({ status }) => status === 403).length;
  await storeUser('family@example.com');
  await fail({ path: '/elder_care/facilities/get_rooms_switches', status: 403 });
  await restoreApp();
  // The second refusal shows that the app asked again. The pause gives a third request time to
  // appear, and the count must still be 2.
  await until(async () => (await refused()) > 1);
  await wait(300);
  expect(await refused()).toBe(2);
});

// The second column lists, in order, the message types that may reach the listener. Whatever else
// the relative sends must be dropped on the way.
test.each([
  ['staff@example.com', ['RESIDENT_UPDATED', 'VANTIX']],
  ['daniel@example.com', ['VANTIX']],
])('a relative who speaks for others changes nothing for %s', async (listener, reaches) => {
  // socket.io shares one connection among clients of the same address; forceNew gives the relative
  // their own, apart from the app's.
  const relative = io(`${standin.url}/socket.io`, {
    transports: ['websocket'],
    query: { token: await openSession('family@example.com') },
    forceNew: true,
  });
  await storeUser(listener);
  await restoreApp();
  await until(connected);
  const tvRoom = 'resident_channel_201';
  messageService.send({ type: 'JOIN_SOCKET_ROOM', payload: tvRoom });
  // Nothing may be said before the service has put the app into the room, or silence would prove
  // nothing.
  await until(async () => (await standin.control.sockets()).some(({ rooms }) => rooms.includes(tvRoom)));
  const heard: string[] = [];
  // Subscribed only now, so that messages from loading the app don't end up in the list.
  const listening = messageService.listen().subscribe(({ type }) => heard.push(type));

  // Waits for the service's acknowledgement, so the messages go out one after the other.
  const say = (room: string, type: string, payload: object = {}) =>
    relative.emitWithAck('speak', { room, message: { data: { type, payload: { facility_id: '1', ...payload } } } });
  // Six types in two rooms make twelve messages, and none of them is among the expected ones.
  for (const room of [tvRoom, 'family_1_2']) {
    await say(room, 'VIDEO_CALL', {
      session_id: 'own',
      payload: { facility_id: '1', msg_id: '1', caller_name: 'Mom' },
    });
    await say(room, 'ASSIST_REQUEST_RESOLVED_V2', { assist_request: { id: '1', resident_id: '201' } });
    await say(room, 'RECEIVE_NEW_CHAT_MESSAGE', { message: { chat_room_id: '1', chat_contact_id: '201_resident' } });
    await say(room, 'RAISE_BUG');
    await say(room, 'SWITCH_DETAILS', { id: '501' });
    await say(room, 'ADD_SWITCH_TO_SUB_ROOM', { room_id: '301', switch_id: '501' });
  }
  await say('family_1_2', 'RESIDENT_UPDATED', { resident_id: '201', name: 'Anna Lee' });
  // Sent last and allowed for both listeners, so it marks the end: once it is heard, the list is
  // compared as a whole.
  await say(tvRoom, 'VANTIX', { switch_id: '501' });
  await until(() => heard.includes('VANTIX'));
  expect(heard).toEqual(reaches);
  // The cleanup after each test disconnects the app's socket but not the relative's.
  listening.unsubscribe();
  relative.close();
});

// The answers take 100 ms, so the sign-out falls into the middle of restoring. Awaiting the
// restore afterwards lets the late answers arrive before the check.
test('who signs out while the app still loads stays signed out', async () => {
  await storeUser('staff@example.com');
  await standin.control.fail({ path: '/elder_care/users/*', delay: 100 });
  const restored = restoreApp();
  await signOut();
  await restored;
  expect([shown(), await appStorage.getUser()]).toEqual(['sign-in', null]);
});

// An empty list of communities is a successful answer and leads to the sign-in, whereas a 500
// leads to the error screen, from which signing out must still work.
test('who has no community any more is signed out; who gives up on the error screen too', async () => {
  await storeUser('staff@example.com');
  await standin.control.fail({ path: '/elder_care/users/managing_facilities/v2', status: 200, body: [] });
  await restoreApp();
  expect([shown(), await appStorage.getUser()]).toEqual(['sign-in', null]);
  await standin.control.clearFaults();

  await storeUser('staff@example.com');
  await standin.control.fail({ path: '/elder_care/*', status: 500 });
  await restoreApp();
  expect(shown()).toBe('Error loading community data. Please try again.');
  await signOut();
  await until(() => shown() === 'sign-in');
  expect(await appStorage.getUser()).toBeNull();
});

// '99' is not among the user's communities, so '1' is chosen instead of an error or an empty app.
test('a stored community that the user has left gives way to one that they have', async () => {
  await storeUser('staff@example.com');
  await appStorage.store('prevCommunity', '99');
  await restoreApp();
  expect(appStore.getState().user).toMatchObject({ selectedCommunityId: '1', profile: { role: 'admin' } });
});

test('of the community that one leaves nothing stays but the applied filters', async () => {
  const state = () => appStore.getState();
  const loaded = () =>
    Boolean(state().user.facilityConfig && state().user.chatProfile) &&
    Object.keys(state().room.switchStateDocs).length > 0;
  await storeUser('manager@example.com');
  await restoreApp();
  loadDashboard();
  await until(loaded);
  const filters = { status: [{ id: 'tvon', name: 'TV On' }] };
  appStore.dispatch(navigationActions.setResidentDB({ selectedFilters: filters }));
  appStore.dispatch(navigationActions.setControl({ ccId: 'Only in the first' }));
  // The first community's switches, to be compared at the end with those of the second.
  const left = Object.keys(state().room.switchStateDocs);
  callDesk.take({ phase: 'preparing', call: { id: 'wish', residentId: '201', callType: 'normal' } });

  switchCommunity('2');
  // Nothing is awaited between the switch and these checks: the old community must be gone at
  // once, not when the new answers come. The call in preparation ends too, and only the filters
  // stay.
  expect(callDesk.state().phase).toBe('idle');
  expect(state()).toMatchObject({
    user: { selectedCommunityId: '2', facilityConfig: null, moduleConfig: null, chatProfile: null },
    room: { apmts: [], switchStateDocs: {} },
    socket: { selectedCommunityId: '2' },
    status: { switchesStateStatus: '' },
    navigation: { control: null, residentDB: { selectedFilters: filters } },
  });
  loadDashboard();
  await until(loaded);
  expect(await appStorage.getItem('prevCommunity')).toBe('2');

  // Nor may an answer that comes late bring it back.
  await standin.control.fail({ path: '/elder_care/*', delay: 100 });
  // The answers for '1' take 100 ms, but after 50 ms the app turns back to '2'. The later pause of
  // 100 ms lets them arrive, and the store must still hold the second community.
  switchCommunity('1');
  await wait(50);
  await standin.control.clearFaults();
  switchCommunity('2');
  loadDashboard();
  await wait(100);
  await until(loaded);
  expect(state().facilityPrefs.facility).toMatchObject({ id: '2' });
  expect(left).not.toContain(Object.keys(state().room.switchStateDocs)[0]);
});

// Both halves let an answer arrive too late: first the list of communities after a switch, then a
// 401 of the former user after somebody else has signed in.
test('what is still under way when somebody signs out or turns to another community changes nothing afterwards', async () => {
  const { getState } = appStore;
  await storeUser('manager@example.com');
  await restoreApp();
  await standin.control.fail({ path: '/elder_care/users/managing_facilities/v2', delay: 100, times: 1 });
  // Makes the app read the communities again; that answer is held back for 100 ms, past the switch
  // to '2'.
  messageService.send({ type: 'ADD_VTV_USER' });
  switchCommunity('2');
  await wait(200);
  expect(getState().user.selectedCommunityId).toBe('2');

  // People press again when nothing happens.
  await standin.control.fail({ path: '/clients/signout', delay: 250 });
  await standin.control.fail({ path: '/elder_care/users/details', status: 401, delay: 280, times: 1 });
  // Not awaited, as its 401 is meant to come at about 280 ms, after the first sign-out has ended
  // at about 250 ms.
  void dashboardApi.userDetails();
  const leaving = signOut();
  await wait(200);
  // Pressed at 200 ms, while the first sign-out still waits. It must not go on to sign out the
  // family member who comes next.
  void signOut();
  await leaving;
  await standin.control.clearFaults();
  await storeUser('family@example.com');
  await restoreApp();
  await wait(300);
  // The late 401 would show as an error or a toast, and a late sign-out as 'sign-in'.
  expect([shown(), getState().user.profile?.email, getState().user.toastAlert]).toEqual([
    'app',
    'family@example.com',
    null,
  ]);
});

test('deleted links are told one after the other, and a deleted account signs out', async () => {
  const heading = () => appStore.getState().user.popupAlert?.heading;
  await storeUser('family@example.com');
  // The lists belong together by position: Ann with the first address, Bob with the second.
  await appStorage.store('linked_resident_name', ['Ann', 'Bob']);
  await appStorage.store('delink_email', ['one@example.com', 'two@example.com']);
  await restoreApp();
  await until(() => heading() === 'Your link to Ann was deleted');

  // Looking away and back must not replace a notice that nobody has answered.
  lookAway();
  await wait(30);
  expect(heading()).toBe('Your link to Ann was deleted');
  answerPopup({ type: 'submit', id: 'delink_popup' });
  await until(() => heading() === 'Your link to Bob was deleted');

  // Stored while Bob's notice is still open, so it has to wait for that answer and then come
  // first.
  await appStorage.store('account_deleted', 'true');
  answerPopup({ type: 'submit', id: 'delink_popup' });
  await until(() => heading() === 'Your account was deleted');
  // For a deleted account any answer signs out, so 'cancel' is used here on purpose.
  answerPopup({ type: 'cancel', id: 'account_deleted_popup' });
  await until(() => shown() === 'sign-in');
  expect([await appStorage.getItem('account_deleted'), await appStorage.getUser()]).toEqual([null, null]);
});
