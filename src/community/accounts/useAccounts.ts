import { dashboardApi } from '@/core/api/dashboardApi';
import { inTurn } from '@/core/http/inTurn';
import { useAnswer } from '@/core/http/useAnswer';
import { log } from '@/core/logging/log';
import { type Id, sameId } from '@/core/records/common';
import { dispatch, getState } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { navigationActions } from '@/core/store/navigation';
import { socketActions } from '@/core/store/socket';

import { accountsOf } from './accounts.logic';

const open = () => getState().navigation.facilityPrefs;

export const loadAccounts = inTurn(async () => {
  const id = open()?.facility?.id;
  if (id === undefined) return;
  const answer = await dashboardApi.facilityAllAdmins(id);
  if (!answer.ok) log.error('facilityAllAdmins Failure');
  else if (sameId(open()?.facility?.id, id))
    dispatch(navigationActions.setFacilityPrefs({ users: accountsOf(answer.data.admins) }));
});

/** The accounts of the community's own people, asked for unless they are known. */
export function useAccounts() {
  const users = useAppSelector(({ navigation }) => navigation.facilityPrefs?.users);
  const load = useAnswer(async (again) => {
    if (again || !open()?.users) await loadAccounts();
    return open()?.users ? { ok: true, data: null } : { ok: false, reason: 'unanswered', data: {} };
  });
  return { users, load };
}

/** Whether an account is there after a removal that failed: its answer may only have been lost. */
export async function isStillListed(email: string) {
  await loadAccounts();
  const users = open()?.users;
  return !users || [...users.admins, ...users.staff].some(({ user }) => user.email === email);
}

/** Every phone that shows the accounts loads them anew; this one also without a socket. */
export function announceAccounts(community: Id) {
  dispatch(socketActions.broadcastMessage({ type: 'ADMIN_INVITE_UPDATED', community }));
  void loadAccounts();
}
