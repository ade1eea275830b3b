import { appServerApi } from '@/core/api/appServerApi';
import { persistent } from '@/core/community/persistent';
import { runtime } from '@/core/config/runtime';
import { dispatch } from '@/core/store/access';
import { userActions } from '@/core/store/user';

import { failWith } from './failures';

/** The app's settings and texts for this version. */
export async function loadAppConfig() {
  const answer = await appServerApi.getAppConfig(runtime.version);
  if (answer.ok && answer.data) dispatch(userActions.setAppConfig(answer.data));
  if (!answer.ok && answer.status !== 401) failWith('Error loading App configuration. Please try again', loadAppConfig);
}

/** Which TV boxes can do what. */
export const loadFirmwareGates = persistent(
  appServerApi.getCcFwConfig,
  (answer) => answer.ok && answer.data && dispatch(userActions.setCcFwConfig(answer.data)),
  () => () => true,
);
