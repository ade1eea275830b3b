import type { Group } from '@/core/records/community';
import type { Reminder } from '@/core/records/reminders';
import type { ClockReading } from '@/core/time/clockReading';

import { declareSlice } from './declareSlice';

/** An event as its editor shows it. */
export interface EventDraft {
  label: string;
  startDate?: ClockReading;
  /** When it reports, soon after its start. */
  endDate?: ClockReading;
  /** When the TVs announce it, and when they notify once more. */
  announceDate?: ClockReading;
  eventReminderDate?: ClockReading;
  /** Absent until they are read. */
  selectedGroups?: Group[];
}

/** The event being added or changed. */
export interface SelectedEvent extends EventDraft {
  /** Tells this opening of the editor from others. */
  key: string;
  /** Absent while it is being added. */
  eventId?: number;
  /** Why it can't be saved as it is. */
  problem?: string;
}

export const event = declareSlice({
  name: 'event',
  scope: 'community',
  initial: {
    /** Those of the community; null until they are loaded. */
    events: null as Reminder[] | null,
    selectedEvent: null as SelectedEvent | null,
  },
  merge: ['selectedEvent'],
});

export const eventActions = event.actions;
