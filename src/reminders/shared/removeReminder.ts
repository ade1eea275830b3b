import { reminderApi } from '@/core/api/reminderApi';
import { isUncertain } from '@/core/http/serverResponse';

/** Answers with a failure only when the reminder may still be there: a colleague may have been faster, or the answer got lost. */
export async function removeReminder(id: number | string) {
  const answer = await reminderApi.deleteReminder({ id });
  const { status } = isUncertain(answer) ? await reminderApi.getDetails(id) : answer;
  return status === 404 ? { ok: true as const, data: {} } : answer;
}
