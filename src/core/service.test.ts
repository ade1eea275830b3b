import { once } from 'node:events';
import { type AddressInfo, connect, createServer, type Socket } from 'node:net';

import axios from 'axios';

import { appServerApi } from '@/core/api/appServerApi';
import { assistRequestApi } from '@/core/api/assistRequestApi';
import { clientApi } from '@/core/api/clientApi';
import { dashboardApi } from '@/core/api/dashboardApi';
import { getChatRoomData } from '@/core/community/chatCounters';
import { fetchAdminSwitches, getResidents } from '@/core/community/loadCommunity';
import { envConfig } from '@/core/config/envConfig';
import { tell } from '@/core/dialogs/tell';
import { apiClient } from '@/core/http/clients';
import { readPages } from '@/core/http/readPages';
import { failWith } from '@/core/session/failures';
import { endSession } from '@/core/session/signOut';
import { type ChatReceipt, disconnectSocket, initiateSocket, sendMessageWTimeout } from '@/core/socket/socketClient';
import { appStore } from '@/core/store/appStore';
import { residentActions } from '@/core/store/resident';
import { roomActions } from '@/core/store/room';
import { socketActions } from '@/core/store/socket';
import { statusActions } from '@/core/store/status';
import { userActions } from '@/core/store/user';
import { wait } from '@/core/time/wait';
import { localService, signIn } from '@/testing/localService';
import { until } from '@/testing/until';

// The real store, clients and socket against the local service.

const standin = localService();
const state = () => appStore.getState();

afterEach(async () => {
  appStore.dispatch(userActions.closeToastAlert());
  disconnectSocket();
  await endSession();
});

const familyLoaded = () => {
  const { chatRoom, status } = state();
  return status.roomSwitchesStatus !== '' && status.switchesStateStatus !== '' && '201' in chatRoom.residentChatRooms;
};

test('the one who signs in second sees nothing of the first', async () => {
  await signIn('staff@example.com');
  await fetchAdminSwitches();
  const residents = await dashboardApi.listResidents();
  const rooms = await dashboardApi.listRooms();
  if (!residents.ok || !rooms.ok) throw new Error('Staff may see everybody');
  appStore.dispatch(residentActions.setResidents(residents.data.residents));
  appStore.dispatch(roomActions.setApmts(rooms.data.rooms));
  expect(state().resident.residents.map(({ name }) => name)).toEqual(['Ann Lee', 'Bob Hart']);
  expect(state().room.switchOnlineMap).toEqual({ 501: true });
  disconnectSocket();
  await endSession();
  expect([state().resident.residents, state().room.apmts, state().room.switchStateDocs]).toEqual([[], [], {}]);
  expect(await clientApi.getChannels()).toMatchObject({ ok: false, status: 401 });

  await signIn('family@example.com');
  await getResidents('1');
  await until(familyLoaded);
  expect(state().resident.residents).toMatchObject([
    { id: '201', name: 'Mom', resident_name: 'Ann Lee', primary_admin: false },
  ]);
  expect(state().room.apmts.map(({ number }) => number)).toEqual(['101']);
  expect(state().room.switchApmtMap).toEqual({ 501: '301' });
});

test('nor is the second told what became of the first one’s requests; the phone itself gets its answer', async () => {
  const said = () => [state().user.popupAlert, ...state().user.waitingPopups].map((popup) => popup?.heading);
  await signIn('staff@example.com');
  for (const path of ['/clients/register', '/elder_care/facilities/update'])
    await standin.control.fail({ path, delay: 400, times: 1 });
  for (const path of ['/elder_care/rooms/all', '/get_prefs_options'])
    await standin.control.fail({ path, delay: 400, status: 500, times: 1 });
  const registered = clientApi.register('phone');
  const read = dashboardApi.listRooms().then(({ ok }) => tell(ok ? 'Rooms' : 'Not loaded', ''));
  const texts = appServerApi.getPrefsOptions('broadcast').then(({ ok }) => ok || failWith('No texts', async () => {}));
  const saved = dashboardApi
    .updateFacility({ facility_id: '1', name: 'Elm Court' })
    .then(({ ok }) => tell(ok ? 'Saved!' : 'Not saved', ''));
  tell('Still open', '');
  await endSession();
  await signIn('family@example.com');
  expect(said()).toEqual([undefined]);
  await Promise.all([saved, read, texts]);
  expect([said(), state().user.appError, (await registered).ok]).toEqual([[undefined], '', true]);
  await wait(20);
  tell('News', '');
  expect(said()).toEqual(['News']);
});

test('what was loaded stays when the next load fails, and loads still end', async () => {
  await signIn('family@example.com');
  await getResidents('1');
  await until(familyLoaded);
  const before = state();
  appStore.dispatch(statusActions.setRoomSwitchesStatus(''));
  await standin.control.fail({ path: '/elder_care/*', status: 200, body: { unexpected: true } });
  await getResidents('1');
  expect(state().status).toMatchObject({ residentsStatus: 'error', roomSwitchesStatus: 'error' });
  expect(state().resident).toEqual(before.resident);
  expect(state().room).toEqual(before.room);
  await standin.control.clearFaults();
  await standin.control.fail({ path: '/elder_care/*', status: 500 });
  await getChatRoomData([{ id: '201' }]);
  expect(state().chatRoom).toEqual(before.chatRoom);
});

test('what a TV box tells while all of them are asked for is newer, and its microphone stays known', async () => {
  await signIn('staff@example.com');
  await fetchAdminSwitches();
  const { patchSwitchState, storeSwitchStates, updateSwitchOnlineMap } = roomActions;
  appStore.dispatch(patchSwitchState({ id: '501', data: { use_console_mic_for_calls: 1 } }));
  await fetchAdminSwitches();
  expect(state().room.switchStateDocs[501]).toMatchObject({ power_state: 1, use_console_mic_for_calls: 1 });

  const asked = fetchAdminSwitches();
  appStore.dispatch(updateSwitchOnlineMap({ switch_id: '501', to_val: false }));
  appStore.dispatch(storeSwitchStates([{ switch_id: '501', power_state: 0, updated_at_timestamp: Date.now() }]));
  await asked;
  expect(state().room).toMatchObject({ switchOnlineMap: { 501: false }, switchStateDocs: { 501: { power_state: 0 } } });
});

test('a null among TV boxes hides no other; a null in their place is no answer', async () => {
  await signIn('family@example.com');
  const path = '/elder_care/rooms/get_switches_state';
  await standin.control.fail({ path, status: 200, body: { 301: { 501: { switch_id: '501' }, 502: null }, 302: null } });
  await getResidents('1');
  await until(familyLoaded);
  expect(state().status.switchesStateStatus).toBe('success');
  expect(Object.keys(state().room.switchStateDocs)).toEqual(['501']);
  await standin.control.clearFaults();
  await standin.control.fail({ path, status: 200, body: { data: null } });
  await getResidents('1');
  await until(() => state().status.switchesStateStatus === 'error');
  expect(Object.keys(state().room.switchStateDocs)).toEqual(['501']);
});

test('an apartment that doesn’t name its TV boxes has those of its rooms', async () => {
  await signIn('staff@example.com');
  const place = { facility_sub_room: { id: '401', name: 'Den' }, switch_ids: ['501'] };
  const body = [{ room_id: '301', facility_sub_room_switches: [place, { switch_ids: ['502'] }] }, { room_id: '302' }];
  await standin.control.fail({ path: '/elder_care/facilities/get_rooms_switches', status: 200, body });
  await fetchAdminSwitches();
  expect(state().room.apmtSwitchesMap).toEqual({
    301: { room_id: '301', switch_ids: ['501'], facility_sub_room_switches: [place] },
  });
});

test('a link that has outlived its resident hides no other', async () => {
  await signIn('family@example.com');
  const data = [{ resident: null }, { resident: { id: '201', name: 'Ann Lee' } }];
  await standin.control.fail({ path: '/elder_care/users/resident_relatives/v2', status: 200, body: { data } });
  await getResidents('1');
  expect(state().resident.residents).toMatchObject([{ id: '201' }]);
});

test.each([
  [
    'a missing name is an empty one, a number in its place a text, while other fields may be null',
    [{ id: '301', number: 12, display_name: null, profile_picture: null }],
    { ok: true, data: { rooms: [{ id: '301', number: '12', display_name: '', profile_picture: null }] } },
  ],
  [
    'what lacks its id is left out',
    [{ number: '11' }, { id: '301' }, { id: '' }, 'room'],
    { ok: true, data: { rooms: [{ id: '301' }] } },
  ],
  ['where nothing else is left, the load has failed', [null, {}], { ok: false, reason: 'unreadable' }],
  ['what is gone leaves an empty list', [null], { ok: true, data: { rooms: [] } }],
])('of rooms, %s', async (_, rooms, answer) => {
  await signIn('staff@example.com');
  await standin.control.fail({ path: '/elder_care/rooms/all', status: 200, body: { rooms } });
  expect(await dashboardApi.listRooms()).toMatchObject(answer);
});

test.each([
  [[], true],
  [[null], false],
  [[{ roles: ['staff'] }], false],
])('communities %j: an answer? %s', async (body, ok) => {
  await signIn('staff@example.com');
  await standin.control.fail({ path: '/elder_care/users/managing_facilities/v2', status: 200, body });
  expect(await clientApi.managingFacilitiesV2()).toMatchObject({ ok });
});

test('what was left out of a page still counts for it, and may have been all of a later one', async () => {
  await signIn('staff@example.com');
  const path = '/elder_care/facilities/assist_requests';
  const pages = [[{ id: '1' }, null], [{ id: '2' }, {}], [{}, 'page'], [{ id: '3' }]];
  const ask = async (query: { page: number; per_page: number }) => {
    await standin.control.fail({ path, status: 200, body: { data: pages[query.page - 1] }, times: 1 });
    return assistRequestApi.getAssistRequests({ ...query, assigned: 'all', with_chat_rooms: true });
  };
  expect(await readPages(2, ask)).toMatchObject({ items: [{ id: '1' }, { id: '2' }, { id: '3' }] });
});

test('a family without residents asks for nobody else’s rooms, and its loads end', async () => {
  await signIn('family@example.com');
  await standin.control.fail({ path: '/elder_care/users/resident_relatives/v2', status: 200, body: { data: [] } });
  const before = (await standin.control.requests()).length;
  await getResidents('1');
  await wait(50);
  const asked = (await standin.control.requests()).slice(before);
  expect(state().status).toMatchObject({
    residentsStatus: 'success',
    roomSwitchesStatus: 'success',
    switchesStateStatus: 'success',
  });
  expect(asked.map(({ path }) => path)).toEqual(['/elder_care/users/resident_relatives/v2']);
});

const anyPath = '/elder_care/socketio/channels/v3';
test.each([
  [{ status: 401 }, { ok: false, reason: 'rejected', status: 401, data: {} }, 'Session expired, please login again'],
  [{ status: 402, body: { error: 'Your card has expired.' } }, { ok: false, status: 402 }, 'Your card has expired.'],
  [
    { status: 500, body: '<html>Bad gateway</html>' },
    { ok: false, reason: 'rejected', status: 500, data: {} },
    undefined,
  ],
  [{ status: 504 }, { ok: false, reason: 'unanswered', status: 504 }, undefined],
  [{ status: 200, body: '<html>Maintenance</html>' }, { ok: false, reason: 'unreadable', data: {} }, undefined],
  [{ status: 200, body: { channels: [null] } }, { ok: true, data: { channels: [] } }, undefined],
  [{ status: 200, body: '' }, { ok: false, reason: 'unreadable', data: {} }, undefined],
  [{ status: 200, body: { channels: null } }, { ok: false, reason: 'unreadable', data: {} }, undefined],
  [{ delay: 'never' as const }, { ok: false, reason: 'unanswered', data: {} }, undefined],
])('an answer %j', async (fault, answer, toast) => {
  await signIn('family@example.com');
  await standin.control.fail({ path: anyPath, ...fault });
  const patience = jest.replaceProperty(envConfig, 'api_timeout', 'delay' in fault ? 300 : 20_000);
  expect(await clientApi.getChannels()).toMatchObject(answer);
  expect(state().user.toastAlert?.txt).toBe(toast);
  patience.restore();
});

test('a socket that opens only at the second try is told from one that missed nothing', async () => {
  await signIn('staff@example.com');
  let tries = 0;
  const road = createServer((caller) => {
    tries += 1;
    if (tries === 1) caller.destroy();
    else caller.pipe(connect(Number(new URL(standin.url).port), '127.0.0.1')).pipe(caller);
  }).listen(0, '127.0.0.1');
  road.unref();
  await once(road, 'listening');
  const address = jest.replaceProperty(
    envConfig.prod,
    'api_base_url',
    `http://127.0.0.1:${(road.address() as AddressInfo).port}`,
  );
  await initiateSocket('facility_1');
  address.restore();
  await until(() => state().socket.connectionState === 'reconnected');
  await until(async () => (await standin.control.sockets()).some(({ rooms }) => rooms.includes('facility_1')));
});

test('a try to open the socket that gets no answer is ended: browsers begin no other one before', async () => {
  await signIn('staff@example.com');
  const silent = createServer().listen(0, '127.0.0.1');
  silent.unref();
  await once(silent, 'listening');
  const url = `http://127.0.0.1:${(silent.address() as AddressInfo).port}`;
  const address = jest.replaceProperty(envConfig.prod, 'api_base_url', url);
  jest.useFakeTimers({ advanceTimers: true, doNotFake: ['nextTick', 'setImmediate'] });
  const called = once(silent, 'connection');
  await initiateSocket('facility_1');
  address.restore();
  const [caller] = (await called) as [Socket];
  const ended = once(caller.unref().resume(), 'close');
  jest.advanceTimersByTime(20_000);
  jest.useRealTimers();
  await ended;
});

test.each([
  ['after it was let in', { delay: 300 }, 250, 1900],
  ['though nobody tells it', { lost: true }, 1900, Infinity],
])('the app hears %s', async (_, fault, earliest, latest) => {
  await signIn('staff@example.com');
  await standin.control.fail({ path: 'room', ...fault });
  appStore.dispatch(socketActions.setChannels([{ type: 'Facility', channel: 'facility_1' }]));
  const start = Date.now();
  for (const room of ['VideoCall_1', 'facility_1']) await initiateSocket(room);
  await until(() => state().socket.hearings === 1);
  const took = Date.now() - start;
  expect([took >= earliest, took < latest]).toEqual([true, true]);
});

test('the socket is back in its rooms after the server closed the connection, and a message written meanwhile arrives', async () => {
  await signIn('staff@example.com');
  const heard: unknown[] = [];
  const room = 'facility_1';
  const inRoom = async () => (await standin.control.sockets()).some(({ rooms }) => rooms.includes(room));
  const say = (type: string) => standin.control.emit({ room, type, payload: { facility_id: '1' } });
  await initiateSocket(room, (_, { data }) => heard.push(data.type));
  await initiateSocket(room, (_, { data }) => heard.push(data.type));
  await until(inRoom);
  await say('GROUP_UPDATED');
  await until(() => heard.length > 0);
  await standin.control.closeSockets();
  await until(() => state().socket.connectionState === 'disconnected');
  const receipt = new Promise<ChatReceipt>((resolve) =>
    sendMessageWTimeout('user_channel_1', { chat_room_id: 'none' }, (_, given) => resolve(given)),
  );
  await until(() => state().socket.connectionState === 'reconnected');
  expect(await receipt).toEqual({ success: false, msg: 'You are no longer part of this chat.' });
  await until(inRoom);
  await say('EVENT_UPDATED');
  await until(() => heard.length > 1);
  expect(heard).toEqual(['GROUP_UPDATED', 'EVENT_UPDATED']);
});

test('what was asked for ahead of its need and never came isn’t waited for a second time', async () => {
  await signIn('family@example.com');
  await standin.control.fail({ path: anyPath, delay: 'never' });
  const patience = jest.replaceProperty(envConfig, 'api_timeout', 300);
  const requests = jest.spyOn(axios, 'request');
  apiClient.askAhead(anyPath, {});
  expect(await clientApi.getChannels()).toMatchObject({ ok: false, reason: 'unanswered' });
  expect(requests).toHaveBeenCalledTimes(1);
  patience.restore();
});
