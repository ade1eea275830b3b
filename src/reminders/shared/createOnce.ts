import { type ReminderRequest, reminderApi } from '@/core/api/reminderApi';
import type { ServerResponse } from '@/core/http/serverResponse';
import type { Reminder } from '@/core/records/reminders';

/** Drafts that may have been created all the same: their answers got lost. */
const unanswered = new Set<string>();

interface Creation {
  /** The draft's own. */
  key: string;
  request: ReminderRequest;
  /** Those that were there before. */
  known: readonly Pick<Reminder, 'id'>[];
  /** Where the new one stands then. */
  list: () => Promise<ServerResponse<{ reminders: Reminder[] }>>;
}

/** Creates a reminder once, however often its answer gets lost. */
export async function createOnce({ key, request, known, list }: Creation): Promise<ServerResponse<{ id: number }>> {
  const isNew = ({ id, label, start_date }: Reminder) =>
    !known.some((one) => one.id === id) && label === request.label && start_date === request.start_date;
  const look = async () => {
    const answer = await list();
    if (!answer.ok && answer.status !== 404) return answer;
    unanswered.delete(key);
    const found = answer.ok && answer.data.reminders.find(isNew);
    return found ? { ok: true as const, data: { id: found.id } } : undefined;
  };
  const earlier = unanswered.has(key) ? await look() : undefined;
  if (earlier) return earlier;
  const answer = await reminderApi.addReminder(request);
  if (answer.ok || answer.reason !== 'unanswered') return answer;
  unanswered.add(key);
  const found = await look();
  return found?.ok ? found : answer;
}
