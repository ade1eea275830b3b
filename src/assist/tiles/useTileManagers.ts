import { dashboardApi } from '@/core/api/dashboardApi';
import { rememberAsker } from '@/core/community/asker';
import type { ServerResponse } from '@/core/http/serverResponse';
import { useAnswer } from '@/core/http/useAnswer';
import { dispatch, getState } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { navigationActions } from '@/core/store/navigation';

import { staffRows } from '../shared/staff.logic';

const known = () => getState().navigation.facilityPrefs?.assistTiles?.admins;

async function loadFacilityAdmins(): Promise<ServerResponse> {
  const stillWanted = rememberAsker();
  const { facility } = getState().navigation.facilityPrefs ?? {};
  const answer = await dashboardApi.facilityAllAdmins(facility?.id ?? getState().user.selectedCommunityId);
  if (answer.ok && stillWanted() && getState().navigation.facilityPrefs)
    dispatch(navigationActions.setFacilityPrefs({ assistTiles: { admins: staffRows(answer.data.admins) } }));
  return answer;
}

/** Who may look after a tile; `anew` asks also when that is known. */
export function useTileManagers(anew = false) {
  const admins = useAppSelector(({ navigation }) => navigation.facilityPrefs?.assistTiles?.admins);
  const load = useAnswer(async (again): Promise<ServerResponse> => {
    return known() && !anew && !again ? { ok: true, data: {} } : loadFacilityAdmins();
  });
  return { admins, load };
}
