import { type ReminderRequest, reminderApi } from '@/core/api/reminderApi';
import { createOnce } from '@/core/http/createOnce';
import type { ServerResponse } from '@/core/http/serverResponse';
import type { Reminder } from '@/core/records/reminders';

interface Creation {
  /** The draft's own. */
  key: string;
  request: ReminderRequest;
  /** Those that were there before. Without them they are asked for first. */
  known?: readonly Pick<Reminder, 'id'>[];
  /** Where the new one stands then. */
  list: () => Promise<ServerResponse<{ reminders: Reminder[] }>>;
}

/** Creates a reminder, an event or a saved announcement, once. */
export const createReminder = ({ key, request, known, list }: Creation) =>
  createOnce<Reminder>({
    key,
    known,
    create: () => reminderApi.addReminder(request),
    async list() {
      const answer = await list();
      if (answer.ok) return { ok: true, data: answer.data.reminders };
      // The server answers 404 where a resident has no reminders yet.
      return answer.status === 404 ? { ok: true, data: [] } : answer;
    },
    isSent: ({ label, title, start_date }) =>
      label === request.label && (request.title ? title === request.title : start_date === request.start_date),
    change: ({ id }) => reminderApi.updateReminder({ ...request, reminder_id: id }),
  });
