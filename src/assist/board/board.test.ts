import { assistRequestApi } from '@/core/api/assistRequestApi';
import { assistTilesApi } from '@/core/api/assistTilesApi';
import { messageService } from '@/core/bus/messageService';
import type { AssistRequest } from '@/core/records/assist';
import { appStore } from '@/core/store/appStore';
import type { AssistTab } from '@/core/store/assist';
import { residentActions } from '@/core/store/resident';
import { userActions } from '@/core/store/user';
import { localService, signIn } from '@/testing/localService';
import { until } from '@/testing/until';

import { assignRequest, closeRequest, takeRequest } from '../shared/actions';
import { countRequests } from '../shared/countRequests';
import type { Lists } from '../shared/lists.logic';
import { readRequests } from '../shared/readRequests';
import { requestFeed } from '../shared/requestFeed';
import { tabsOf } from './board.logic';

jest.mock('@/core/time/wait', () => ({ wait: async () => {} }));

const standin = localService();
const { dispatch, getState } = appStore;
const me = 'staff@example.com';

/** A board, as one of the staff's phones holds it. */
function openBoard(perPage = 30) {
  let lists: Lists<AssistTab> = { me: [], unassigned: [], assigned: [] };
  const feed = requestFeed<AssistTab>({
    perPage,
    queries: () => ({ me: { assigned: 'me' }, unassigned: { assigned: 'no' }, assigned: { assigned: 'yes' } }),
    placesOf: (request) => tabsOf(request, getState().user.profile?.id),
    read: () => lists,
    write: (changed) => (lists = changed),
  });
  const shown = () =>
    Object.fromEntries(
      Object.entries(lists).map(([tab, list]) => [tab, list.map(({ id, assignee }) => `${id} ${assignee.id}`).sort()]),
    );
  return { feed, shown };
}

/** What somebody who opens the board now sees. */
async function reloaded() {
  const { feed, shown } = openBoard();
  let loading = true;
  const close = feed.open((state) => ({ loading } = state));
  await until(() => !loading);
  close();
  return shown();
}

beforeAll(async () => {
  await signIn(me);
  await standin.control.addAssistTile({ name: 'Maintenance' });
});

const ask = () => standin.control.askForHelp({ resident: 'Ann Lee', tile: 'Maintenance' });
const recordOf = async (id: string) => {
  const answer = await assistRequestApi.getAssistRequest(id);
  return answer.ok ? answer.data : undefined;
};

test('what changes in bursts, also while a long list loads, ends as the server has it', async () => {
  jest.useFakeTimers({ advanceTimers: true, doNotFake: ['Date', 'nextTick', 'setImmediate', 'queueMicrotask'] });
  const ids: string[] = [];
  for (let count = 0; count < 40; count += 1) ids.push((await ask()).id);
  const { feed, shown } = openBoard();
  const close = feed.open(() => {});
  const change = async (id: string, index: number) => {
    if (index % 4 === 3) await closeRequest({ id }, 'Done');
    else await assignRequest({ id }, index % 4 === 2 ? '' : [me, 'family@example.com'][index % 2]!);
    feed.change(id);
  };
  await Promise.all(ids.map(change));
  await Promise.all(ids.slice(0, 20).map((id, index) => change(id, index + 1)));
  const late = (await ask()).id;
  feed.change(late);
  const expected = await reloaded();
  // What is too much to be read singly comes with a later load.
  jest.advanceTimersByTime(5000);
  await until(() => JSON.stringify(shown()) === JSON.stringify(expected));
  jest.useRealTimers();
  expect(expected.unassigned).toContain(`${late} 0`);
  close();
});

test('of two who take a request at once, every board names the one that the server has', async () => {
  const { id } = await ask();
  const [mine, theirs] = [openBoard(), openBoard()];
  const closings = [mine, theirs].map(({ feed }) => feed.open(() => {}));
  const takes = [me, 'family@example.com'].map(async (address) => {
    await assignRequest({ id }, address);
    for (const { feed } of [mine, theirs]) feed.change(id);
  });
  await Promise.all(takes);
  const { assignee } = (await recordOf(id)) as AssistRequest;
  const names = () => [mine, theirs].map(({ shown }) => shown().assigned!.includes(`${id} ${assignee.id}`));
  await until(() => names().every(Boolean));
  for (const close of closings) close();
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

test('neither a failed request nor a false word hides a call for help', async () => {
  const { feed, shown } = openBoard();
  const close = feed.open(() => {});
  await until(() => shown().assigned!.length > 0);
  const [first, second] = [(await ask()).id, (await ask()).id];
  const record = (await recordOf(first))!;
  const { fail, clearFaults } = standin.control;
  await fail({ path: '/elder_care/facilities/assist_request*', status: 500 });
  // So often that the next load of its own is a minute away.
  for (let failures = 0; failures < 4; failures += 1) await feed.load();

  feed.change(first, record);
  feed.change(first, { ...record, closed: true });
  expect(shown().unassigned).toContain(`${first} 0`);
  feed.change(second);
  await clearFaults();
  await until(() => shown().unassigned!.includes(`${second} 0`));
  expect(shown().unassigned).toContain(`${first} 0`);
  close();
});

test('a call for help that was missed shows although the rest of its list doesn’t come', async () => {
  const { feed, shown } = openBoard(2);
  const close = feed.open(() => {});
  await until(() => shown().unassigned!.length > 2);
  const { id } = await ask();
  const path = '/elder_care/facilities/assist_requests';
  await standin.control.fail({ path, times: 3 });
  await standin.control.fail({ path, status: 500 });
  await feed.load();
  expect(shown().unassigned).toContain(`${id} 0`);
  close();
});

test('a count that began before a second call for help doesn’t hide it', async () => {
  dispatch(residentActions.setResidents([{ id: '201', name: 'Ann Lee' }]));
  const numbers: number[] = [];
  const number = () => getState().resident.residents[0]?.unresolved_assist_requests ?? 0;
  const end = appStore.subscribe(() => numbers.push(number()));
  for (const ids of ['1', '123'])
    await standin.control.fail({
      path: '/elder_care/facilities/assist_requests',
      status: 200,
      body: { data: [...ids].map((id) => ({ id, resident_id: '201' })) },
      times: 1,
    });
  for (let calls = 0; calls < 2; calls += 1) {
    dispatch(residentActions.newAssistRequestRaised('201'));
    countRequests('201');
  }
  await until(() => number() === 3);
  expect(numbers).toEqual([...numbers].sort());
  end();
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
  const { id } = await ask();
  await standin.control.fail({ path: '/elder_care/facilities/close_assist_request', lost: true, times: 1 });
  expect((await closeRequest({ id }, 'Done')).ok).toBe(true);
  await standin.control.fail({ path: '/elder_care/facilities/assign_assist_request', status: 500, times: 1 });
  expect((await assignRequest({ id: (await ask()).id }, me)).ok).toBe(false);
});

test('a record that names nobody keeps no other request from being shown', async () => {
  const data = [{ id: '1', assist_tile_id: '1', created_at: '', assignee: null }];
  await standin.control.fail({ path: '/elder_care/facilities/assist_requests', status: 200, body: { data } });
  expect((await reloaded()).unassigned).toEqual(['1 0']);
});
