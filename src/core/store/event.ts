import type { Group } from '@/core/records/community';
import type { Reminder } from '@/core/records/reminders';

import { declareSlice } from './declareSlice';

/** The event being added or changed. Dates are wall-clock texts. */
export type SelectedEvent = Partial<Reminder> & {
  mode?: 'Add' | 'Edit';
  eventId?: number;
  selectedGroups?: Group[];
  startDate?: string;
  startTime?: string;
  endDate?: string;
  endTime?: string;
  announceDate?: string;
  announceTime?: string;
  eventReminderDate?: string;
  eventReminderTime?: string;
};

export const event = declareSlice({
  name: 'event',
  scope: 'community',
  initial: { events: null as { events: Reminder[] } | null, selectedEvent: null as SelectedEvent | null },
  merge: ['events', 'selectedEvent'],
});

export const eventActions = event.actions;
