import { dashboardApi } from '@/core/api/dashboardApi';
import { messageService } from '@/core/bus/messageService';
import { envConfig } from '@/core/config/envConfig';
import { tryAgain } from '@/core/session/failures';
import { signOut } from '@/core/session/signOut';
import { switchCommunity } from '@/core/session/switchCommunity';
import { disconnectSocket } from '@/core/socket/socketClient';
import { appStorage } from '@/core/storage/appStorage';
import { appStore } from '@/core/store/appStore';
import { navigationActions } from '@/core/store/navigation';
import { userActions } from '@/core/store/user';
import { type Fault, localService, openSession } from '@/testing/localService';
import { until } from '@/testing/until';
import { answerPopup } from '@/ui/popups/answerPopup';

import { loadSignedIn } from './loadSignedIn';
import { restoreApp, startApp } from './start/startApp';

const standin = localService('maple-court');
beforeAll(async () => {
  envConfig.api_timeout = 300;
  await startApp();
  await loadSignedIn();
});
afterEach(async () => {
  await signOut();
  disconnectSocket();
});

/** What the root shows: the error, the app, or the sign-in. */
function shown() {
  const { appError, profile } = appStore.getState().user;
  return appError || (profile ? 'app' : 'sign-in');
}

async function storeUser(email: string) {
  const token = await openSession(email);
  await appStorage.storeUser({ auth_token: token, access_token: token });
}

const config = 'Error loading App configuration. Please try again';
const community = 'Error loading configuration. Please try again';
const expired = 'Session expired. Please login again.';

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
  await standin.control.fail({ path, ...fault });
  await restoreApp();
  await until(() => shown() === text);

  await standin.control.clearFaults();
  await tryAgain();
  await until(() => shown() === 'app' && appStore.getState().user.facilityConfig !== null);
});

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
  await standin.control.fail({ path, ...fault });
  await restoreApp();
  await until(() => appStore.getState().user.moduleConfig !== null && appStore.getState().status.roomSwitchesStatus !== '');
  expect(shown()).toBe('app');
});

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

test('a stored community that the user has left gives way to one that they have', async () => {
  await storeUser('staff@example.com');
  await appStorage.store('prevCommunity', '99');
  await restoreApp();
  expect(appStore.getState().user).toMatchObject({ selectedCommunityId: '1', profile: { role: 'admin' } });
});

test('of the community that one leaves nothing stays but the applied filters', async () => {
  const state = () => appStore.getState();
  const loaded = () => Boolean(state().user.facilityConfig && state().user.chatProfile) && Object.keys(state().room.switchStateDocs).length > 0;
  await storeUser('manager@example.com');
  await restoreApp();
  await until(loaded);
  const filters = { status: [{ id: 'tvon', name: 'TV On' }] };
  appStore.dispatch(navigationActions.setResidentDB({ selectedFilters: filters }));
  appStore.dispatch(navigationActions.setReminder({ label: 'Only in the first' }));
  const before = JSON.stringify(state().room);

  switchCommunity('2');
  expect(state()).toMatchObject({
    user: { selectedCommunityId: '2', facilityConfig: null, moduleConfig: null, chatProfile: null },
    room: { apmts: [], switchStateDocs: {} },
    status: { switchesStateStatus: '' },
    navigation: { reminder: null, residentDB: { selectedFilters: filters } },
  });
  await until(loaded);
  expect(Object.keys(JSON.parse(before).switchStateDocs)).not.toContain(Object.keys(state().room.switchStateDocs)[0]);
  expect(await appStorage.getItem('prevCommunity')).toBe('2');
});

test('what is still under way when somebody signs out or turns to another community changes nothing afterwards', async () => {
  const pause = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));
  const { getState } = appStore;
  await storeUser('manager@example.com');
  await restoreApp();
  await standin.control.fail({ path: '/elder_care/users/managing_facilities/v2', delay: 100, times: 1 });
  messageService.send({ type: 'ADD_VTV_USER' });
  switchCommunity('2');
  await pause(200);
  expect(getState().user.selectedCommunityId).toBe('2');

  // People press again when nothing happens.
  await standin.control.fail({ path: '/clients/signout', delay: 250 });
  await standin.control.fail({ path: '/elder_care/users/details', status: 401, delay: 280, times: 1 });
  void dashboardApi.userDetails();
  const leaving = signOut();
  await pause(200);
  void signOut();
  await leaving;
  await standin.control.clearFaults();
  await storeUser('family@example.com');
  await restoreApp();
  await pause(300);
  expect([shown(), getState().user.profile?.email, getState().user.toastAlert]).toEqual(['app', 'family@example.com', null]);
});

test('deleted links are told one after the other, and a deleted account signs out', async () => {
  const heading = () => appStore.getState().user.popupAlert?.heading;
  const see = (visibility: string) => appStore.dispatch(userActions.updateAppVisibilityState(visibility));
  await storeUser('family@example.com');
  await appStorage.store('linked_resident_name', ['Ann', 'Bob']);
  await appStorage.store('delink_email', ['one@example.com', 'two@example.com']);
  await restoreApp();
  await until(() => heading() === 'Your link to Ann was deleted');

  // Looking away and back must not replace a notice that nobody has answered.
  see('background');
  see('active');
  await new Promise((resolve) => setTimeout(resolve, 30));
  expect(heading()).toBe('Your link to Ann was deleted');
  answerPopup({ type: 'submit', id: 'delink_popup' });
  await until(() => heading() === 'Your link to Bob was deleted');

  await appStorage.store('account_deleted', 'true');
  answerPopup({ type: 'submit', id: 'delink_popup' });
  await until(() => heading() === 'Your account was deleted');
  answerPopup({ type: 'cancel', id: 'account_deleted_popup' });
  await until(() => shown() === 'sign-in');
  expect([await appStorage.getItem('account_deleted'), await appStorage.getUser()]).toEqual([null, null]);
});
