import { residentApi } from '@/core/api/residentApi';
import type { LinkedResident } from '@/core/records/residents';
import { navigateTo } from '@/core/routes/navigateTo';
import { rememberPlace } from '@/core/routes/rememberPlace';
import { routeNames } from '@/core/routes/routeNames';
import { dispatch } from '@/core/store/access';
import { navigationActions } from '@/core/store/navigation';
import { residentActions } from '@/core/store/resident';
import { atMost } from '@/core/time/atMost';
import { chosenReminders } from '@/residents/shared/reminderChoices';

/** Staff edit the record as the server has it now. */
export async function openPreferences(resident: LinkedResident, staff: boolean) {
  const isHere = rememberPlace();
  const answer = staff ? await atMost(residentApi.getInfo(resident.id)) : undefined;
  const loaded = answer?.ok ? answer.data : undefined;
  if (loaded) dispatch(residentActions.updateResident({ id: resident.id, data: loaded }));
  if (!isHere()) return;
  dispatch(navigationActions.setResident({ selectedReminderPref: chosenReminders({ ...resident, ...loaded }) }));
  navigateTo('RESIDENT_PREF', { screen: routeNames.RESIDENT_PREF_INDEX, params: { ctx: 'resident-prefs' } });
}
