import { useState } from 'react';

import { type NotifyMeMap, reminderApi } from '@/core/api/reminderApi';
import { ask } from '@/core/dialogs/ask';
import { useAnswer } from '@/core/http/useAnswer';
import { log } from '@/core/logging/log';
import type { Id } from '@/core/records/common';

/** Whether the user is told about a check-in; undefined while that isn't known. */
export function useNotifyMe(resident_id: Id, reminder_id: number, refresh: number) {
  const { data } = useAnswer(() => reminderApi.getReminderNotifyMe(resident_id, reminder_id), reminder_id, refresh);
  /** Counts until the server says something newer. */
  const [chosen, setChosen] = useState<{ after: NotifyMeMap | undefined; notify: boolean }>();
  const [saving, setSaving] = useState(false);

  const toggleNotifyMe = async (enable: boolean) => {
    setSaving(true);
    const answer = await reminderApi.toggleNotifyMe({ resident_id, reminder_id, enable });
    setSaving(false);
    log.debug(`toggleNotifyMeResponse ${answer.ok ? 'Success' : 'Failure'}`);
    if (answer.ok) setChosen({ after: data, notify: enable });
    else void ask({ heading: 'Error!!!', body: [answer.data.error || 'Error in setting Notify me'], type: 'error', submitTxt: 'OK', version: 2 });
  };
  const notify = chosen?.after === data && chosen ? chosen.notify : data && Boolean(data[reminder_id]);
  return { notify, saving, toggleNotifyMe: (enable: boolean) => void toggleNotifyMe(enable) };
}
