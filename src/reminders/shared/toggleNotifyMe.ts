import { reminderApi } from '@/core/api/reminderApi';
import { tellFailure } from '@/core/dialogs/tell';
import { settled } from '@/core/http/serverResponse';
import { log } from '@/core/logging/log';

/** Whether the user hears of each run of a reminder or check. Gives back whether the server has it so; the user knows if not. */
export async function toggleNotifyMe(wish: Parameters<typeof reminderApi.toggleNotifyMe>[0]) {
  const { resident_id, reminder_id, enable } = wish;
  const answer = await settled(await reminderApi.toggleNotifyMe(wish), async () => {
    const now = await reminderApi.getReminderNotifyMe(resident_id, reminder_id);
    return now.ok && Boolean(now.data[reminder_id]) === enable;
  });
  log.debug(`toggleNotifyMeResponse ${answer.ok ? 'Success' : 'Failure'}`);
  if (!answer.ok) tellFailure(answer, answer.data.error || 'Error in setting Notify me');
  return answer.ok;
}
