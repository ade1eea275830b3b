import { dashboardApi } from '@/core/api/dashboardApi';
import { tellError } from '@/core/dialogs/tell';
import { sendUntilSure } from '@/core/http/serverResponse';

/** Whether the server has taken the changes; whoever made them hears if it hasn't. */
export async function saveCommunity(changes: Parameters<typeof dashboardApi.updateFacility>[0]) {
  const answer = await sendUntilSure(() => dashboardApi.updateFacility(changes));
  if (!answer.ok)
    tellError(
      answer.data.error
        ? `Error updating Community Details : ${answer.data.error}`
        : 'Error updating Community Details ',
    );
  return answer.ok;
}
