import type { ServerResponse } from '@/core/http/serverResponse';
import { type Load, useAnswer } from '@/core/http/useAnswer';
import type { Reminder } from '@/core/records/reminders';

import { useReloadInView } from './useReloadInView';

interface List {
  /** A list without any may be answered by status 404. */
  request: () => Promise<ServerResponse<{ reminders: Reminder[] }>>;
  /** The store has the list: that is where rows change. */
  store: (reminders: Reminder[]) => void;
  /** Whether the answer is still wanted. */
  isCurrent: () => boolean;
}

export function useReminderList({ request, store, isCurrent }: List): Load {
  const load = useAnswer(async () => {
    const given = await request();
    const answer = given.status === 404 ? { ok: true as const, data: { reminders: [] } } : given;
    if (answer.ok && isCurrent()) store(answer.data.reminders);
    return answer;
  });
  useReloadInView('REMINDERS_OUTDATED', load.reload);
  return load;
}
