import { groupsApi } from '@/core/api/groupsApi';
import { ticked, tickedIn } from '@/core/forms/lists';
import { localService, signIn } from '@/testing/localService';

import { loadGroups } from '../../shared/loadGroups';
import { addGroup, deleteGroup, editsOfMembers } from './groupRequests';

const standin = localService('maple-court');
const choir = { facility_id: '1', name: 'Choir', description: '', chat: true, add_new_resident: false };

async function groupsNamed(name: string) {
  const answer = await groupsApi.listGroups();
  return answer.ok ? answer.data.groups.filter((group) => group.name === name) : [];
}

beforeAll(async () => {
  await signIn('staff@example.com');
  await loadGroups();
});

test('a group is created and deleted once, whichever answers get lost', async () => {
  const create = (fields: typeof choir) => addGroup('choir', fields, false);
  await standin.control.fail({ path: '/elder_care/groups/add', lost: true, times: 1 });
  await standin.control.fail({ path: '/elder_care/groups/all', status: 500, times: 1 });
  expect(await create(choir)).toMatchObject({ ok: false });
  expect(await create({ ...choir, description: 'On Mondays' })).toMatchObject({ ok: true });
  const [created, ...others] = await groupsNamed('Choir');
  expect(created).toMatchObject({ description: 'On Mondays' });
  expect(others).toEqual([]);

  await standin.control.fail({ path: '/elder_care/groups/add', lost: true, times: 1 });
  expect(await addGroup('band', { ...choir, name: 'Band' }, false)).toMatchObject({ ok: true });
  // Nobody else's group is taken for the new one.
  await loadGroups();
  await standin.control.fail({ path: '/elder_care/groups/add', lost: true, times: 1 });
  expect(await addGroup('second choir', choir, false)).toMatchObject({ ok: false });

  await standin.control.fail({ path: '/elder_care/groups/remove', lost: true, times: 1 });
  expect(await deleteGroup(created!.id)).toMatchObject({ ok: true });
  expect(await deleteGroup(created!.id)).toMatchObject({ ok: true });
  expect(await groupsNamed('Choir')).toEqual([]);
});

test('two colleagues choose members of the same group, and neither undoes the other', async () => {
  const [group] = await groupsNamed('Book Club');
  const group_id = group!.id;
  const members = async () => {
    const answer = await groupsApi.listGroupedResidents(group_id);
    return answer.ok ? answer.data.residents.map(({ id }) => id) : [];
  };
  const before = await members();
  const [first, second, ...others] = before;
  await groupsApi.addGroupMember(group_id, '203');
  await groupsApi.removeGroupMember(group_id, first!);
  const send = jest.fn(async (_members: string[]) => ({ ok: true as const, data: {} }));
  const chosen = ticked(before.filter((id) => id !== second).concat('205'));
  await editsOfMembers(group_id, before).saveWhole(chosen, (whole) => send(tickedIn(whole)));
  expect(send).toHaveBeenCalledWith(['203', '205', ...others].sort());
});
