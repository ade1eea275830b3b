import { dashboardApi } from '@/core/api/dashboardApi';
import { tellFailure } from '@/core/dialogs/tell';

/** Whoever made the changes hears if the server hasn't taken them. */
export async function saveCommunity(changes: Parameters<typeof dashboardApi.updateFacility>[0]) {
  const answer = await dashboardApi.updateFacility(changes);
  if (!answer.ok)
    tellFailure(
      answer,
      answer.data.error
        ? `Error updating Community Details : ${answer.data.error}`
        : 'Error updating Community Details ',
    );
  return answer;
}
