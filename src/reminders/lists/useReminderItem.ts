import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { reminderApi } from '@/core/api/reminderApi';
import { envConfig } from '@/core/config/envConfig';
import { runtime } from '@/core/config/runtime';
import { tell, tellError } from '@/core/dialogs/tell';
import { DELETED } from '@/core/forms/editsOf';
import { settled } from '@/core/http/serverResponse';
import { fileHelper } from '@/core/media/fileHelper';
import type { Reminder } from '@/core/records/reminders';
import { navigateTo } from '@/core/routes/navigateTo';
import { dispatch } from '@/core/store/access';
import { reminderActions } from '@/core/store/reminder';
import { formatReading, storedReading } from '@/core/time/clockReading';
import { readingNow } from '@/core/time/readingNow';

import { draftOf } from '../draft/draft.logic';
import { flows } from '../draft/flow';
import { getReminderDetails } from '../draft/saveReminder';
import { started } from '../shared/started';
import { tellReminderFailure } from '../shared/tellReminderFailure';
import { kindOf } from '../shared/titles';
import type { RowType } from './list.logic';

const draftTypes = { resident: 'personal', public_reminders: 'public_reminder', wellness: 'wellness' } as const;

async function toggle(type: RowType, reminder: Reminder) {
  const { id: reminder_id, disabled: before = false } = reminder;
  const set = (disabled: boolean, uncertain = false) =>
    dispatch(reminderActions.patchReminder({ type, reminder, data: { disabled, uncertain } }));
  let unread = false;
  set(!before);
  const answer = await settled(await reminderApi.toggleReminder({ reminder_id, disable: !before }), async () => {
    const now = await getReminderDetails(reminder_id, 'edit');
    unread = !now.ok;
    return now.ok && Boolean(now.data.disabled) !== before;
  });
  if (answer.ok) return;
  set(before, unread);
  tellReminderFailure(answer, answer.data.error || `Failed to update ${kindOf(draftTypes[type])}`);
}

async function startNow(type: RowType, { id }: Reminder) {
  const answer = await started(id, () =>
    reminderApi.triggerNow({ reminder_id: id, start_date: storedReading(readingNow()) }),
  );
  if (answer.ok) await getReminderDetails(id, 'edit');
  else tellReminderFailure(answer, answer.data.error || `Failed to start ${kindOf(draftTypes[type])}`);
}

async function download({ id, label }: Reminder) {
  const url = `${envConfig[runtime.env].api_base_url}/elder_care_reminder_report_pdf?reminder_id=${id}`;
  const name = `mirun_WCreport_${label ?? ''}_current_${formatReading(readingNow(), 'MMDDYYYY')}.pdf`;
  const saved = await fileHelper
    .downloadBinaryFile({ url, name })
    .catch((error: { message: string }) => ({ success: false, filepath: '', message: error.message }));
  if (saved.success) tell('Current Status', `Report downloaded at${saved.filepath}`, { type: 'success' });
  else tellError(`Error downloading the file, please try later. ${saved.message}`, 'Status Error!!!');
}

/** What can be done with a reminder of a list. Each thing is done once, however often it is pressed. */
export function useReminderItem(reminder: Reminder, type: RowType) {
  const navigation = useNavigation();
  const [running, setRunning] = useState<'toggle' | 'start' | 'report' | 'edit'>();
  const once = (what: typeof running, work: () => Promise<void>) => async () => {
    if (running) return;
    setRunning(what);
    await work();
    setRunning(undefined);
  };
  /** Begins with the reminder as it is now: saving would undo what somebody else has changed since the list came. */
  const edit = async () => {
    const now = await getReminderDetails(reminder.id, 'edit');
    if (!navigation.isFocused()) return;
    if (now.status === 404) return tellReminderFailure(now, DELETED);
    const draft = draftOf(now.ok ? now.data : reminder, draftTypes[type]);
    if (type === 'resident') dispatch(reminderActions.editPersonalReminder(draft));
    else dispatch(reminderActions.editPublicReminder(draft));
    navigateTo(flows[type === 'resident' ? 'resident' : 'community'].steps.review);
  };
  return {
    running,
    toggle: once('toggle', () => toggle(type, reminder)),
    startNow: once('start', () => startNow(type, reminder)),
    download: once('report', () => download(reminder)),
    edit: once('edit', edit),
  };
}
