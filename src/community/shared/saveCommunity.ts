import { dashboardApi } from '@/core/api/dashboardApi';
import { tellError } from '@/core/dialogs/tell';
import { isUncertain } from '@/core/http/serverResponse';

/** Whether the server has taken the changes; whoever made them hears if it hasn't. */
export async function saveCommunity(changes: Parameters<typeof dashboardApi.updateFacility>[0]) {
  let answer = await dashboardApi.updateFacility(changes);
  // Perhaps only the answer was lost: the same values once more do no harm.
  if (isUncertain(answer)) answer = await dashboardApi.updateFacility(changes);
  if (!answer.ok)
    tellError(
      answer.data.error
        ? `Error updating Community Details : ${answer.data.error}`
        : 'Error updating Community Details ',
    );
  return answer.ok;
}
