import { sameId } from '@/core/records/common';
import { dispatch, getState } from '@/core/store/access';
import { userActions } from '@/core/store/user';

// An answer that comes after another user has signed in, or another community was selected, must not be used. These functions,
// called with the request, give back one that tells whether that has happened.

/** For the same user. A request made before the sign-in counts as that of whoever signs in. */
export function rememberUser() {
  const asker = getState().user.profile?.id;
  return () => asker === undefined || sameId(getState().user.profile?.id, asker);
}

/** For an answer whose user has left: what is said of it would reach the next one, so neither a popup nor the error screen opens. */
export function tellNobody() {
  dispatch(userActions.setHushed(true));
  setTimeout(() => dispatch(userActions.setHushed(false)));
}

/** For the same user and the same community. */
export function rememberAsker() {
  const sameUser = rememberUser();
  const asked = getState().user.selectedCommunityId;
  return () => sameUser() && getState().user.selectedCommunityId === asked;
}

/** For a load that may overlap: of several runs the newest decides, and none for a community that was left. */
export function newestOnly() {
  let newest = 0;
  return () => {
    const sameCommunity = rememberAsker();
    const run = (newest += 1);
    return () => run === newest && sameCommunity();
  };
}
