import {
  autoDismissOptions,
  intervalOptions,
  optionalBehavior,
  reminderRepeatItems,
  reportSendToOptions,
  sendToOptions,
} from '@/core/config/options';
import type { Id } from '@/core/records/common';
import { newReminder, type NewReminder, type ReminderDraftType } from '@/core/records/reminderDraft';
import type { Reminder, RepeatRule } from '@/core/records/reminders';
import { clockReading, storedReading } from '@/core/time/clockReading';
import { readingNow } from '@/core/time/readingNow';

import { subscriberIds } from '../shared/audience/audience.logic';

const ONCE = reminderRepeatItems[0]!.name;

export const isOnce = (repeat: string) => repeat === ONCE;
/** The name of a repeat item, as a record's rule means it. */
export const repeatOf = ({ repeat_new }: Pick<Reminder, 'repeat_new'>) =>
  !repeat_new || repeat_new.type === 'Once' ? ONCE : repeat_new.type;

const listed = (text: string | null | undefined) => (text ?? '').split(',');
const accounts = (emails: readonly string[] | null | undefined) =>
  (emails ?? []).filter(Boolean).map((email) => ({ id: email, email, name: email }));

function actionOf({ command_type, command_value }: Reminder): Partial<NewReminder> {
  const value = command_value ?? '';
  if (command_type === 'voice_search') return { userAction: 'command', command: value };
  if (command_type !== 'tune_to_channel') return {};
  const [channel_number, full_name] = value.split(':');
  return {
    userAction: 'channel',
    channel: value.replace(':', ' - '),
    userActionChannel: { channel_number, full_name },
  };
}

/** What the screens change of a stored reminder. The audience comes by a request of its own. */
export function draftOf(reminder: Reminder, type: ReminderDraftType): NewReminder {
  const { action_command, auto_dismiss, report_interval, repeat_new } = reminder;
  const custom = repeat_new?.custom_data;
  const notify = listed(reminder.notify_type);
  const minutes = String(auto_dismiss || 0);
  const interval = intervalOptions.find(({ value }) => value === Number(report_interval));
  return {
    ...newReminder(type, Boolean(action_command)),
    mode: 'edit',
    audienceKnown: type === 'personal',
    id: String(reminder.id),
    createdBy: reminder.created_by_name ?? '',
    createdAt: reminder.created_at_in_tz ?? '',
    updatedBy: reminder.updated_by_name ?? '',
    updatedAt: reminder.updated_at_in_tz ?? '',
    actionTrigger: action_command ? (reminder.action_trigger ?? '') : '',
    title: reminder.label ?? '',
    description: reminder.message ?? '',
    startDateTime: clockReading(reminder.start_date) ?? readingNow(),
    repeatEndDateTime: clockReading(reminder.end_date) ?? '',
    repeat: repeatOf(reminder),
    frequency: custom?.frequency ?? 'Daily',
    every: custom ? String(custom.every ?? '') : '1',
    repeatDays: (custom?.weekly_days ?? []).map((id) => ({ id })),
    turnOnTv: notify.includes('TV_ON'),
    playChime: notify.includes('RINGTONE_PLAYBACK'),
    optionalBehavior: optionalBehavior
      .filter(({ id }) => notify.includes(id))
      .map(({ name }) => name)
      .join(','),
    autoDismiss: minutes !== '0',
    autoDismissTime: autoDismissOptions.find(({ id }) => id === minutes)?.name ?? '',
    storedMinutes: minutes,
    ...actionOf(reminder),
    reminderSendTo: sendToOptions.filter(({ value }) => value === reminder.send_to),
    remNotifcationReceipts: reminder.notification_receipts ?? false,
    initalReceiptTime: String(reminder.initial_receipt_time ?? -1),
    linkedAccountNotifReceipt: reminder.notification_receipts_family_default ?? false,
    selectedSendToOptions: reportSendToOptions.filter(({ value }) => reminder.reportee_types?.includes(value)),
    selectedFinalSendToOptions: reportSendToOptions.filter(({ value }) =>
      reminder.final_reportee_types?.includes(value),
    ),
    selectedAdmins: accounts(reminder.reportee_emails),
    finalSelectedAdmins: accounts(reminder.final_reportee_emails),
    // An interval that isn't on offer holds until another one is chosen.
    selectedInterval: interval
      ? [interval]
      : report_interval
        ? [{ id: 0, name: `${report_interval} minutes after`, value: Number(report_interval) }]
        : [],
  };
}

function ruleOf({ repeat, frequency, every, repeatDays }: NewReminder): RepeatRule {
  if (isOnce(repeat)) return { type: 'Once' };
  if (repeat !== 'Custom') return { type: repeat as RepeatRule['type'] };
  const count = parseInt(every, 10);
  return {
    type: 'Custom',
    custom_data: {
      frequency: frequency as 'Daily' | 'Weekly',
      every: Number.isNaN(count) ? null : count,
      ...(frequency === 'Weekly' && { weekly_days: repeatDays.map(({ id }) => id) }),
    },
  };
}

function actionFields({ withAction, userAction, userActionChannel, command = '', actionTrigger }: NewReminder) {
  if (!withAction) return { action_command: '', command_type: '', command_value: '', action_trigger: 'MIRUN_BUTTON' };
  const { channel_number = '', full_name = '' } = userActionChannel ?? {};
  const tunes = userAction === 'channel';
  return {
    action_command: tunes ? `Tune to channel ${channel_number}` : command,
    command_type: tunes ? 'tune_to_channel' : 'voice_search',
    command_value: tunes ? `${channel_number}:${full_name}` : command,
    action_trigger: actionTrigger,
  };
}

const values = <Field extends string>(rows: readonly { [Key in Field]: unknown }[], field: Field) =>
  rows.map((row) => row[field]).join(',');

/** Whether the resident's contacts hear of a new personal reminder, until they change it for themselves. */
export type NotifyDefault = 'Me' | 'All' | 'None';

export interface Sender {
  communityId: Id | null;
  /** The resident of a personal reminder. */
  residentId?: Id;
  role?: string;
  notify?: NotifyDefault;
}

/** The servers read the fields by name, and an empty text as "none". */
export function requestOf(draft: NewReminder, { communityId, residentId, role, notify = 'Me' }: Sender) {
  const { repeat, repeatEndDateTime, autoDismissTime, selectedSubscribers } = draft;
  const personal = draft.type === 'personal';
  const wellness = draft.type === 'wellness';
  const dismissal = autoDismissOptions.find(({ name }) => name === autoDismissTime)?.id ?? draft.storedMinutes ?? '0';
  return {
    reminder_id: draft.mode === 'edit' ? draft.id : undefined,
    facility_id: communityId,
    label: draft.title,
    version: 2,
    by_family: role === 'Relative',
    alert: '',
    second_alert: '',
    message: draft.description,
    wellness_check: wellness,
    sound: true,
    notification_receipts: personal || draft.remNotifcationReceipts,
    notification_receipts_family_default: personal || draft.linkedAccountNotifReceipt,
    initial_receipt_time: personal ? 'NaN' : parseInt(draft.initalReceiptTime, 10),
    send_to: personal ? '' : (draft.reminderSendTo[0]?.value ?? ''),
    start_date: storedReading(draft.startDateTime),
    end_date: isOnce(repeat) || wellness || !repeatEndDateTime ? '' : storedReading(repeatEndDateTime),
    repeat_new: JSON.stringify(ruleOf(draft)),
    action_alert: 'NONE',
    ...actionFields(draft),
    notify_type: values(
      optionalBehavior.filter(({ name }) => draft.optionalBehavior.includes(name)),
      'id',
    ),
    auto_dismiss: draft.autoDismiss ? dismissal : '0',
    other_phone_number: '',
    global: !personal,
    subscriber_ids_2: personal ? `Resident:${residentId}` : subscriberIds(selectedSubscribers),
    report_interval: wellness ? (draft.selectedInterval[0]?.value ?? '') : '',
    reportee_emails: wellness ? values(draft.selectedAdmins, 'email') : '',
    final_reportee_emails: wellness ? values(draft.finalSelectedAdmins, 'email') : '',
    reportee_types: wellness ? values(draft.selectedSendToOptions, 'value') : '',
    final_reportee_types: wellness ? values(draft.selectedFinalSendToOptions, 'value') : '',
    notification_receipts_family_type: personal ? notify : '',
  };
}
