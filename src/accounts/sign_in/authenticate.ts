import { appServerApi } from '@/core/api/appServerApi';
import { messageService } from '@/core/bus/messageService';
import { rememberAsker, rememberUser } from '@/core/community/asker';
import { envConfig } from '@/core/config/envConfig';
import { runtime } from '@/core/config/runtime';
import type { profile } from '@/core/records/user';
import { loadFirmwareGates } from '@/core/session/appConfig';
import { session } from '@/core/session/session';
import { closeSession } from '@/core/session/signOut';
import { appStorage } from '@/core/storage/appStorage';
import { dispatch, getState } from '@/core/store/access';
import { createProfileActions } from '@/core/store/createProfile';
import { navigationActions } from '@/core/store/navigation';
import { socketActions } from '@/core/store/socket';
import { userActions } from '@/core/store/user';
import { atMost } from '@/core/time/atMost';

import { type Credential, fetchProfile, signIn } from './signIn';

export const showLoginError = (loginErr: string) => dispatch(navigationActions.setLogin({ loginErr, loginFail: true }));
export function clearLoginError() {
  if (getState().navigation.login?.loginFail) dispatch(navigationActions.setLogin({ loginErr: '', loginFail: false }));
}

function selectCommunity(id: string) {
  dispatch(userActions.setSelectedCommunityId(id));
  dispatch(socketActions.setSelectedCommunityId(id));
}

async function loadPermissions(role: string | undefined) {
  const stillWanted = rememberAsker();
  const permissions = await appServerApi.getRoleConfig(role && (envConfig.rolesMap[role] ?? role));
  if (permissions.ok && permissions.data && stillWanted()) dispatch(userActions.setRoleConfig(permissions.data));
}

/** Others connect and register with the token, unless the user has left in the meantime. */
function announce({ auth_token: access_token = '' }: profile) {
  if (getState().user.profile?.auth_token === access_token)
    messageService.send({ type: 'LOGIN', payload: { access_token } });
}

let newest = 0;

/**
 * Signs the user in. The outcome stands in the store: the profile, or the error of the `login` record. When the user has left
 * the page or begun another sign-in meanwhile, nothing is stored.
 */
export async function Authenticate(credential: Credential, isHere = () => true) {
  const run = (newest += 1);
  const result = await signIn(credential);
  if (run !== newest) return;
  if (!isHere()) {
    if (result.ok) await closeSession();
    return;
  }
  if (!result.ok) return void showLoginError(result.error);
  const { user, links } = result;
  const community = user.facility_id ?? '';

  await appStorage.setItem('prevCommunity', community);
  // The next start asks the servers that this token belongs to.
  await appStorage.storeEnv(runtime.env);
  clearLoginError();
  if (links) {
    if (Number(user.launch_count) === 0) dispatch(createProfileActions.setResidents(links));
    dispatch(userActions.setPrimaryAdmin(links.some(({ owner }) => owner)));
    dispatch(userActions.setContactAdmin(links.some(({ admin }) => admin)));
  }
  selectCommunity(community);
  await session.logIn(user);

  await atMost(Promise.all([loadPermissions(user.role), loadFirmwareGates()]));
  announce(user);
}

/** Builds the profile of the signed-in user anew, after a resident was connected to the account. */
export async function loadFacilityData(current: profile, selectFirst: boolean) {
  const stillWanted = rememberUser();
  const result = await fetchProfile(current);
  if (!stillWanted()) return;
  if (!result.ok) return void showLoginError(result.error);
  clearLoginError();
  await session.logIn(result.user);
  await atMost(loadFirmwareGates());
  announce(result.user);
  if (selectFirst) selectCommunity(result.user.facility_id ?? '');
}
