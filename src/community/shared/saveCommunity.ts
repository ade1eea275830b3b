import { dashboardApi } from '@/core/api/dashboardApi';
import { tellFailure } from '@/core/dialogs/tell';

/** Whether the server has taken the changes; whoever made them hears if it hasn't. */
export async function saveCommunity(changes: Parameters<typeof dashboardApi.updateFacility>[0]) {
  const answer = await dashboardApi.updateFacility(changes);
  if (!answer.ok)
    tellFailure(
      answer,
      answer.data.error
        ? `Error updating Community Details : ${answer.data.error}`
        : 'Error updating Community Details ',
    );
  return answer.ok;
}
