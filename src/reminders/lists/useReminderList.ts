import { useEffect } from 'react';

import type { ServerResponse } from '@/core/http/serverResponse';
import { type Load, useAnswer } from '@/core/http/useAnswer';
import type { Reminder } from '@/core/records/reminders';
import { useInView } from '@/core/routes/useInView';
import { dispatch } from '@/core/store/access';
import type { ReminderDraftType } from '@/core/records/reminderDraft';
import { reminderActions } from '@/core/store/reminder';

interface List {
  /** A list without any may be answered by status 404. */
  request: () => Promise<ServerResponse<{ reminders: Reminder[] }>>;
  /** The store has the list: that is where rows change. */
  store: (reminders: Reminder[]) => void;
  /** Whether the answer is still wanted. */
  isCurrent: () => boolean;
}

export const useReminderList = ({ request, store, isCurrent }: List): Load =>
  useAnswer(async () => {
    const given = await request();
    const answer = given.status === 404 ? { ok: true as const, data: { reminders: [] } } : given;
    if (answer.ok && isCurrent()) store(answer.data.reminders);
    return answer;
  });

/** Whoever is back at the list has left what they wrote. */
export function useDraftsEnd(type: ReminderDraftType) {
  const inView = useInView();
  useEffect(() => {
    if (inView) dispatch(reminderActions.resetNewReminder(type));
  }, [inView, type]);
}
