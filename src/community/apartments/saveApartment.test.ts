import { dashboardApi } from '@/core/api/dashboardApi';
import { residentApi } from '@/core/api/residentApi';
import { messageService } from '@/core/bus/messageService';
import { onBus } from '@/core/bus/useBus';
import type { Resident } from '@/core/records/residents';
import type { Room } from '@/core/records/rooms';
import { switchCommunity } from '@/core/session/switchCommunity';
import { appStore, sendBroadcastsWith } from '@/core/store/appStore';
import { userActions } from '@/core/store/user';
import { liveStore } from '@/dashboard/shared/liveStore';
import { fetchResRooms } from '@/dashboard/shared/loadDashboard';
import { type Fault, localService, signIn } from '@/testing/localService';
import { until } from '@/testing/until';

import { saveApartment } from './saveApartment';

jest.mock('@/core/time/wait', () => ({ wait: async () => {} }));

const standin = localService();
const { dispatch, getState } = appStore;

/** Another phone hears what this one tells the community, and nothing else. */
sendBroadcastsWith((message) => messageService.send(message as never));
onBus(liveStore);

beforeAll(() => signIn('staff@example.com'));

const summary = (residents: readonly Resident[], rooms: readonly Room[]) => ({
  lives: Object.fromEntries(residents.map(({ name, room_id }) => [name, room_id])),
  apartments: rooms.map(({ number, display_name, residents: names }) => [number, display_name, names ?? '']),
});
async function onServer() {
  const [residents, rooms] = await Promise.all([dashboardApi.listResidents(), dashboardApi.listRooms()]);
  return residents.ok && rooms.ok ? summary(residents.data.residents, rooms.data.rooms) : undefined;
}

const changes = { path: '/elder_care/*', method: 'PUT' };
const failures: [string, Partial<Fault>][] = [
  ['refused', { status: 422, body: { error: 'Not today.' }, times: 1 }],
  ['refused, with all that follow', { status: 422, body: { error: 'Not today.' } }],
  ['carried out without an answer', { lost: true, times: 1 }],
];

test.each([1, 2, 3].flatMap((change) => failures.map(([how, fault]) => [change, how, fault] as const)))(
  'Bob takes Ann’s place in a renumbered apartment, and change %i is %s: every phone shows what the server holds',
  async (change, _, fault) => {
    await fetchResRooms();
    const [ann, bob] = getState().resident.residents as [Resident, Resident];
    const home = getState().room.apmts[0]!;
    await residentApi.updateRoom(ann.id, home.id);
    await residentApi.updateRoom(bob.id, getState().room.apmts[1]!.id);
    await fetchResRooms();
    const [current, selected] = getState().resident.residents as [Resident, Resident];

    if (change > 1) await standin.control.fail({ ...changes, delay: 1, times: change - 1 });
    await standin.control.fail({ ...changes, ...fault });
    const choice = { resident: selected, before: [current] };
    const { failure } = await saveApartment({ room: home, number: `10${change}x`, choice });
    await standin.control.clearFaults();

    const phones = summary(getState().resident.residents, getState().room.apmts);
    expect(phones).toEqual(await onServer());
    expect(failure?.data.error).toBe(fault.lost ? undefined : 'Not today.');
    const stays = change === 1 || (change === 2 && fault.times);
    if (failure && stays) expect(phones.lives[ann.name]).toBe(home.id);
  },
  30_000,
);

test('whom a colleague has moved meanwhile keeps the new apartment', async () => {
  await fetchResRooms();
  const [ann, bob] = getState().resident.residents as [Resident, Resident];
  const [home, other] = getState().room.apmts as [Room, Room];
  await residentApi.updateRoom(ann.id, home.id);
  await fetchResRooms();
  await residentApi.updateRoom(ann.id, other.id);
  await saveApartment({ room: home, number: home.number ?? '', choice: { resident: bob, before: [ann] } });
  expect((await onServer())?.lives).toMatchObject({ [ann.name]: other.id, [bob.name]: home.id });
  expect(getState().room.apmts.find(({ id }) => id === home.id)?.residents).toBe(bob.name);
});

test.each([
  ['stays', 'cancel'],
  ['leaves', 'submit'],
] as const)('who has moved in meanwhile is named before the next resident does, and %s', async (_, answer) => {
  const [ann, bob] = getState().resident.residents as [Resident, Resident];
  const [home, other] = getState().room.apmts as [Room, Room];
  await residentApi.updateRoom(ann.id, home.id);
  await residentApi.updateRoom(bob.id, other.id);
  const saving = saveApartment({ room: home, number: '9', choice: { resident: bob, before: [] } });
  await until(() => getState().user.popupAlert?.heading === 'Replace Resident?');
  expect(getState().user.popupAlert?.boldText).toEqual([home.number, ann.name, bob.name]);
  dispatch(userActions.closePopupAlert());
  messageService.send({ type: 'POPUP_ACTION', payload: { type: answer, id: 'replaceResidentApmt' } } as never);
  const stays = answer === 'cancel';
  expect((await saving).declined).toBe(stays || undefined);
  const lives = stays ? { [ann.name]: home.id, [bob.name]: other.id } : { [ann.name]: '0', [bob.name]: home.id };
  expect((await onServer())?.lives).toMatchObject(lives);
});

test('phones hear who lives in an apartment with which number, also when the user turns to another community before the answer', async () => {
  await fetchResRooms();
  const [ann, bob] = getState().resident.residents as [Resident, Resident];
  const [home, other] = getState().room.apmts as [Room, Room];
  await residentApi.updateRoom(ann.id, home.id);
  await residentApi.updateRoom(bob.id, other.id);
  await fetchResRooms();
  const heard = jest.fn();
  const stop = onBus({ UPDATE_ROOM: heard });

  const { number = '' } = getState().room.apmts.find(({ id }) => id === home.id)!;
  const choice = { resident: bob, before: [bob, ann] };
  const saving = saveApartment({ room: { id: home.id, number }, number, choice });
  switchCommunity('2');
  await saving;
  stop();
  expect(heard).toHaveBeenCalledWith(
    expect.objectContaining({ facility_id: '1', number, residents: `${ann.name}, ${bob.name}` }),
    expect.anything(),
  );
});
