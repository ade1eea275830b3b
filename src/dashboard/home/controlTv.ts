import { residentApi } from '@/core/api/residentApi';
import { ask } from '@/core/dialogs/ask';
import type { Id } from '@/core/records/common';
import type { LinkedResident } from '@/core/records/residents';
import { navigateTo } from '@/core/routes/navigateTo';
import { routeNames } from '@/core/routes/routeNames';
import { dispatch, getState } from '@/core/store/access';
import { navigationActions } from '@/core/store/navigation';

import { inTime } from './inTime';

interface Variant {
  controlPhone?: true;
  fallback?: true;
}

/** Opens the live view of a TV. A check that fails holds nobody up. */
export async function controlTv(resident: LinkedResident, switchId: Id, variant: Variant) {
  const answer = await inTime(residentApi.isActive(resident.id));
  if (answer.ok && answer.data.active !== true) {
    void ask({ heading: 'Error!!!', body: ['Resident status is inactive. Please contact admin.'], type: 'error', submitTxt: 'OK', version: 2 });
    return;
  }
  const box = getState().navigation.resident?.controlCenters?.find(({ id }) => id === switchId);
  dispatch(navigationActions.setResident({ residentObj: resident }));
  dispatch(navigationActions.setControl({ ccId: switchId, fwVer: box?.build_version }));
  navigateTo('RESIDENT_CONTROL', { screen: routeNames.RESIDENT_CONTROL_INDEX, params: variant });
}
