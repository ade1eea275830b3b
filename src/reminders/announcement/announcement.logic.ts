import { autoDismissOptions, sendToOptions } from '@/core/config/options';
import type { Id } from '@/core/records/common';
import type { Reminder } from '@/core/records/reminders';
import type { SpecialAnnouncementTask } from '@/core/store/tasks';

import { audienceOf, subscriberIds } from '../shared/audience/audience.logic';
import { idsIn, notifyTypeOf, SMS } from '../shared/notify/notifyTypes.logic';

/** What is written anew of a saved announcement. Its recipients come by a request of their own. */
export const workOf = (record: Reminder): SpecialAnnouncementTask => ({
  spclAnnouncementForm: {
    label: record.label ?? '',
    message: record.message ?? '',
    selectedSubscribers: [],
    reminderSendTo: sendToOptions.filter(({ value }) => value === record.send_to),
  },
  id: record.id,
  title: record.title ?? '',
  selectedAutoDismissId: String(record.auto_dismiss ?? 0),
  actionCommand: record.action_command ?? '',
  actionTrigger: record.action_trigger ?? '',
  selectedNotifyTypes: [],
  reminderSMSOther: record.other_phone_number ?? '',
  notifyType: record.notify_type ?? '',
});

/** `start_date` lies a year back: what is only stored shows on no TV. */
export function requestOf(work: SpecialAnnouncementTask, communityId: Id | null, start_date = '') {
  const { label = '', message = '', reminderSendTo = [], selectedSubscribers = [] } = work.spclAnnouncementForm ?? {};
  return {
    facility_id: communityId,
    label,
    message,
    action_command: work.actionCommand ?? '',
    action_trigger: work.actionTrigger ?? '',
    action_alert: 'NONE',
    version: 2,
    auto_dismiss: work.selectedAutoDismissId ?? '0',
    send_to: reminderSendTo[0]?.value ?? '',
    notify_type: notifyTypeOf(work.notifyType),
    other_phone_number: work.reminderSMSOther ?? '',
    start_date,
    special_announcement: true,
    title: work.title ?? '',
    subscriber_ids_2: selectedSubscribers.length ? subscriberIds(selectedSubscribers) : undefined,
  };
}

/**
 * What two people can change apart from each other: "Send to" goes with the recipients, a command with its trigger, and a text
 * message with its number.
 */
export interface Parts {
  label: string;
  message: string;
  audience: Pick<Form, 'selectedSubscribers' | 'reminderSendTo'>;
  action: Pick<SpecialAnnouncementTask, 'actionCommand' | 'actionTrigger'>;
  textMessage: { reminderSMSOther?: string; on: boolean };
  selectedAutoDismissId?: string;
  title?: string;
  [behavior: `notify ${string}`]: true | undefined;
}

export function partsOf({ spclAnnouncementForm: form = {}, ...work }: SpecialAnnouncementTask): Parts {
  const { selectedSubscribers = [], reminderSendTo = [], label = '', message = '' } = form;
  const recipients = selectedSubscribers.map(({ id, name, subType }) => ({ id: String(id), name, subType }));
  const chosen = idsIn(work.notifyType);
  return {
    label,
    message,
    audience: { selectedSubscribers: recipients, reminderSendTo },
    action: { actionCommand: work.actionCommand, actionTrigger: work.actionTrigger },
    textMessage: { reminderSMSOther: work.reminderSMSOther, on: chosen.includes(SMS) },
    selectedAutoDismissId: work.selectedAutoDismissId,
    title: work.title,
    ...Object.fromEntries(chosen.map((id) => [`notify ${id}`, true])),
  };
}

export function workIn(parts: Partial<Parts>): SpecialAnnouncementTask {
  const { label, message, audience, action, textMessage, selectedAutoDismissId, title, ...behaviors } = parts;
  const chosen = Object.entries({ ...behaviors, [`notify ${SMS}`]: textMessage?.on });
  return {
    ...action,
    selectedAutoDismissId,
    reminderSMSOther: textMessage?.reminderSMSOther,
    title,
    notifyType: chosen.flatMap(([name, on]) => (on ? [name.replace('notify ', '')] : [])).join(','),
    spclAnnouncementForm: { label, message, ...audience },
  };
}

type Form = NonNullable<SpecialAnnouncementTask['spclAnnouncementForm']>;
const nouns = { resident: 'Individuals', group: 'Groups', care_setting: 'Care Settings', room: 'Apartments' };

const everyone = { ALL_RESIDENTS: 'All Residents', ALL_ROOMS: 'All Apartments' };

/** Who receives it, for the form: groups by their names, others by their number. */
export function alertLinkLabel({ reminderSendTo, selectedSubscribers = [] }: Form) {
  const { everybody, kind, count } = audienceOf({ reminderSendTo, selectedSubscribers });
  if (everybody) return { text: everyone[everybody] };
  if (!kind) return { text: '' };
  return kind === 'group' || kind === 'care_setting'
    ? { text: nouns[kind], lines: selectedSubscribers }
    : { text: `${count} ${nouns[kind]}` };
}

/** The same in the last question before it is sent. */
export function getConfirmationText({ reminderSendTo, selectedSubscribers = [] }: Form) {
  const { everybody, kind, count } = audienceOf({ reminderSendTo, selectedSubscribers });
  const named = everybody ? everyone[everybody] : kind ? `${count} ${nouns[kind]}` : '';
  return `This Quick Announcement Will Go Out To ${named}.`;
}

export const dismissText = (id: string | undefined) =>
  autoDismissOptions.find((option) => option.id === id)?.name ?? '';
