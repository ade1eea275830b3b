import { reminderApi } from '@/core/api/reminderApi';

/** Answers with a failure only when the reminder is still there: a colleague may have been faster, or the answer got lost. */
export async function removeReminder(id: number | string) {
  const answer = await reminderApi.deleteReminder({ id });
  if (answer.ok) return answer;
  const { status } = answer.reason === 'unanswered' ? await reminderApi.getDetails(id) : answer;
  return status === 404 ? { ok: true as const, data: {} } : answer;
}
