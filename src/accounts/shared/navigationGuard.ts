import { checkSwitchInstallStatus } from '@/core/community/switchInstall';
import { type RouteKey, routeNames } from '@/core/routes/routeNames';
import { dispatch, getState } from '@/core/store/access';
import { navigationActions } from '@/core/store/navigation';

import { chooseFirstRoute, type SetupState } from './firstRoute.logic';

/** Where the signed-in user belongs, as far as the store knows. */
export function firstRoute(known: Partial<SetupState> = {}) {
  const { user, resident, room } = getState();
  const first = resident.residents[0];
  const box = room.apmtSwitchesMap[first?.room_id ?? '']?.switch_ids?.[0];
  return chooseFirstRoute({
    launchCount: user.profile?.launch_count,
    primaryAdmin: user.primaryAdmin,
    installing: user.isSwitchSetupInProgress,
    usageModePrompt: first?.usage_mode_modal,
    firstBox: room.switchStateDocs[box ?? '']?.model,
    ...known,
  });
}

/** The app navigator opens there afresh, with nothing beneath to go back to. */
export const startOn = (route: RouteKey) => dispatch(navigationActions.setAppNavigatorInitialRoute(routeNames[route]));

/** Decides anew which screen the signed-in user starts on; until then the app navigator shows that it loads. */
export async function handleNavigationGuard() {
  dispatch(navigationActions.setAppNavigatorInitialRoute(''));
  await checkSwitchInstallStatus(getState().user.selectedCommunityId);
  // Who signed out meanwhile has no first screen.
  if (getState().user.profile) startOn(firstRoute());
}
