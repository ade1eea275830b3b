/*
 * Loads the features of the selected community's package and stores them with a status, so that a
 * usable list is there even after a failure.
 */
import { dashboardApi } from '@/core/api/dashboardApi';
import { basePackageFeatures } from '@/core/config/options';
import type { ServerResponse } from '@/core/http/serverResponse';
import { dispatch } from '@/core/store/access';
import { statusActions } from '@/core/store/status';
import { userActions } from '@/core/store/user';

import { rememberAsker } from './asker';

/** What the community's package contains; as long as that can't be loaded, what every package has. */
export function keepPackage(answer: ServerResponse<{ features: string[] }>) {
  dispatch(userActions.setModuleConfig(answer.ok ? answer.data.features : [...basePackageFeatures]));
  dispatch(statusActions.setPackageStatus(answer.ok ? 'success' : 'error'));
}

export async function loadPackage() {
  const stillWanted = rememberAsker();
  const answer = await dashboardApi.getPackageFeatureDetails();
  // An answer that arrives after the user or community has changed alters neither the list nor the
  // status.
  if (stillWanted()) keepPackage(answer);
}
