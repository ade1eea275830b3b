import { reminderApi } from '@/core/api/reminderApi';
import { tellError } from '@/core/dialogs/tell';
import { log } from '@/core/logging/log';

/** Whether the user hears of each run of a reminder or check. Gives back whether the server took it; the user knows if not. */
export async function toggleNotifyMe(wish: Parameters<typeof reminderApi.toggleNotifyMe>[0]) {
  const answer = await reminderApi.toggleNotifyMe(wish);
  log.debug(`toggleNotifyMeResponse ${answer.ok ? 'Success' : 'Failure'}`);
  if (!answer.ok) tellError(answer.data.error || 'Error in setting Notify me');
  return answer.ok;
}
