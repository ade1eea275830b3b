import { loadTiles } from '@/assist/shared/loadTiles';
import { dashboardApi } from '@/core/api/dashboardApi';
import { favouriteApi } from '@/core/api/favouriteApi';
import { groupsApi } from '@/core/api/groupsApi';
import { useBus } from '@/core/bus/useBus';
import { rememberAsker } from '@/core/community/asker';
import type { ServerResponse } from '@/core/http/serverResponse';
import { useAnswer } from '@/core/http/useAnswer';
import { useInTurn } from '@/core/http/useInTurn';
import { dispatch, getState } from '@/core/store/access';
import { navigationActions } from '@/core/store/navigation';

async function loadCareSettings() {
  const sameCommunity = rememberAsker();
  const answer = await groupsApi.listCareSettings();
  if (answer.ok && sameCommunity()) dispatch(navigationActions.setGroups({ caresettings: answer.data.groups }));
  return answer;
}

async function loadAccounts() {
  const sameCommunity = rememberAsker();
  const answer = await dashboardApi.getAccountCounts();
  if (answer.ok && sameCommunity() && getState().navigation.facilityPrefs)
    dispatch(navigationActions.setFacilityPrefs({ accountsCnt: answer.data }));
  return answer;
}

/** An answer that is asked for anew, one request at a time, when something has changed. */
function useCount<Data>(request: (again: boolean) => Promise<ServerResponse<Data>>) {
  const { data, failed, reload } = useAnswer(request);
  const again = useInTurn(reload);
  return { data, failed, again: () => void again() };
}

/** How much there is of everything that can be administered. */
export function useManageCommunity() {
  const tiles = useCount(loadTiles);
  const careSettings = useCount(loadCareSettings);
  const accounts = useCount(loadAccounts);
  const favourites = useCount(() =>
    favouriteApi.getFavsCount({ facility_id: getState().facilityPrefs.prefsCommunityId }),
  );
  useBus({
    ASSIST_TILE_UPDATED: tiles.again,
    GROUP_UPDATED: careSettings.again,
    ADD_FAVORITE: favourites.again,
    DELETE_FAVORITE: favourites.again,
    UPDATE_FAVORITE: favourites.again,
    ADMIN_INVITE_UPDATED: accounts.again,
    CONTACT_UPDATED: accounts.again,
    COMM_CONTACT_INVITE_UPDATED: accounts.again,
  });
  return { tiles, careSettings, accounts, favourites };
}
