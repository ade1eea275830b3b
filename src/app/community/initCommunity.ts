import { isUserAnAdmin } from '@/core/access/roles';
import { appServerApi } from '@/core/api/appServerApi';
import { chatApi } from '@/core/api/chatApi';
import { dashboardApi } from '@/core/api/dashboardApi';
import { rememberAsker } from '@/core/community/asker';
import { fetchAdminSwitches, getResidents } from '@/core/community/loadCommunity';
import { envConfig } from '@/core/config/envConfig';
import { basePackageFeatures } from '@/core/config/options';
import { runtime } from '@/core/config/runtime';
import type { Failure } from '@/core/http/serverResponse';
import { log } from '@/core/logging/log';
import { failWith } from '@/core/session/failures';
import { dispatch, getState } from '@/core/store/access';
import { resetScopes } from '@/core/store/declareSlice';
import { residentActions } from '@/core/store/resident';
import { userActions } from '@/core/store/user';

const EXPIRED = 'Session expired. Please login again.';
const FAILED = 'Error loading configuration. Please try again';
const fail = (answer: Failure) => failWith(answer.status === 401 ? EXPIRED : FAILED, initCommunity);

/** Nothing of the community before may be seen in this one. */
function clear() {
  dispatch(resetScopes(['community']));
  for (const forget of [userActions.setFacilityConfig, userActions.setModuleConfig, userActions.setRoleConfig, userActions.setFiltersConfig]) dispatch(forget(null));
  dispatch(userActions.setPrimaryAdmin(false));
  dispatch(userActions.setContactAdmin(false));
}

/** Loads all that depends on the selected community: what is allowed there, its residents and its TV boxes. */
export async function initCommunity() {
  const { profile, selectedCommunityId } = getState().user;
  if (!profile) return;
  const { role } = profile;
  const staff = isUserAnAdmin(role);
  const stillWanted = rememberAsker();
  clear();
  void (staff ? fetchAdminSwitches() : getResidents(selectedCommunityId));
  if (!profile.facilities?.length) return;

  const [permissions, filters, flags, modules, features] = await Promise.all([
    appServerApi.getRoleConfig(envConfig.rolesMap[role ?? ''] ?? role ?? ''),
    appServerApi.getFilters(role ?? ''),
    dashboardApi.getConfigDetails(),
    dashboardApi.getPackageFeatureDetails(),
    appServerApi.getFeatureConfig(runtime.version),
    dashboardApi.facilityDetailsV2(selectedCommunityId),
  ]);
  if (!stillWanted()) return;

  if (permissions.ok) dispatch(userActions.setRoleConfig(permissions.data ?? null));
  else if (permissions.status !== 401) fail(permissions);
  if (filters.ok) dispatch(userActions.setFiltersConfig(filters.data));
  else fail(filters);
  if (flags.ok) dispatch(userActions.setFacilityConfig(Object.fromEntries(flags.data.data.map((flag) => [flag.config.name, flag]))));
  else fail(flags);
  if (modules.ok) dispatch(userActions.setModuleConfig(modules.data.features));
  else if (modules.status === 401) fail(modules);
  else dispatch(userActions.setModuleConfig([...basePackageFeatures]));
  void features;

  void loadChatProfile();
  if (staff) void loadCallStates();
}

async function loadChatProfile() {
  const answer = await chatApi.getProfile();
  if (answer.ok) dispatch(userActions.setChatProfile(answer.data));
  else log.debug('Error retrieving the chat profile:', answer);
}

async function loadCallStates() {
  const stillWanted = rememberAsker();
  const answer = await dashboardApi.getResidentCallConnectionStats();
  if (answer.ok && stillWanted()) dispatch(residentActions.setCallConnectionStatus(answer.data));
}
