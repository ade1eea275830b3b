import { dashboardApi } from '@/core/api/dashboardApi';
import { residentApi } from '@/core/api/residentApi';
import { messageService } from '@/core/bus/messageService';
import { onBus } from '@/core/bus/useBus';
import { getResidents } from '@/core/community/loadCommunity';
import type { LinkedResident, Resident } from '@/core/records/residents';
import type { Room } from '@/core/records/rooms';
import { endSession } from '@/core/session/signOut';
import { appStore, sendBroadcastsWith } from '@/core/store/appStore';
import { facilityPrefsActions } from '@/core/store/facilityPrefs';
import { residentActions, residentSelector } from '@/core/store/resident';
import { userActions } from '@/core/store/user';
import { liveStore } from '@/dashboard/shared/liveStore';
import { fetchResRooms } from '@/dashboard/shared/loadDashboard';
import { type Fault, localService, signIn } from '@/testing/localService';
import { until } from '@/testing/until';

import { NO_ROOM } from '../shared/moves/apartments';
import { type ResidentForm, startOf } from './form.logic';
import { deleteResident, editsOfResident, savePrivateNames, saveResident } from './saveResident';

jest.mock('@/platform/formFiles', () => jest.requireActual('@/platform/formFiles.web'));
jest.mock('@/core/time/wait', () => ({ wait: async () => {} }));

const standin = localService();
const { dispatch, getState } = appStore;

/** Another phone hears what this one tells the community, and nothing else. */
sendBroadcastsWith((message) => messageService.send(message as never));
onBus(liveStore);

const people = {} as Record<'ann' | 'bob' | 'eva', string>;
let rooms: Room[] = [];

const add = (form: Partial<Resident>, choice: Room | null = null) =>
  saveResident({
    key: 'new',
    form: { ...startOf({}, 'staff'), ...(form as object) },
    record: {},
    viewer: 'staff',
    choice,
  });

const edit = (record: LinkedResident, changes: Partial<ResidentForm>, choice?: Room) => {
  const form = { ...startOf(record, 'staff'), ...changes };
  return saveResident({ key: 'edit', form, edits: editsOfResident(record, 'staff'), record, viewer: 'staff', choice });
};
const move = (record: LinkedResident, choice?: Room) => edit(record, {}, choice);

beforeAll(async () => {
  await signIn('staff@example.com');
  dispatch(facilityPrefsActions.setPrefsCommunityId('1'));
  await fetchResRooms();
  rooms = getState().room.apmts.filter(({ type }) => type === 'Resident');
  await add({ name: 'Eva Stone' });
  for (const { id, name } of getState().resident.residents)
    people[name.split(' ')[0]!.toLowerCase() as keyof typeof people] = id;
});

const namesIn = (residents: readonly Resident[], apmts: readonly Room[]) => ({
  lives: Object.fromEntries(residents.map(({ name, room_id }) => [name, room_id])),
  cards: Object.fromEntries(apmts.map(({ number, residents: text }) => [number, (text ?? '').split(', ').sort()])),
});
const onPhones = () => namesIn(getState().resident.residents, getState().room.apmts);
async function onServer() {
  const [residents, apmts] = await Promise.all([dashboardApi.listResidents(), dashboardApi.listRooms()]);
  return residents.ok && apmts.ok ? namesIn(residents.data.residents, apmts.data.rooms) : undefined;
}

/** The requests that change something: two who move out, the save; and those that undo. */
const changes = { path: '/elder_care/*', method: 'PUT' };
const failures: [string, Partial<Fault>][] = [
  ['refused', { status: 500, times: 1 }],
  ['refused, with all that follow', { status: 500 }],
  ['carried out without an answer', { lost: true, times: 1 }],
  ['carried out without an answer, with all that follow', { lost: true }],
];

test.each([0, 1, 2].flatMap((before) => failures.map(([how, fault]) => [before + 1, how, fault] as const)))(
  'Ann moves in where two live and change %i is %s: every phone shows what the server holds',
  async (number, _, fault) => {
    const [home, shared] = rooms as [Room, Room];
    await residentApi.updateRoom(people.ann, home.id);
    for (const id of [people.bob, people.eva]) await residentApi.updateRoom(id, shared.id);
    await fetchResRooms();
    if (number > 1) await standin.control.fail({ ...changes, delay: 1, times: number - 1 });
    await standin.control.fail({ ...changes, ...fault });

    const record = residentSelector(getState().resident, people.ann)!;
    const choice = getState().room.apmts.find(({ id }) => id === shared.id);
    const outcome = await move(record, choice);
    await standin.control.clearFaults();

    expect(onPhones()).toEqual(await onServer());
    expect(outcome.saved).toBe(Boolean(fault.lost));
    expect(onPhones().lives['Ann Lee']).toBe(outcome.saved ? shared.id : home.id);
    const homeless = Object.entries(onPhones().lives).flatMap(([name, room]) => (room === '0' ? [name] : []));
    if (!outcome.saved) expect(outcome.homeless).toEqual(homeless);
  },
  60_000,
);

test.each([
  ['stays', 'cancel'],
  ['leaves', 'submit'],
] as const)('who has moved in since the apartment was chosen is named first, and %s', async (_, answer) => {
  const [home, chosen] = rooms as [Room, Room];
  await residentApi.updateRoom(people.ann, home.id);
  for (const id of [people.bob, people.eva]) await residentApi.updateRoom(id, chosen.id);
  await fetchResRooms();
  const moving = move(residentSelector(getState().resident, people.ann)!, { ...chosen, residents: 'Bob Hart' });
  await until(() => getState().user.popupAlert?.heading === 'Replace Resident?');
  expect(getState().user.popupAlert?.boldText).toEqual([chosen.number, 'Bob Hart, Eva Stone', 'Ann Lee']);
  dispatch(userActions.closePopupAlert());
  messageService.send({ type: 'POPUP_ACTION', payload: { type: answer, id: 'replaceResidentApmt' } } as never);
  expect(await moving).toMatchObject(answer === 'cancel' ? { saved: false, declined: true } : { saved: true });
  expect((await onServer())?.lives).toMatchObject(
    answer === 'cancel' ? { 'Eva Stone': chosen.id, 'Ann Lee': home.id } : { 'Eva Stone': '0', 'Ann Lee': chosen.id },
  );
});

test('who moved in with a save that nobody answered has the rest of the record only if it arrives', async () => {
  const [home, free] = rooms as [Room, Room];
  await residentApi.updateRoom(people.ann, home.id);
  await fetchResRooms();
  const record = residentSelector(getState().resident, people.ann)!;
  const edits = editsOfResident(record, 'staff');
  const save = (email: string) =>
    saveResident({
      key: 'edit',
      form: { ...startOf(record, 'staff'), email },
      edits,
      record: residentSelector(getState().resident, people.ann)!,
      viewer: 'staff',
      choice: { ...free, residents: 'Bob Hart, Eva Stone' },
    });
  await standin.control.fail({ path: '/elder_care/resident', method: 'PUT', lost: true });
  expect(await save('first@example.org')).toMatchObject({ saved: true });
  await standin.control.clearFaults();
  await standin.control.fail({ path: '/elder_care/resident', method: 'PUT', status: 504 });
  expect(await save('second@example.org')).toMatchObject({ saved: false, answer: { reason: 'unanswered' } });
  await standin.control.clearFaults();
  expect(await residentApi.getInfo(people.ann)).toMatchObject({
    data: { room_id: free.id, email: 'first@example.org' },
  });
});

test('nobody returns to an apartment before it is known whether the new resident lives there', async () => {
  const [home, shared] = rooms as [Room, Room];
  await residentApi.updateRoom(people.ann, home.id);
  for (const id of [people.bob, people.eva]) await residentApi.updateRoom(id, shared.id);
  await fetchResRooms();
  const residentsOfRoom = { path: '/elder_care/rooms/get_residents', method: 'GET' };
  await standin.control.fail({ ...residentsOfRoom, delay: 1, times: 1 });
  await standin.control.fail({ ...residentsOfRoom, status: 503 });
  const record = { path: '/elder_care/resident', method: 'GET' };
  await standin.control.fail({ ...record, delay: 1, times: 1 });
  await standin.control.fail({ ...record, status: 503 });
  await standin.control.fail({ ...record, method: 'PUT', lost: true });
  const choice = getState().room.apmts.find(({ id }) => id === shared.id);
  const outcome = await move(residentSelector(getState().resident, people.ann)!, choice);
  await standin.control.clearFaults();
  expect(outcome).toMatchObject({ answer: { reason: 'unanswered' }, homeless: ['Bob Hart', 'Eva Stone'] });
  expect((await onServer())?.lives).toMatchObject({ 'Ann Lee': shared.id, 'Bob Hart': '0', 'Eva Stone': '0' });
});

test('whom a colleague has moved meanwhile can be moved back to where they lived', async () => {
  const [home, other] = rooms as [Room, Room];
  for (const id of [people.bob, people.eva]) await residentApi.updateRoom(id, NO_ROOM);
  await residentApi.updateRoom(people.ann, home.id);
  await fetchResRooms();
  const opened = residentSelector(getState().resident, people.ann)!;
  const edits = editsOfResident(opened, 'staff');
  await residentApi.updateRoom(people.ann, other.id);
  await fetchResRooms();
  const record = residentSelector(getState().resident, people.ann)!;
  await saveResident({ key: 'edit', form: startOf(opened, 'staff'), edits, record, viewer: 'staff', choice: home });
  expect((await onServer())?.lives['Ann Lee']).toBe(home.id);
});

test('two who edit a resident at the same time keep both their changes', async () => {
  const opened = residentSelector(getState().resident, people.ann)!;
  const theirs = { phone_number: '+12025550133' };
  await residentApi.updateResident({ resident_id: people.ann, ...theirs }, true);
  dispatch(residentActions.patchResident({ id: people.ann, data: theirs }));
  await edit(opened, { email: 'ann@example.org' });
  const both = { ...theirs, email: 'ann@example.org' };
  expect(await residentApi.getInfo(people.ann)).toMatchObject({ data: both });
  expect(residentSelector(getState().resident, people.ann)).toMatchObject(both);
});

test('a new resident is there once, also when nobody answered, and says what is still missing', async () => {
  await fetchResRooms();
  await standin.control.fail({ path: '/elder_care/resident', method: 'POST', lost: true, times: 1 });
  await standin.control.fail({ path: '/elder_care/residents', status: 503, times: 1 });
  await standin.control.fail({ path: '/elder_care/groups/add_members', status: 500, times: 1 });
  const room = getState().room.apmts.find(({ id }) => id === rooms[0]!.id);
  const press = () => add({ name: 'Ida May', care_setting: '1' } as never, room);
  expect(await press()).toMatchObject({ saved: false, answer: { reason: 'unanswered' } });
  const outcome = await press();
  expect(outcome).toEqual({ saved: true, missing: ['the care setting'] });
  expect(onPhones()).toEqual(await onServer());
  expect(onPhones().lives['Ida May']).toBe(rooms[0]!.id);
});

test('every phone gets the picture of a resident, and who may call a new one', async () => {
  const rest = { key: 'pictured', viewer: 'staff', picture: { uri: 'data:image/png;base64,iVBORw0KGgo=' } } as const;
  const shown = () => getState().resident.residents.find(({ name }) => name === 'Pia Gray')!;
  await saveResident({ ...rest, form: { ...startOf({}, 'staff'), name: 'Pia Gray' }, record: {}, choice: null });
  expect(shown().video_call_preferences).toContain('FROM_STAFF');
  const first = shown().profile_picture?.url;
  expect(first).toMatch(/^http/);

  const record = shown();
  const edits = editsOfResident(record, 'staff');
  await saveResident({ ...rest, form: startOf(record, 'staff'), record, edits, choice: undefined });
  expect(shown().profile_picture?.url).toMatch(/^http/);
  expect(shown().profile_picture?.url).not.toBe(first);
});

test('a new resident belongs to the community in which they were added, whatever the user turns to meanwhile', async () => {
  const told: unknown[] = [];
  sendBroadcastsWith(({ payload }) => told.push((payload as { facility_id: string }).facility_id));
  const saving = add({ name: 'Ivy Long' });
  dispatch(userActions.setSelectedCommunityId('2'));
  dispatch(facilityPrefsActions.setPrefsCommunityId(''));
  expect(await saving).toMatchObject({ saved: true });
  expect((await standin.control.requests()).findLast(({ method }) => method === 'POST')).toMatchObject({
    path: '/elder_care/resident',
    fields: { facility_id: '1' },
  });
  expect(told).toEqual(['1', '1']);
  dispatch(userActions.setSelectedCommunityId('1'));
  dispatch(facilityPrefsActions.setPrefsCommunityId('1'));
  sendBroadcastsWith((message) => messageService.send(message as never));
});

test('a deletion counts when the resident is gone, whatever became of its answer', async () => {
  const deletion = { path: '/elder_care/resident', method: 'DELETE', times: 1 };
  await standin.control.fail({ ...deletion, status: 500 });
  expect(await deleteResident(people.eva)).toMatchObject({ ok: false });
  await standin.control.fail({ ...deletion, lost: true });
  expect(await deleteResident(people.eva)).toMatchObject({ ok: true });
});

test('a relative’s refused nickname is not shown as saved', async () => {
  await endSession();
  await signIn('family@example.com');
  await getResidents('1');
  const record = residentSelector(getState().resident, people.ann)!;
  const form = { ...startOf(record, 'family'), nick_name: 'Nana' };
  await standin.control.fail({
    path: '/elder_care/residents/relatives/update_nick_name',
    status: 422,
    body: { error: 'Too long' },
  });
  await standin.control.fail({
    path: '/elder_care/residents/relatives/update_relation_family',
    status: 422,
    body: { error: 'Unknown' },
  });
  expect(await savePrivateNames({ form, record })).toBe('Errors: \n - Too long. \n - Unknown.');
  expect(residentSelector(getState().resident, people.ann)?.nick_name).toBe('Mom');
});
