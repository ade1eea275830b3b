import { checkSwitchInstallStatus } from '@/core/community/switchInstall';
import { routeNames } from '@/core/routes/routeNames';
import { dispatch, getState } from '@/core/store/access';
import { navigationActions } from '@/core/store/navigation';

import { chooseFirstRoute } from './firstRoute.logic';

/** Decides anew which screen the signed-in user starts on; until then the app navigator shows that it loads. */
export async function handleNavigationGuard() {
  dispatch(navigationActions.setAppNavigatorInitialRoute(''));
  await checkSwitchInstallStatus(getState().user.selectedCommunityId);

  // Read after the check, which sets some of it.
  const { user, resident, room } = getState();
  const first = resident.residents[0];
  const box = room.apmtSwitchesMap[first?.room_id ?? '']?.switch_ids?.[0];
  const route = chooseFirstRoute({
    launchCount: user.profile?.launch_count,
    primaryAdmin: user.primaryAdmin,
    installing: user.isSwitchSetupInProgress,
    usageModePrompt: first?.usage_mode_modal,
    firstBox: room.switchStateDocs[box ?? '']?.model,
  });
  // Who signed out meanwhile has no first screen.
  if (user.profile) dispatch(navigationActions.setAppNavigatorInitialRoute(routeNames[route]));
}

export const useGuard = () => ({ handleNavigationGuard });
