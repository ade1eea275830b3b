import { CommonActions } from '@react-navigation/native';

import { messageService } from '@/core/bus/messageService';
import { navigationRef } from '@/core/routes/navigateTo';
import { routeNames } from '@/core/routes/routeNames';

/** The residents are loaded again, and the app starts afresh with them. */
export function finishConnecting() {
  messageService.send({ type: 'ADD_VTV_USER' });
  if (!navigationRef.isReady()) return;
  const restart = CommonActions.reset({ routes: [{ name: routeNames.APP_NAVIGATOR }] });
  navigationRef.dispatch({ ...restart, target: navigationRef.getRootState()?.key });
}
