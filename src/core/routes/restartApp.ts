import { CommonActions } from '@react-navigation/native';

import { navigationRef } from './navigateTo';
import { routeNames } from './routeNames';

/** Leaves every open screen: the signed-in app starts afresh on its first one. */
export function restartApp() {
  if (!navigationRef.isReady()) return;
  const restart = CommonActions.reset({ routes: [{ name: routeNames.APP_NAVIGATOR }] });
  navigationRef.dispatch({ ...restart, target: navigationRef.getRootState()?.key });
}
