/*
 * Loads texts and costing options from the app server into the store, and tells the client API
 * which features were seen and that the app was launched. Each function makes one request of its
 * own and shares nothing with the others but the store. When a load fails, nothing is dispatched,
 * so the values stored before stay.
 */
import { appServerApi } from '@/core/api/appServerApi';
import { clientApi } from '@/core/api/clientApi';
import { log } from '@/core/logging/log';
import { dispatch, getState } from '@/core/store/access';
import { type activityFeed, activityFeedActions } from '@/core/store/activityFeed';
import { servicePlanActions } from '@/core/store/servicePlan';
import { userActions } from '@/core/store/user';

type FeedTexts = typeof activityFeed.initial;

export async function loadActivityFeedTexts() {
  const answer = await appServerApi.getPrefsOptions<{
    activity_info_texts?: FeedTexts['activityInfo'];
    activity_feed_texts?: FeedTexts['activityText'];
  }>('activity_feed_v2');
  if (!answer.ok) {
    log.error('Error loading prefs/options.');
    return;
  }
  // A field that the answer lacks is passed on as an empty object, not as undefined.
  dispatch(activityFeedActions.setActivityInfo(answer.data.activity_info_texts ?? {}));
  dispatch(activityFeedActions.setActivityText(answer.data.activity_feed_texts ?? {}));
}

export async function loadMembershipCostingInfo() {
  const answer = await appServerApi.getPrefsOptions('membership_service_plan_costing');
  if (answer.ok) dispatch(servicePlanActions.setMembershipCostingInfo(answer.data));
  else console.error('Error loading prefs/options.');
  return answer.ok;
}

/** A feature that the user has seen is not announced again, even if the server couldn't be told. */
export async function updateSeenFeature(featureType: string, version: string | number) {
  // Without a list of new features, or with this one not marked in it, no request is made.
  if (!getState().user.newFeatures?.[featureType]) return;
  await clientApi.updateSeenFeature({ featureType, version: String(version) });
  // The state is read again after the request, so marks that changed meanwhile are kept.
  dispatch(userActions.setNewFeature({ ...getState().user.newFeatures, [featureType]: false }));
}

export async function updateLaunchCounter() {
  const answer = await clientApi.updateLaunchCount({ launch_count: true });
  if (!answer.ok) log.error('Error updating launch count:', answer.data.error);
}
