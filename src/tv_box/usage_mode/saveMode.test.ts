/*
 * Runs updateUsageMode against the local service and compares its result with the mode in the
 * store, which must agree after a refusal as well as after a lost answer.
 */
import type { LinkedResident } from '@/core/records/residents';
import { openResident } from '@/core/residents/openResident';
import { appStore } from '@/core/store/appStore';
import { residentActions } from '@/core/store/resident';
import { localService, signIn } from '@/testing/localService';

const standin = localService();
const path = '/elder_care/residents/update_usage_mode';

test('a usage mode counts as saved when only the answer was lost', async () => {
  await signIn('family@example.com');
  appStore.dispatch(residentActions.setResidents([{ id: '201', usage_mode: 'ALL_FEATURES' } as LinkedResident]));
  const mode = () => appStore.getState().resident.residents[0]?.usage_mode;
  const save = () => openResident.updateUsageMode({ resident_id: '201', usage_mode: 'PASSIVE' });

  // Each fault applies once. The refusal comes first, while the store still holds 'ALL_FEATURES',
  // so an unwanted change would show.
  await standin.control.fail({ path, status: 503, times: 1 });
  expect([await save(), mode()]).toEqual([false, 'ALL_FEATURES']);
  await standin.control.fail({ path, lost: true, times: 1 });
  expect([await save(), mode()]).toEqual([true, 'PASSIVE']);
});
