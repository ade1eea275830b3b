import { log } from '@/core/logging/log';
import { type Id, sameId } from '@/core/records/common';
import { forgetNavigation, navigateTo } from '@/core/routes/navigateTo';
import { restartApp } from '@/core/routes/restartApp';
import { dispatch, getState } from '@/core/store/access';
import { resetScopes } from '@/core/store/declareSlice';
import { socketActions } from '@/core/store/socket';
import { userActions } from '@/core/store/user';

/** Turns to another community of the user. Of the one before only the applied filters stay. */
export function switchCommunity(id: Id) {
  if (sameId(id, getState().user.selectedCommunityId)) {
    navigateTo('HOME');
    return;
  }
  forgetNavigation();
  // Emptied first: the community's own loads start as soon as it is selected.
  dispatch(resetScopes(['community']));
  dispatch(socketActions.setSelectedCommunityId(String(id)));
  dispatch(userActions.setSelectedCommunityId(String(id)));
  log.debug('CommSwitching:: Selected Another Community', id);
  restartApp();
}
