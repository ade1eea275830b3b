/*
 * Loads a resident's daily check-in and offers what the summary screen can do with it: switch it
 * on or off, and open it for editing. A switch goes to the server first; the loaded record changes
 * after success, and the feedback question follows a switch-off.
 */
import { useState } from 'react';

import { reminderApi } from '@/core/api/reminderApi';
import { selectedCommunity } from '@/core/api/request';
import { residentApi } from '@/core/api/residentApi';
import { useBus } from '@/core/bus/useBus';
import { tellUncertain } from '@/core/dialogs/tell';
import { isUncertain, settled } from '@/core/http/serverResponse';
import { useAnswer } from '@/core/http/useAnswer';
import { log } from '@/core/logging/log';
import { type Id, sameId } from '@/core/records/common';
import { navigateTo } from '@/core/routes/navigateTo';
import { dispatch } from '@/core/store/access';
import { dailyCheckInActions } from '@/core/store/dailyCheckIn';

import { draftFromRecord } from '../set_up/setUp.logic';
import { announceCheckIn } from '../shared/announceCheckIn';

export function useSummary(residentId: Id) {
  const about = { resident_id: residentId };
  const load = useAnswer(() => residentApi.getDailyCheckin(about), residentId);
  // Reloads after a change announced for this resident; changes for others are ignored.
  useBus({
    DAILY_CHECKIN_UPDATED: (change) => sameId(change?.resident_id, residentId) && void load.reload(),
  });
  const [saving, setSaving] = useState(false);
  /** Whoever switches it off is asked why. */
  const [feedback, setFeedback] = useState<'ask' | 'thank'>();
  const checkIn = load.data;

  const toggleDailyCheckinNotReceipts = async () => {
    if (checkIn?.id === undefined) return;
    // The target state is fixed here, before any waiting, and the request, the check and the
    // update all use it.
    const disable = !checkIn.disabled;
    // Read before the first await, so that the announcement names the community in which the
    // switch was pressed, even if another is selected meanwhile.
    const community = selectedCommunity();
    setSaving(true);
    // Hands over a second look at the record, by which the outcome can be told if the first answer
    // leaves it open. Boolean() makes a missing disabled equal to false.
    const answer = await settled(await reminderApi.toggleReminder({ reminder_id: checkIn.id, disable }), async () => {
      const now = await residentApi.getDailyCheckin(about);
      return now.ok && Boolean(now.data.disabled) === disable;
    });
    setSaving(false);
    log.debug(`toggleReminderResponse ${answer.ok ? 'Success' : 'Failure'}`);
    if (answer.ok) {
      load.update((before) => ({ ...before, disabled: disable }));
      setFeedback(disable ? 'ask' : undefined);
    }
    // It may be off all the same, and nobody would watch.
    tellUncertain(answer);
    if (answer.ok || isUncertain(answer)) announceCheckIn(residentId, community);
  };

  const edit = () => {
    if (!checkIn) return;
    // The draft must be in the store before the review screen opens.
    dispatch(dailyCheckInActions.setDailyCheckIn({ ...draftFromRecord(checkIn), residentId }));
    navigateTo('DAILY_CHECKIN_REVIEW');
  };

  return { load, saving, toggle: () => void toggleDailyCheckinNotReceipts(), edit, feedback, setFeedback };
}
