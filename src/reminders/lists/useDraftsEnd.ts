import { useEffect } from 'react';

import type { ReminderDraftType } from '@/core/records/reminderDraft';
import { useInView } from '@/core/routes/useInView';
import { dispatch } from '@/core/store/access';
import { reminderActions } from '@/core/store/reminder';

/** Whoever is back at the list has left what they wrote. */
export function useDraftsEnd(type: ReminderDraftType) {
  const inView = useInView();
  useEffect(() => {
    if (inView) dispatch(reminderActions.resetNewReminder(type));
  }, [inView, type]);
}
