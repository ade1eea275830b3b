import { dashboardApi } from '@/core/api/dashboardApi';
import { rememberUser } from '@/core/community/asker';
import { getUserObject, session } from '@/core/session/session';
import { getState } from '@/core/store/access';

/** Has the app show what the server now says of the user. */
export async function readAccount() {
  const stillWanted = rememberUser();
  const answer = await dashboardApi.userDetails();
  const { profile } = getState().user;
  if (profile && stillWanted() && answer.ok && answer.data.name)
    session.updateUser(getUserObject(profile, answer.data));
  return answer;
}
