import { clientApi } from '@/core/api/clientApi';
import { messageService } from '@/core/bus/messageService';
import { envConfig } from '@/core/config/envConfig';
import { analyticsClient, apiClient } from '@/core/http/clients';
import { forgetLogs } from '@/core/logging/log';
import { forgetNavigation } from '@/core/routes/navigateTo';
import { callSignals } from '@/core/socket/callSignals';
import { appStorage } from '@/core/storage/appStorage';
import { dispatch } from '@/core/store/access';
import { resetScopes } from '@/core/store/declareSlice';
import { userActions } from '@/core/store/user';
import { atMost } from '@/core/time/atMost';

import { forgetFailures } from './failures';
import { session } from './session';

/** What the phone remembers of deleted accounts and links until the user was told. */
export const deletionKeys = [
  'account_deleted',
  'deleted_by_email',
  'link_deleted',
  'linked_resident_name',
  'delink_email',
  'self_delete',
] as const;

function forgetTokens() {
  apiClient.setDefaultToken(null);
  analyticsClient.setDefaultToken(null);
}

/** Gives back what the server opened for this user: the next sign-in must not carry it. */
export async function closeSession() {
  await atMost(clientApi.signOut());
  forgetTokens();
}

async function leave() {
  dispatch(userActions.setSigningOut(true));
  callSignals()?.signingOut();
  await closeSession();
  await session.logOut();
  messageService.send({ type: 'LOGOUT' });
}

let leaving: Promise<void> | undefined;

/** Signs out here and on the server, whatever the server says. A second wish while it answers must not end the next user's session. */
export const signOut = () =>
  (leaving ??= leave().finally(() => {
    leaving = undefined;
    dispatch(userActions.setSigningOut(false));
  }));

/** The app's answer to every "LOGOUT": nothing of this user reaches the next one. */
export async function endSession() {
  forgetNavigation();
  forgetFailures();
  forgetTokens();
  dispatch(resetScopes(['user', 'community']));
  for (const key of [...deletionKeys, envConfig.callData]) await appStorage.remove(key);
  await session.logOut();
  forgetLogs();
}
