import { CommonActions } from '@react-navigation/native';

import { isOnCall } from '@/core/config/runtime';

import { navigationRef } from './navigateTo';
import { routeNames } from './routeNames';

/** Leaves every open screen: the signed-in app starts afresh on its first one, after the call if there is one. */
export function restartApp() {
  if (isOnCall()) return void setTimeout(restartApp, 1000);
  if (!navigationRef.isReady()) return;
  const restart = CommonActions.reset({ routes: [{ name: routeNames.APP_NAVIGATOR }] });
  navigationRef.dispatch({ ...restart, target: navigationRef.getRootState()?.key });
}
