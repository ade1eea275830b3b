import { groupsApi } from '@/core/api/groupsApi';
import { residentApi } from '@/core/api/residentApi';
import { appStore } from '@/core/store/appStore';
import { residentSelector } from '@/core/store/resident';
import { userActions } from '@/core/store/user';
import { fetchResRooms } from '@/dashboard/shared/loadDashboard';
import { type Fault, localService, signIn } from '@/testing/localService';

import { moveResidents } from './moveResidents';

const standin = localService('maple-court');
const { dispatch, getState } = appStore;

beforeAll(async () => {
  await signIn('staff@example.com');
  await fetchResRooms();
});

const leave = '/elder_care/groups/remove_member';
const enter = '/elder_care/groups/add_members';
const refused = { status: 500 };

/** Ann and Grace live independently; what the phone shows after a change is what the server holds. */
test.each<[string, Fault[], 'old' | 'new' | 'none']>([
  ['works', [], 'new'],
  ['can’t leave the old one', [{ path: leave, ...refused }], 'old'],
  ['leaves without an answer', [{ path: leave, lost: true }], 'new'],
  ['can’t enter the new one', [{ path: enter, ...refused, times: 1 }], 'old'],
  ['enters it without an answer', [{ path: enter, lost: true, times: 1 }], 'new'],
  ['can’t return either', [{ path: enter, ...refused }], 'none'],
])('a change of care setting that %s', async (_, faults, expected) => {
  const people = ['Ann Lee', 'Grace Holt'].map(
    (name) => getState().resident.residents.find((resident) => resident.name === name)!.id,
  );
  const settings = await groupsApi.listCareSettings();
  const [old, next] = settings.ok ? settings.data.groups.map(({ id }) => id) : [];
  await groupsApi.removeGroupMember(next!, people.join(','));
  await groupsApi.addGroupMember(old!, people.join(','));
  await fetchResRooms();
  dispatch(userActions.closePopupAlert());

  for (const fault of faults) await standin.control.fail(fault);
  // Grace had no care setting yet when hers was chosen here.
  const moves = people.map((resident_id, index) => ({ resident_id, from: [old][index], to: next! }));
  const moved = await moveResidents(moves);
  await standin.control.clearFaults();

  for (const id of people) {
    const now = await residentApi.getGroups(id);
    const held = now.ok ? now.data.groups.filter(({ care_setting }) => care_setting).map((one) => one.id) : undefined;
    expect(held).toEqual({ old: [old], new: [next], none: [] }[expected]);
    expect(residentSelector(getState().resident, id)?.care_setting_id ?? undefined).toBe(held?.[0]);
  }
  expect(moved).toBe(expected === 'new');
  expect(getState().user.popupAlert?.heading).toBe(moved ? undefined : 'Update Care Setting');
});
