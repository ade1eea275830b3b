import { getResidents } from '@/core/community/loadCommunity';
import { appStore } from '@/core/store/appStore';
import { residentActions } from '@/core/store/resident';
import { localService, signIn } from '@/testing/localService';
import { until } from '@/testing/until';

import { controlTv } from './controlTv';

localService();
const { dispatch, getState } = appStore;

test('nobody’s TV opens in an apartment that the resident has left: the new one is loaded instead', async () => {
  await signIn('family@example.com');
  await getResidents('1');
  dispatch(residentActions.patchResident({ id: '201', data: { room_id: '302' } }));
  await controlTv(getState().resident.residents[0]!, '599', {});
  expect(getState().user.popupAlert?.body).toEqual(['Mom has moved. Please open Vantix again.']);
  expect(getState().navigation.control?.ccId).toBeUndefined();
  await until(() => getState().resident.residents[0]!.room_id === '301' && '301' in getState().room.apmtSwitchesMap);
});
