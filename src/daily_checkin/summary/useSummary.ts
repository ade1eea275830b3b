import { useState } from 'react';

import { reminderApi } from '@/core/api/reminderApi';
import { residentApi } from '@/core/api/residentApi';
import { useAnswer } from '@/core/http/useAnswer';
import { log } from '@/core/logging/log';
import type { Id } from '@/core/records/common';
import { navigateTo } from '@/core/routes/navigateTo';
import { dispatch } from '@/core/store/access';
import { dailyCheckInActions } from '@/core/store/dailyCheckIn';
import { socketActions } from '@/core/store/socket';

import { draftFromRecord } from '../set_up/setUp.logic';

export function useSummary(residentId: Id) {
  const load = useAnswer(() => residentApi.getDailyCheckin({ resident_id: residentId }), residentId);
  const [saving, setSaving] = useState(false);
  /** Whoever switches it off is asked why. */
  const [feedback, setFeedback] = useState<'ask' | 'thank'>();
  const checkIn = load.data;

  const toggleDailyCheckinNotReceipts = async () => {
    if (checkIn?.id === undefined) return;
    const disable = !checkIn.disabled;
    setSaving(true);
    const { ok } = await reminderApi.toggleReminder({ reminder_id: checkIn.id, disable });
    setSaving(false);
    log.debug(`toggleReminderResponse ${ok ? 'Success' : 'Failure'}`);
    if (!ok) return;
    load.update((before) => ({ ...before, disabled: disable }));
    setFeedback(disable ? 'ask' : undefined);
    dispatch(
      socketActions.broadcastMessage({
        type: 'DAILY_CHECKIN_UPDATED',
        payload: { resident_id: residentId },
        recipient: 'user',
      }),
    );
  };

  const edit = () => {
    if (!checkIn) return;
    dispatch(dailyCheckInActions.setDailyCheckIn({ ...draftFromRecord(checkIn), residentId }));
    navigateTo('DAILY_CHECKIN_REVIEW');
  };

  return { load, saving, toggle: () => void toggleDailyCheckinNotReceipts(), edit, feedback, setFeedback };
}
