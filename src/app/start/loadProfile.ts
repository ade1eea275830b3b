import { buildProfile } from '@/accounts/shared/buildProfile';
import { clientApi } from '@/core/api/clientApi';
import { dashboardApi } from '@/core/api/dashboardApi';
import type { Id } from '@/core/records/common';
import { failWith } from '@/core/session/failures';
import { session } from '@/core/session/session';
import { closeSession, signOut } from '@/core/session/signOut';
import { appStorage } from '@/core/storage/appStorage';
import { dispatch, getState } from '@/core/store/access';
import { socketActions } from '@/core/store/socket';
import { userActions } from '@/core/store/user';

/** Builds the profile of the user whom the phone remembers, from what the server knows of them now. */
export async function loadProfile(token: string | undefined, previous?: Id | null) {
  if (!token) return;
  const again = () => loadProfile(token, previous);
  const [details, managed] = await Promise.all([dashboardApi.userDetails(), clientApi.managingFacilitiesV2(token)]);
  // Who signed out meanwhile stays signed out.
  if ((await appStorage.getUser())?.auth_token !== token) return;

  if (!details.ok) failWith('Error loading user details. Please try again', again);
  if (!managed.ok) {
    failWith(
      managed.status === 401
        ? 'Session expired. Please login again.'
        : 'Error loading community data. Please try again.',
      again,
    );
    return;
  }
  if (managed.data.length === 0) {
    // A whole sign-out would take along the notice that says why.
    if (getState().user.accountDeleted) {
      await closeSession();
      await session.logOut();
    } else await signOut();
    return;
  }
  if (!details.ok) return;

  // Who turned to another community meanwhile stays there.
  const selected = getState().user.selectedCommunityId || previous;
  const profile = buildProfile({
    user: { auth_token: token },
    communities: managed.data,
    details: details.data,
    previous: selected,
  });
  dispatch(socketActions.setSelectedCommunityId(profile.facility_id ?? ''));
  dispatch(userActions.setSelectedCommunityId(profile.facility_id ?? ''));
  await session.logIn(profile);
}
