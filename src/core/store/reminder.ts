import { type Id, sameId } from '@/core/records/common';
import type { ListItem } from '@/core/records/lists';
import { newReminder, type NewReminder, type ReminderDraftType } from '@/core/records/reminderDraft';
import type { Reminder } from '@/core/records/reminders';

import { declareSlice } from './declareSlice';

/** A late answer names the draft that it is for. */
type Patch = Partial<NewReminder>;
const patched = (draft: NewReminder | null, fields: Patch) =>
  draft && (fields.key ?? draft.key) === draft.key ? { ...draft, ...fields } : draft;

interface ReminderState {
  newPersonalReminder: NewReminder | null;
  newPublicReminder: NewReminder | null;
  /** Whose reminders are listed. */
  listedResident: Id;
  /** Tells these lists from those of the same resident that others have replaced. */
  listing: number;
  residentPersonalReminders: Reminder[];
  residentCommunityReminders: Reminder[];
  publicReminders: Reminder[];
  publicWellness: Reminder[];
  careSettings: ListItem[];
  /** One that was just saved is being read: a list without any may get it. */
  readsSaved: boolean;
}

const initial: ReminderState = {
  newPersonalReminder: null,
  newPublicReminder: null,
  listedResident: '',
  listing: 0,
  residentPersonalReminders: [],
  residentCommunityReminders: [],
  publicReminders: [],
  publicWellness: [],
  careSettings: [],
  readsSaved: false,
};

const lists = ['publicReminders', 'publicWellness', 'residentPersonalReminders', 'residentCommunityReminders'] as const;
type List = (typeof lists)[number];

function listsOf({ global, wellness_check }: Reminder): List[] {
  if (!global) return ['residentPersonalReminders'];
  return wellness_check ? ['publicWellness'] : ['residentCommunityReminders', 'publicReminders'];
}

interface ReminderPatch {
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
    patchNewPersonalReminder(state, fields: Patch) {
      state.newPersonalReminder = patched(state.newPersonalReminder, fields);
    },
    patchNewPublicReminder(state, fields: Patch) {
      state.newPublicReminder = patched(state.newPublicReminder, fields);
    },
    editPersonalReminder(state, edited: NewReminder) {
      state.newPersonalReminder = edited;
    },
    editPublicReminder(state, edited: NewReminder) {
      state.newPublicReminder = edited;
    },
    resetNewReminder(state, type: ReminderDraftType) {
      if (state.newPersonalReminder?.type === type) state.newPersonalReminder = null;
      if (state.newPublicReminder?.type === type) state.newPublicReminder = null;
    },
    /** The lists are one resident's, and so is what is written there. */
    listResident(state, residentId: Id) {
      if (sameId(state.listedResident, residentId)) return;
      state.listedResident = residentId;
      state.listing += 1;
      state.residentPersonalReminders = [];
      state.residentCommunityReminders = [];
      state.newPersonalReminder = null;
    },
    addReminder(state, added: Reminder) {
      for (const list of listsOf(added))
        if (!state[list].some(({ id }) => sameId(id, added.id))) state[list].push(added);
    },
    updateReminder(state, updated: Reminder) {
      for (const list of lists) {
        const index = state[list].findIndex(({ id }) => sameId(id, updated.id));
        if (index >= 0) state[list][index] = updated;
      }
    },
    patchReminder(state, patch: ReminderPatch) {
      const list = shownIn(patch);
      const found = list && state[list].find(({ id }) => sameId(id, patch.reminder.id));
      if (found) Object.assign(found, patch.data);
    },
    deleteReminder(state, { reminderId }: { reminderId: Id }) {
      for (const list of lists) {
        const index = state[list].findIndex(({ id }) => sameId(id, reminderId));
        if (index >= 0) state[list].splice(index, 1);
      }
    },
  },
});

const { editPersonalReminder, editPublicReminder } = reminder.actions;

export const reminderActions = {
  ...reminder.actions,
  // Drafts begin now by the TV's clock, whose zone no reducer can ask for.
  setNewPersonalReminder: (withAction: boolean) => editPersonalReminder(newReminder('personal', withAction)),
  setNewPublicReminder: ({ type, withAction }: { type: 'public_reminder' | 'wellness'; withAction: boolean }) =>
    editPublicReminder(newReminder(type, withAction)),
};
