import { ask, askToExit } from '@/core/dialogs/ask';
import { tell } from '@/core/dialogs/tell';
import { type Id, sameId } from '@/core/records/common';
import { navigateTo } from '@/core/routes/navigateTo';
import { routeNames } from '@/core/routes/routeNames';
import { holdsUnsaved } from '@/core/routes/unsaved';
import { switchCommunity } from '@/core/session/switchCommunity';
import { appStorage } from '@/core/storage/appStorage';
import { dispatch, getState } from '@/core/store/access';
import type { RootState } from '@/core/store/appStore';
import { whenStore } from '@/core/store/followStore';
import { userActions } from '@/core/store/user';

import type { OpenScreen } from './notificationHandler';

const QUESTION = 'notice_of_another_community';

/** Whether the user looks at the community that a notice is from. Some don't say from which. */
const isHere = (id: Id) => !id || sameId(id, getState().user.selectedCommunityId);

/** Whether the community has been loaded: its load begins by emptying `facilityConfig`, and may end on the error screen. */
const isReady = ({ user: { profile, selectedCommunityId, facilityConfig, appError } }: RootState) =>
  Boolean(profile && selectedCommunityId && facilityConfig && !appError);

/** Whether the user is where a notice is from, or turns to that community now. */
async function reaches(id: Id) {
  if (isHere(id)) return true;
  const community = getState().user.profile?.facilities?.find((one) => sameId(one.id, id));
  if (!community) {
    tell('Not Available', 'This notice is from a community that you don’t have access to.');
    return false;
  }
  const answer = await ask({
    id: QUESTION,
    version: 2,
    heading: `Switch to ${community.name}?`,
    body: ['The notice that you opened is from there.'],
    submitTxt: 'Switch',
    cancelTxt: 'Cancel',
  });
  if (answer) switchCommunity(id);
  return Boolean(answer);
}

async function open(...[route, params, opened]: Parameters<OpenScreen>) {
  const id = (params.id ?? '') as Id;
  const session = (await appStorage.getUser())?.auth_token;
  do {
    await whenStore(isReady);
    // Who signed in meanwhile wasn't meant.
    if (session && session !== getState().user.profile?.auth_token) return;
    // Of several notices the one tapped last counts.
    dispatch(userActions.withdrawPopup(QUESTION));
    if (!(await reaches(id))) return;
    // The board closes what is open in its tab.
    if (route === 'ASSISTS_INDEX' && holdsUnsaved(routeNames.ASSIST_NAVIGATOR) && !(await askToExit('exitTab'))) return;
    navigateTo(route, params as never);
    opened?.();
    // While a community can't be loaded, the error screen takes the place of all others: what was open is gone.
    await whenStore(({ user }) => Boolean(user.facilityConfig || user.appError));
  } while (getState().user.appError);
}

/**
 * Opens what a tapped notice is about. It may have started the app, and be from another of the user's communities. Nobody
 * waits for that: the pushes after it have their turn while the user is being asked.
 */
export const openTapped: OpenScreen = (...request) => void open(...request);
