import { getResidents } from '@/core/community/loadCommunity';
import { dispatch, getState } from '@/core/store/access';
import { residentActions } from '@/core/store/resident';
import { localService, signIn } from '@/testing/localService';

import { readRights } from './readRights';

const standin = localService();

test('relatives see what staff have changed, under their own names for the resident, also those saved meanwhile', async () => {
  await signIn('family@example.com');
  await getResidents('1');
  const [ann] = getState().resident.residents;
  const { id, uuid, nick_name, relation_family } = ann!;
  const resident = { id, name: 'Ann Leigh', phone_number: '+12025550199' };
  const body = { data: [{ uuid, nick_name, relation_family, resident }] };
  await standin.control.fail({ path: '/elder_care/users/resident_relatives/v2', status: 200, body });

  const reading = readRights(ann!);
  dispatch(residentActions.patchResident({ id, data: { relation_family: 'Grandma' } }));
  await reading;
  expect(getState().resident.residents).toMatchObject([
    { ...resident, name: 'Mom', resident_name: 'Ann Leigh', relation_family: 'Grandma' },
  ]);
});
