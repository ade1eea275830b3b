import { useState } from 'react';

import { reminderApi } from '@/core/api/reminderApi';
import { residentApi } from '@/core/api/residentApi';
import { tellError } from '@/core/dialogs/tell';
import { isUncertain } from '@/core/http/serverResponse';
import { useAnswer } from '@/core/http/useAnswer';
import { log } from '@/core/logging/log';
import type { Id } from '@/core/records/common';
import { navigateTo } from '@/core/routes/navigateTo';
import { dispatch } from '@/core/store/access';
import { dailyCheckInActions } from '@/core/store/dailyCheckIn';
import { socketActions } from '@/core/store/socket';

import { draftFromRecord } from '../set_up/setUp.logic';

export function useSummary(residentId: Id) {
  const about = { resident_id: residentId };
  const load = useAnswer(() => residentApi.getDailyCheckin(about), residentId);
  const [saving, setSaving] = useState(false);
  /** Whoever switches it off is asked why. */
  const [feedback, setFeedback] = useState<'ask' | 'thank'>();
  const checkIn = load.data;

  const toggleDailyCheckinNotReceipts = async () => {
    if (checkIn?.id === undefined) return;
    const disable = !checkIn.disabled;
    setSaving(true);
    const answer = await reminderApi.toggleReminder({ reminder_id: checkIn.id, disable });
    // When only the answer was lost, it may be off all the same, and nobody would watch.
    const unsure = isUncertain(answer);
    const now = unsure ? await residentApi.getDailyCheckin(about) : undefined;
    const done = answer.ok || (now?.ok === true && Boolean(now.data.disabled) === disable);
    setSaving(false);
    log.debug(`toggleReminderResponse ${done ? 'Success' : 'Failure'}`);
    if (now?.ok === false)
      tellError(`The Daily Check-In may be ${disable ? 'off' : 'on'} now. Please look again in a moment.`);
    if (!done) return;
    load.update((before) => ({ ...before, disabled: disable }));
    setFeedback(disable ? 'ask' : undefined);
    dispatch(
      socketActions.broadcastMessage({
        type: 'DAILY_CHECKIN_UPDATED',
        payload: about,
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
