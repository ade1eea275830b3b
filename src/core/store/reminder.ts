import dayjs from 'dayjs';

import { reminderRepeatItems } from '@/core/config/options';
import type { Id } from '@/core/records/common';
import type { ListItem } from '@/core/records/lists';
import type { Reminder } from '@/core/records/reminders';

import { declareSlice } from './declareSlice';

export type ReminderDraftType = 'personal' | 'public_reminder' | 'wellness';

/** A reminder being written. The names, misspelt ones too, are those that the reminder screens share. */
export interface NewReminder {
  type: ReminderDraftType;
  mode: 'create' | 'edit';
  withAction: boolean;
  title: string;
  description: string;
  repeatDays: string[];
  startDateTime: string;
  /** The name of a repeat item, not its id. */
  repeat: string;
  frequency: string;
  every: string;
  repeatEndDateTime: string;
  turnOnTv: boolean;
  playChime: boolean;
  autoDismiss: boolean;
  autoDismissTime: string;
  optionalBehavior: string;
  selectedSubscribers: ListItem[];
  reminderSendTo?: ListItem[];
  allowReceipts?: string;
  remNotifcationReceipts?: boolean;
  initalReceiptTime?: string;
  linkedAccountNotifReceipt?: boolean;
  selectedSendToOptions?: ListItem[];
  selectedFinalSendToOptions?: ListItem[];
  selectedAdmins?: ListItem[];
  finalSelectedAdmins?: ListItem[];
  remReportAdminOpts?: ListItem[];
  selectedInterval?: ListItem[];
  id?: string;
  createdBy?: string;
  createdAt?: string;
  updatedBy?: string;
  updatedAt?: string;
  actionTrigger?: string;
  userAction?: 'channel' | 'command';
  channel?: unknown;
  command?: string;
  userActionChannel?: unknown;
}

const draft = (type: ReminderDraftType, withAction: boolean): NewReminder => ({
  type,
  mode: 'create',
  withAction,
  title: '',
  description: '',
  repeatDays: [],
  startDateTime: dayjs().format(),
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
});

const publicDraft = (type: ReminderDraftType, withAction: boolean): NewReminder => ({
  ...draft(type, withAction),
  reminderSendTo: [],
  allowReceipts: '',
  remNotifcationReceipts: false,
  initalReceiptTime: '-1',
  linkedAccountNotifReceipt: false,
  selectedSendToOptions: [],
  selectedFinalSendToOptions: [],
  selectedAdmins: [],
  finalSelectedAdmins: [],
  remReportAdminOpts: [],
  selectedInterval: [{ id: 2, name: '1 hour after', value: 60 }],
});

interface ReminderState {
  newPersonalReminder: NewReminder | null;
  newPublicReminder: NewReminder | null;
  residentPersonalReminders: Reminder[];
  residentCommunityReminders: Reminder[];
  publicReminders: Reminder[];
  publicWellness: Reminder[];
  careSettings: ListItem[];
}

const initial: ReminderState = {
  newPersonalReminder: null,
  newPublicReminder: null,
  residentPersonalReminders: [],
  residentCommunityReminders: [],
  publicReminders: [],
  publicWellness: [],
  careSettings: [],
};

const lists = ['publicReminders', 'publicWellness', 'residentPersonalReminders', 'residentCommunityReminders'] as const;
type List = (typeof lists)[number];

function listsOf({ global, wellness_check }: Reminder): List[] {
  if (!global) return ['residentPersonalReminders'];
  return wellness_check ? ['publicWellness'] : ['residentCommunityReminders', 'publicReminders'];
}

export interface ReminderPatch {
  /** Whose list shows it. */
  type: 'resident' | 'public_reminders' | 'wellness' | (string & {});
  reminder: Reminder;
  data: Partial<Reminder>;
}

function shownIn({ type, reminder }: ReminderPatch): List | undefined {
  if (type === 'resident') return reminder.global ? 'residentCommunityReminders' : 'residentPersonalReminders';
  return ({ public_reminders: 'publicReminders', wellness: 'publicWellness' } as Record<string, List | undefined>)[
    type
  ];
}

export const reminder = declareSlice({
  name: 'reminder',
  scope: 'community',
  initial,
  actions: {
    setNewPersonalReminder(state, withAction: boolean) {
      state.newPersonalReminder = draft('personal', withAction);
    },
    setNewPublicReminder(state, { type, withAction }: { type: 'public_reminder' | 'wellness'; withAction: boolean }) {
      state.newPublicReminder = publicDraft(type, withAction);
    },
    patchNewPersonalReminder(state, fields: Partial<NewReminder>) {
      state.newPersonalReminder = { ...state.newPersonalReminder, ...fields } as NewReminder;
    },
    patchNewPublicReminder(state, fields: Partial<NewReminder>) {
      state.newPublicReminder = { ...state.newPublicReminder, ...fields } as NewReminder;
    },
    editPersonalReminder(state, edited: NewReminder) {
      state.newPersonalReminder = edited;
    },
    editPublicReminder(state, edited: NewReminder) {
      state.newPublicReminder = edited;
    },
    resetNewReminder(state) {
      state.newPersonalReminder = null;
      state.newPublicReminder = null;
    },
    addReminder(state, added: Reminder) {
      for (const list of listsOf(added)) state[list].push(added);
    },
    updateReminder(state, updated: Reminder) {
      for (const list of lists) {
        const index = state[list].findIndex(({ id }) => id === updated.id);
        if (index >= 0) state[list][index] = updated;
      }
    },
    patchReminder(state, patch: ReminderPatch) {
      const list = shownIn(patch);
      const found = list && state[list].find(({ id }) => id === patch.reminder.id);
      if (found) Object.assign(found, patch.data);
    },
    deleteReminder(state, { reminderId }: { reminderId: Id }) {
      for (const list of lists) {
        const index = state[list].findIndex(({ id }) => String(id) === String(reminderId));
        if (index >= 0) state[list].splice(index, 1);
      }
    },
  },
});

export const reminderActions = reminder.actions;
