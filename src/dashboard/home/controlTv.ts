import { residentApi } from '@/core/api/residentApi';
import { tellError } from '@/core/dialogs/tell';
import { type Id, sameId } from '@/core/records/common';
import type { LinkedResident } from '@/core/records/residents';
import { readRights } from '@/core/residents/readRights';
import { mayOpen } from '@/core/residents/useRight';
import { navigateTo } from '@/core/routes/navigateTo';
import { rememberPlace } from '@/core/routes/rememberPlace';
import { routeNames } from '@/core/routes/routeNames';
import { dispatch, getState } from '@/core/store/access';
import { navigationActions } from '@/core/store/navigation';
import { atMost } from '@/core/time/atMost';

interface Variant {
  controlPhone?: true;
  fallback?: true;
}

/** Opens the live view of a TV. Checks that fail hold nobody up. */
export async function controlTv(resident: LinkedResident, switchId: Id, variant: Variant) {
  const isHere = rememberPlace();
  const [answer, now] = await Promise.all([atMost(residentApi.isActive(resident.id)), readRights(resident)]);
  if (!isHere()) return;
  if (!mayOpen('Vantix', resident, now)) return;
  if (answer?.ok && answer.data.active !== true) {
    tellError('Resident status is inactive. Please contact admin.');
    return;
  }
  const box = getState().navigation.resident?.controlCenters?.find(({ id }) => sameId(id, switchId));
  dispatch(navigationActions.setControl({ ccId: switchId, fwVer: box?.build_version }));
  navigateTo('RESIDENT_CONTROL', { screen: routeNames.RESIDENT_CONTROL_INDEX, params: variant });
}
