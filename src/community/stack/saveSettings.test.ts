import { dashboardApi } from '@/core/api/dashboardApi';
import type { Facility } from '@/core/records/community';
import { appStore } from '@/core/store/appStore';
import { navigationActions } from '@/core/store/navigation';
import { localService, signIn } from '@/testing/localService';

import { openSettings, readSettings } from './saveSettings';

const standin = localService();
const { dispatch, getState } = appStore;
const path = '/elder_care/facilities/update';

async function stored() {
  const answer = await dashboardApi.facilityDetails('1');
  if (!answer.ok) throw new Error('There is no community');
  return answer.data;
}

test('settings go out until the server has them, and only then count as saved; their first values can be put back', async () => {
  await signIn('staff@example.com');
  const save = openSettings(await stored(), []);
  const choose = async (changes: Partial<Facility>) => {
    const { facility } = getState().navigation.facilityPrefs!;
    dispatch(navigationActions.setFacilityPrefs({ facility: { ...facility!, ...(changes as object) } }));
    await save();
    return (await stored()).dnd_start;
  };

  expect(await choose({ dnd_start: '20:00' })).toBe('20:00');
  await standin.control.fail({ path, status: 422, times: 1 });
  expect(await choose({ dnd_start: '21:00' })).toBe('20:00');
  expect(await choose({})).toBe('21:00');
  await standin.control.fail({ path, lost: true, times: 2 });
  expect(await choose({ dnd_start: '22:00' })).toBe('22:00');
  expect(await choose({ dnd_start: '21:00' })).toBe('21:00');

  // A colleague has changed the other hour meanwhile. What is chosen before the answer comes stays.
  await dashboardApi.updateFacility({ facility_id: '1', dnd_end: '05:00' });
  const shown = () => getState().navigation.facilityPrefs?.facility;
  const saving = choose({ dnd_start: '22:00' });
  const next = choose({ dnd_start: '23:00' });
  expect(shown()).toMatchObject({ dnd_start: '23:00' });
  await Promise.all([saving, next]);
  expect(shown()).toMatchObject({ dnd_start: '23:00', dnd_end: '05:00' });
  await choose({ dnd_disabled: true });
  expect(await stored()).toMatchObject({ dnd_start: '23:00', dnd_end: '05:00' });

  // Who has left while it saves, and comes back.
  void choose({ dnd_start: '19:00' });
  expect(await readSettings('1')).toMatchObject({ data: { dnd_start: '19:00' } });
});
