import { checkSwitchInstallStatus } from '@/core/community/switchInstall';
import { routeNames } from '@/core/routes/routeNames';
import { dispatch, getState } from '@/core/store/access';
import { navigationActions } from '@/core/store/navigation';

export async function chooseFirstRoute() {
  dispatch(navigationActions.setAppNavigatorInitialRoute(''));
  await checkSwitchInstallStatus(getState().user.selectedCommunityId);
  dispatch(navigationActions.setAppNavigatorInitialRoute(routeNames.ADMIN_NAVIGATOR));
}
