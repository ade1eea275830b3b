import { useEffect, useEffectEvent, useRef } from 'react';

import type { ServerResponse } from '@/core/http/serverResponse';
import { type Load, useAnswer } from '@/core/http/useAnswer';
import type { Reminder } from '@/core/records/reminders';
import { useInView } from '@/core/routes/useInView';
import { dispatch } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { reminderActions } from '@/core/store/reminder';
import { useMinutes } from '@/core/time/useMinutes';

import { useReloadInView } from './useReloadInView';

interface List {
  /** A list without any may be answered by status 404. */
  request: () => Promise<ServerResponse<{ reminders: Reminder[] }>>;
  /** The store has the list: that is where rows change. */
  store: (reminders: Reminder[]) => void;
  /** What shows when the reminders come next. */
  listed?: readonly Reminder[];
  /** Whether the answer is still wanted. */
  isCurrent: () => boolean;
}

const MINUTE = 60_000;

/** Times that the list still calls the next ones. They are moments: the TV may stand in another zone. */
const passedTimes = (reminders: readonly Reminder[], by = Date.now()) =>
  reminders.flatMap(({ next_exec_time: time, expired, disabled }) =>
    time && !expired && !disabled && Date.parse(time) <= by ? time : [],
  );

/** Loaded once, and again when somebody looks at it after the next time of one of its reminders. */
export function useReminderList({ request, store, listed = [], isCurrent }: List): Load {
  /** The server may go on naming them: another load wouldn't help. In the first minute it may only be late. */
  const loadedFor = useRef(new Set<string>());
  const load = useAnswer(async () => {
    passedTimes(listed, Date.now() - MINUTE).forEach((time) => loadedFor.current.add(time));
    const given = await request();
    const answer = given.status === 404 ? { ok: true as const, data: { reminders: [] } } : given;
    if (answer.ok) dispatch(reminderActions.setReadsSaved(false));
    if (answer.ok && isCurrent()) store(answer.data.reminders);
    return answer;
  });
  useReloadInView('REMINDERS_OUTDATED', load.reload);

  const inView = useInView();
  const now = useMinutes();
  const refresh = useEffectEvent(() => {
    if (passedTimes(listed).some((time) => !loadedFor.current.has(time))) void load.reload();
  });
  useEffect(() => {
    if (inView) refresh();
  }, [inView, now]);
  const readsSaved = useAppSelector(({ reminder }) => reminder.readsSaved);
  return { ...load, loading: load.loading || readsSaved };
}
