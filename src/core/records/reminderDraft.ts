import {
  intervalOptions,
  reminderRepeatItems,
  type reportSendToOptions,
  type sendToOptions,
} from '@/core/config/options';
import type { ClockReading } from '@/core/time/clockReading';
import { readingNow } from '@/core/time/readingNow';

import type { Subscriber } from './subscriber';

export type ReminderDraftType = 'personal' | 'public_reminder' | 'wellness';

/** Who gets the reports of a wellness check by e-mail. */
export type ReportAccount = { id: string; name: string; email: string };

type Channel = { channel_number?: string | number; full_name?: string; [field: string]: unknown };

/** A reminder being written. The names, misspelt ones too, are those that the reminder screens share. */
export interface NewReminder {
  /** Tells this draft from the one before it in the same place: what comes late for that one is dropped. */
  key: string;
  type: ReminderDraftType;
  mode: 'create' | 'edit';
  withAction: boolean;
  title: string;
  description: string;
  repeatDays: { id: string }[];
  startDateTime: ClockReading;
  /** The name of a repeat item, not its id. */
  repeat: string;
  frequency: string;
  every: string;
  /** "": never. */
  repeatEndDateTime: ClockReading | '';
  turnOnTv: boolean;
  playChime: boolean;
  autoDismiss: boolean;
  autoDismissTime: string;
  /** As the record has them; they hold until one of the app's own choices is taken. */
  storedMinutes?: string;
  optionalBehavior: string;
  selectedSubscribers: Subscriber[];
  /** Not yet while the audience of a stored reminder is awaited. */
  audienceKnown: boolean;
  reminderSendTo: readonly (typeof sendToOptions)[number][];
  remNotifcationReceipts: boolean;
  initalReceiptTime: string;
  linkedAccountNotifReceipt: boolean;
  selectedSendToOptions: readonly (typeof reportSendToOptions)[number][];
  selectedFinalSendToOptions: readonly (typeof reportSendToOptions)[number][];
  selectedAdmins: ReportAccount[];
  finalSelectedAdmins: ReportAccount[];
  remReportAdminOpts: ReportAccount[];
  selectedInterval: readonly (typeof intervalOptions)[number][];
  id?: string;
  createdBy?: string;
  createdAt?: string;
  updatedBy?: string;
  updatedAt?: string;
  actionTrigger?: string;
  userAction?: 'channel' | 'command';
  channel?: string;
  command?: string;
  userActionChannel?: Channel;
}

let made = 0;

export const newReminder = (type: ReminderDraftType, withAction: boolean): NewReminder => ({
  key: `draft_${(made += 1)}`,
  type,
  mode: 'create',
  withAction,
  title: '',
  description: '',
  repeatDays: [],
  startDateTime: readingNow(),
  repeat: reminderRepeatItems.find(({ id }) => id === (type === 'wellness' ? 'day' : 'once'))!.name,
  frequency: 'Daily',
  every: '1',
  repeatEndDateTime: '',
  turnOnTv: false,
  playChime: false,
  autoDismiss: false,
  autoDismissTime: '',
  optionalBehavior: '',
  selectedSubscribers: [],
  audienceKnown: true,
  reminderSendTo: [],
  remNotifcationReceipts: false,
  initalReceiptTime: '-1',
  linkedAccountNotifReceipt: false,
  selectedSendToOptions: [],
  selectedFinalSendToOptions: [],
  selectedAdmins: [],
  finalSelectedAdmins: [],
  remReportAdminOpts: [],
  selectedInterval: intervalOptions.filter(({ value }) => value === 60),
});
