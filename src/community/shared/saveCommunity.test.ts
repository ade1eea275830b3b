import { dashboardApi } from '@/core/api/dashboardApi';
import { localService, signIn } from '@/testing/localService';

import { saveCommunity } from './saveCommunity';

const standin = localService();
const path = '/elder_care/facilities/update';

test('settings count as saved when only the answer was lost, and only then', async () => {
  await signIn('staff@example.com');
  const save = async (address: string) => {
    const saved = await saveCommunity({ facility_id: '1', address });
    const record = await dashboardApi.facilityDetails('1');
    return [saved.ok, record.ok && record.data.address === address];
  };

  await standin.control.fail({ path, lost: true, times: 1 });
  expect(await save('1 Elm Street')).toEqual([true, true]);
  await standin.control.fail({ path, status: 422, times: 1 });
  expect(await save('2 Elm Street')).toEqual([false, false]);
});
