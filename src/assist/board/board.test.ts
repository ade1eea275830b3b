import { appServerApi } from '@/core/api/appServerApi';
import { assistRequestApi } from '@/core/api/assistRequestApi';
import { assistTilesApi } from '@/core/api/assistTilesApi';
import { messageService } from '@/core/bus/messageService';
import { onBus } from '@/core/bus/useBus';
import { pushInForeground } from '@/core/push/receivePush';
import type { AssistRequest } from '@/core/records/assist';
import { appStore } from '@/core/store/appStore';
import type { AssistTab } from '@/core/store/assist';
import { resetScopes } from '@/core/store/declareSlice';
import { residentActions } from '@/core/store/resident';
import { userActions } from '@/core/store/user';
import { localService, signIn } from '@/testing/localService';
import { until } from '@/testing/until';

import { assignRequest, closeRequest, takeRequest } from '../shared/actions';
import { sortOptions, tabsOf } from '../shared/lists.logic';
import { readRequests } from '../shared/readRequests';
import { followRequests, loadRequests, requestEvents } from '../shared/register';

const standin = localService();
const { dispatch, getState } = appStore;
const me = 'staff@example.com';

const placed = (lists: Record<AssistTab, readonly AssistRequest[]>) =>
  Object.fromEntries(
    Object.entries(lists).map(([tab, list]) => [tab, list.map(({ id, assignee }) => `${id} ${assignee.id}`).sort()]),
  );
/** What the board shows. */
const shown = () => placed(getState().assist.tabRequests);

/** What the server has. */
const openOnes = async (about = {}) =>
  (await readRequests({ assigned: 'all', with_chat_rooms: false, ...about }, 30, () => true)).items;
async function reloaded() {
  const items = await openOnes();
  const on = (tab: AssistTab) => items.filter((one) => tabsOf(one, getState().user.profile?.id).includes(tab));
  return placed({ me: on('me'), unassigned: on('unassigned'), assigned: on('assigned') });
}

const tell = (id: string) => messageService.send({ type: 'ASSIST_REQUEST_ASSIGNED', payload: { id } });

beforeAll(async () => {
  await signIn(me);
  await standin.control.addAssistTile({ name: 'Maintenance' });
  onBus(requestEvents);
});

const ask = () => standin.control.askForHelp({ resident: 'Ann Lee', tile: 'Maintenance' });
const recordOf = async (id: string) => {
  const answer = await assistRequestApi.getAssistRequest(id);
  return answer.ok ? answer.data : undefined;
};

test('of two who take a request at once, the board names the one that the server has', async () => {
  const { id } = await ask();
  const takes = [me, 'family@example.com'].map(async (address) => {
    await assignRequest({ id }, address);
    tell(id);
  });
  await Promise.all(takes);
  const { assignee } = (await recordOf(id)) as AssistRequest;
  await until(() => shown().assigned!.includes(`${id} ${assignee.id}`));
});

test('a request that a colleague has taken isn’t taken from them, and who loses it in the same moment hears of it', async () => {
  const [seenLate, atOnce] = [(await ask()).id, (await ask()).id];
  await takeRequest({ id: seenLate }, 'family@example.com');
  expect(await takeRequest({ id: seenLate }, me)).toMatchObject({ ok: false, data: { error: /has taken this/ } });
  expect((await recordOf(seenLate))?.assignee.email).toBe('family@example.com');

  dispatch(userActions.closePopupAlert());
  expect((await takeRequest({ id: atOnce }, me)).ok).toBe(true);
  await assistTilesApi.assignAssistRequest({ assist_request_id: atOnce, assignee_email: 'family@example.com' });
  messageService.send({ type: 'ASSIST_REQUEST_ASSIGNED', payload: { id: atOnce } });
  await until(() => getState().user.popupAlert?.heading === 'Assigned to a Colleague');
});

test('who resolves what a colleague has resolved hears it, and the colleague stays named', async () => {
  const { id } = await ask();
  await standin.control.moveRequest({ id, closed: true });
  expect(await closeRequest({ id }, 'Dried the floor.')).toEqual({ ok: true, data: { resolvedBy: 'A colleague' } });
  expect((await recordOf(id))?.closed_by_name).toBe('');
});

test('after a call only those calls for help are told of that still wait, or that one was given', async () => {
  followRequests();
  dispatch(userActions.setOnCall(true));
  const ids: string[] = [];
  for (let count = 0; count < 6; count += 1) ids.push((await ask()).id);
  const [taken, resolved, gone, own, back, open] = ids as [string, string, string, string, string, string];
  await loadRequests();
  for (const id of ids) {
    const payload = JSON.stringify({ assist_request_id: id });
    pushInForeground({ data: { type: 'NEW_ASSIST_REQUEST', payload }, notification: { title: id } });
  }
  for (const id of [taken, back]) await assignRequest({ id }, 'family@example.com');
  await assignRequest({ id: own }, me);
  await standin.control.moveRequest({ id: resolved, closed: true });
  tell(resolved);
  await until(() => !shown().unassigned!.some((one) => one.startsWith(`${resolved} `)));
  await loadRequests();
  await assignRequest({ id: back }, '');
  await standin.control.moveRequest({ id: gone, closed: true });
  await loadRequests();
  const told = () => getState().user.notices.map(({ heading }) => heading);
  expect(told()).toEqual([taken, resolved, own, back, open]);
  dispatch(userActions.setOnCall(false));
  expect(told()).toEqual([own, back, open]);
});

test('neither a failed request nor a false word hides a call for help', async () => {
  await loadRequests();
  const [first, second] = [(await ask()).id, (await ask()).id];
  const record = (await recordOf(first))!;
  const { fail, clearFaults } = standin.control;
  await fail({ path: '/elder_care/facilities/assist_request*', status: 500 });
  // So often that the next load of its own is a minute away.
  for (let failures = 0; failures < 4; failures += 1) await loadRequests();

  messageService.send({ type: 'NEW_ASSIST_REQUEST', payload: { assist_request: record } });
  const closed = { ...record, closed: true };
  messageService.send({ type: 'ASSIST_REQUEST_RESOLVED_V2', payload: { assist_request: closed } });
  expect(shown().unassigned).toContain(`${first} 0`);
  tell(second);
  await clearFaults();
  await until(() => shown().unassigned!.includes(`${second} 0`));
  expect(shown().unassigned).toContain(`${first} 0`);
});

test('a call for help that was missed shows although the rest of its list doesn’t come', async () => {
  let { id } = await ask();
  for (let count = 0; count < 30; count += 1) ({ id } = await ask());
  const path = '/elder_care/facilities/assist_requests';
  await standin.control.fail({ path, times: 1 });
  await standin.control.fail({ path, status: 500 });
  await loadRequests();
  expect(shown().unassigned).toContain(`${id} 0`);
  expect(getState().status.requestsStatus).toBe('error');
});

test('while the whole list never comes, a resident’s mark goes by their own requests', async () => {
  const [first, second] = [await ask(), await ask()];
  const { resident_id: id = '' } = (await recordOf(first.id))!;
  const read = assistRequestApi.getAssistRequests;
  const lists = jest.spyOn(assistRequestApi, 'getAssistRequests');
  lists.mockImplementation(async (query) =>
    query.resident_id ? read(query) : { ok: false, reason: 'rejected', status: 500, data: {} },
  );
  dispatch(resetScopes(['community']));
  dispatch(residentActions.setResidents([{ id, name: 'Ann Lee', unresolved_assist_requests: 99 }]));
  await loadRequests();
  for (const request of [first, second]) {
    await closeRequest(request, 'Done');
    tell(request.id);
    const left = (await openOnes({ resident_id: id })).length;
    await until(() => getState().resident.residents[0]?.unresolved_assist_requests === left);
  }
  lists.mockRestore();
});

test('a load that hangs in the community that was left keeps the next one’s board waiting no longer', async () => {
  const { profile } = getState().user;
  dispatch(userActions.setProfile({ ...profile!, facilities: [] }));
  await standin.control.fail({ path: '/elder_care/facilities/assist_requests', delay: 2000, times: 1 });
  const hanging = loadRequests().then(() => 'hanging');
  dispatch(userActions.setSelectedCommunityId('2'));
  dispatch(resetScopes(['community']));
  expect(await Promise.race([hanging, loadRequests()])).toBeUndefined();
  expect(getState().status.requestsStatus).not.toBe('');
  dispatch(userActions.setSelectedCommunityId('1'));
  dispatch(userActions.setProfile(profile));
});

test('a request that moves to the next page while they are read is listed once', async () => {
  for (const ids of ['12', '2'])
    await standin.control.fail({
      path: '/elder_care/facilities/assist_requests',
      status: 200,
      body: { data: [...ids].map((id) => ({ id })) },
      times: 1,
    });
  const { items } = await readRequests({ assigned: 'all', with_chat_rooms: false }, 2, () => true);
  expect(items.map(({ id }) => id)).toEqual(['1', '2']);
});

test('a change whose answer was lost counts when the request shows it', async () => {
  const path = '/elder_care/facilities/close_assist_request';
  const { id } = await ask();
  await standin.control.fail({ path, lost: true, times: 1 });
  expect(await closeRequest({ id }, 'Done')).toEqual({ ok: true, data: {} });

  const own = await ask();
  await standin.control.fail({ path, lost: true, times: 1 });
  await standin.control.fail({ path: '/elder_care/facilities/assist_request', status: 500, times: 2 });
  expect((await closeRequest(own, 'Done')).ok).toBe(false);
  expect(await closeRequest(own, 'Done')).toEqual({ ok: true, data: {} });
  await standin.control.fail({ path: '/elder_care/facilities/assign_assist_request', status: 500, times: 1 });
  expect((await assignRequest({ id: (await ask()).id }, me)).ok).toBe(false);
});

test('an odd record is shown as one that nobody has', async () => {
  const odd = [{ assignee: null }, { assignee: { name: 'Tom' } }, { assignee: { id: 0 }, closed: 'false' }];
  const data = odd.map((fields, index) => ({ id: String(index), assist_tile_id: '1', created_at: '', ...fields }));
  await standin.control.fail({ path: '/elder_care/facilities/assist_requests', status: 200, body: { data } });
  await loadRequests();
  expect(shown().unassigned).toEqual(['0 0', '1 0', '2 0']);
});

test('odd entries among the orders take neither the others nor the board', async () => {
  const whole = { id: 'resident', excludes: ['resident'] };
  const body = { orders: ['X', 5, null, [null], {}, whole, { id: 'room', includes: 5 }], others: 'X' };
  await standin.control.fail({ path: '/get_filters', status: 200, body });
  const answer = await appServerApi.getFilters('admin');
  const { orders, others } = (answer.ok ? answer.data : {}) as Record<string, unknown>;
  expect([sortOptions(orders, 'me'), sortOptions(orders, 'resident'), sortOptions(others, 'me')]).toEqual([
    [whole],
    [],
    [],
  ]);
});

test('what changes in bursts, also while a long list loads, ends as the server has it', async () => {
  jest.useFakeTimers({ advanceTimers: true, doNotFake: ['Date', 'nextTick', 'setImmediate', 'queueMicrotask'] });
  const ids: string[] = [];
  for (let count = 0; count < 40; count += 1) ids.push((await ask()).id);
  void loadRequests();
  const change = async (id: string, index: number) => {
    if (index % 4 === 3) await closeRequest({ id }, 'Done');
    else await assignRequest({ id }, index % 4 === 2 ? '' : [me, 'family@example.com'][index % 2]!);
    tell(id);
  };
  await Promise.all(ids.map(change));
  await Promise.all(ids.slice(0, 20).map((id, index) => change(id, index + 1)));
  const late = (await ask()).id;
  tell(late);
  const expected = await reloaded();
  // Beyond a number of records, changes come with a later load of the list.
  jest.advanceTimersByTime(5000);
  await until(() => JSON.stringify(shown()) === JSON.stringify(expected));
  expect(expected.unassigned).toContain(`${late} 0`);
});
