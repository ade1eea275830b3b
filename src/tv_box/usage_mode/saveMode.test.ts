import type { LinkedResident } from '@/core/records/residents';
import { openResident } from '@/core/residents/openResident';
import { session } from '@/core/session/session';
import { appStore } from '@/core/store/appStore';
import { residentActions } from '@/core/store/resident';
import { localService, openSession } from '@/testing/localService';

const standin = localService();
const path = '/elder_care/residents/update_usage_mode';

test('a usage mode counts as saved when only the answer was lost', async () => {
  const auth_token = await openSession('family@example.com');
  await session.logIn({ id: '1', auth_token, access_token: auth_token } as never);
  appStore.dispatch(residentActions.setResidents([{ id: '201', usage_mode: 'ALL_FEATURES' } as LinkedResident]));
  const mode = () => appStore.getState().resident.residents[0]?.usage_mode;
  const save = () => openResident.updateUsageMode({ resident_id: '201', usage_mode: 'PASSIVE' });

  await standin.control.fail({ path, status: 503, times: 1 });
  expect([await save(), mode()]).toEqual([false, 'ALL_FEATURES']);
  await standin.control.fail({ path, lost: true, times: 1 });
  expect([await save(), mode()]).toEqual([true, 'PASSIVE']);
});
