import { appServerApi } from '@/core/api/appServerApi';
import { log } from '@/core/logging/log';
import { dispatch } from '@/core/store/access';
import { userActions } from '@/core/store/user';

/** Screens that a link opens bring the texts and settings up to date. */
export async function loadAppConfig() {
  const response = await appServerApi.getAppConfig();
  if (response.ok) {
    if (response.data) dispatch(userActions.setAppConfig(response.data));
    return;
  }
  log.error('Error fetching App config');
  if (response.status !== 401) dispatch(userActions.setAppError('Error loading App configuration. Please try again'));
}
