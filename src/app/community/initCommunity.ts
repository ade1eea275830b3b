import { isUserAnAdmin } from '@/core/access/roles';
import { appServerApi } from '@/core/api/appServerApi';
import { assistTilesApi } from '@/core/api/assistTilesApi';
import { chatApi } from '@/core/api/chatApi';
import { clientApi } from '@/core/api/clientApi';
import { dashboardApi } from '@/core/api/dashboardApi';
import { rememberAsker } from '@/core/community/asker';
import { fetchAdminSwitches, getResidents } from '@/core/community/loadCommunity';
import { keepPackage } from '@/core/community/loadPackage';
import { persistent } from '@/core/community/persistent';
import { envConfig } from '@/core/config/envConfig';
import { runtime } from '@/core/config/runtime';
import { type Failure, mapAnswer } from '@/core/http/serverResponse';
import { failWith } from '@/core/session/failures';
import { dispatch, getState } from '@/core/store/access';
import { resetScopes } from '@/core/store/declareSlice';
import { facilityPrefsActions } from '@/core/store/facilityPrefs';
import { whenStore } from '@/core/store/followStore';
import { residentActions } from '@/core/store/resident';
import { userActions } from '@/core/store/user';
import { atMost } from '@/core/time/atMost';
import { loadAssistTiles } from '@/dashboard/shared/loadDashboard';

const failedWith = ({ status }: Failure) =>
  failWith(
    status === 401 ? 'Session expired. Please login again.' : 'Error loading configuration. Please try again',
    initCommunity,
  );

/** Loads all that depends on the selected community: what is allowed there, its residents and its TV boxes. */
export async function initCommunity() {
  const { profile, selectedCommunityId } = getState().user;
  if (!profile) return;
  const { role = '' } = profile;
  const staff = isUserAnAdmin(role);
  const stillWanted = rememberAsker();
  // Nothing of the community before may be seen in this one.
  dispatch(resetScopes(['community']));
  void (staff ? loadBoxes() : getResidents(selectedCommunityId));
  if (!profile.facilities?.length) return;

  const [permissions, filters, flags, modules, features] = await Promise.all([
    appServerApi.getRoleConfig(envConfig.rolesMap[role] ?? role),
    appServerApi.getFilters(role),
    dashboardApi.getConfigDetails(),
    dashboardApi.getPackageFeatureDetails(),
    appServerApi.getFeatureConfig(runtime.version),
    loadFacility(selectedCommunityId),
  ]);
  if (!stillWanted()) return;

  if (permissions.ok) dispatch(userActions.setRoleConfig(permissions.data ?? null));
  else if (permissions.status !== 401) failedWith(permissions);
  if (filters.ok) dispatch(userActions.setFiltersConfig(filters.data));
  else failedWith(filters);
  if (flags.ok)
    dispatch(
      userActions.setFacilityConfig(Object.fromEntries(flags.data.data.map((flag) => [flag.config.name, flag]))),
    );
  else failedWith(flags);
  if (!modules.ok && modules.status === 401) failedWith(modules);
  else keepPackage(modules);

  void loadNewFeatures(features.ok ? features.data : {});
  void loadChatProfile();
  if (!staff) return;
  void loadAssistTiles();
  void loadTelsStatus(selectedCommunityId);
  void loadCallStates();
}

/** Those of a large community would hold up its residents. Who opens a screen without these waits no longer than needed. */
async function loadBoxes() {
  const stillWanted = rememberAsker();
  await atMost(whenStore(({ status }) => status.residentsStatus !== ''));
  if (stillWanted()) await fetchAdminSwitches();
}

const loadFacility = persistent(
  dashboardApi.facilityDetailsV2,
  (answer) => answer.ok && dispatch(facilityPrefsActions.setFacility(answer.data)),
);

/** Features are marked as new until the user has seen them. */
const loadNewFeatures = persistent(
  async (features: Record<string, boolean>) =>
    mapAnswer(await clientApi.seenFeature(), ({ app_features }) => ({
      ...features,
      ...Object.fromEntries(app_features.map(({ type }) => [type, false])),
    })),
  (answer) => answer.ok && dispatch(userActions.setNewFeature(answer.data)),
);

const loadChatProfile = persistent(
  chatApi.getProfile,
  (answer) => answer.ok && dispatch(userActions.setChatProfile(answer.data)),
);

const loadTelsStatus = persistent(
  assistTilesApi.getTelsStatus,
  (answer) => answer.ok && dispatch(userActions.setTelsApiOffline(answer.data.status === 'disconnected')),
);

/** For staff: who is on a call. */
export const loadCallStates = persistent(
  dashboardApi.getResidentCallConnectionStats,
  (answer) => answer.ok && dispatch(residentActions.setCallConnectionStatus(answer.data)),
);
