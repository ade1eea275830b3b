import { ticked, tickedIn, type Ticks } from '@/core/forms/lists';
import { type Id, sameId } from '@/core/records/common';
import type { Group } from '@/core/records/community';
import type { Reminder } from '@/core/records/reminders';
import type { EventDraft } from '@/core/store/event';
import { addToReading, type ClockReading, clockReading, minutesBetween, storedReading } from '@/core/time/clockReading';

interface EventTime {
  field: 'startDate' | 'endDate' | 'announceDate' | 'eventReminderDate';
  label: string;
  /** In place of a time that isn't chosen yet. */
  empty?: string;
  /** Set with it, ten minutes later. */
  follower?: EventTime['field'];
}

export const eventTimes = {
  startTime: { field: 'startDate', label: 'Start Date/Time', follower: 'endDate' },
  endTime: { field: 'endDate', label: 'Report Date/Time', empty: 'Select Report Time' },
  announceTime: {
    field: 'announceDate',
    label: 'Announce Date/Time',
    empty: 'Select Announce Time',
    follower: 'eventReminderDate',
  },
  reminderTime: { field: 'eventReminderDate', label: 'Notification Date/Time', empty: 'Select Notification Time' },
} as const satisfies Record<string, EventTime>;

export type EventTimeName = keyof typeof eventTimes;

/** What choosing a time changes. */
export function picked(name: EventTimeName, reading: ClockReading): Partial<EventDraft> {
  const { field, follower }: EventTime = eventTimes[name];
  const time = `${reading.slice(0, 16)}:00`;
  return { [field]: time, ...(follower && { [follower]: addToReading(time, 10, 'minute') }) };
}

export function draftOf({ label, alert, ...event }: Reminder): EventDraft {
  const eventReminderDate = clockReading(event.start_date);
  return {
    label: label ?? '',
    startDate: clockReading(event.event_start_date),
    endDate: clockReading(event.event_end_date),
    announceDate: eventReminderDate && addToReading(eventReminderDate, -(Number(alert) || 0), 'minute'),
    eventReminderDate,
  };
}

/** Why the event can't be sent as it is; only a new one may lack a time. */
export function problemIn(draft: EventDraft, isNew: boolean) {
  const { startDate: start = '', endDate: report = '' } = draft;
  const { announceDate: announce = '', eventReminderDate: notification = '' } = draft;
  const rules: [fails: boolean, message: string][] = [
    [isNew && !start, 'Start date/time is required'],
    [isNew && !report, 'Report date/time is required'],
    [isNew && !announce, 'Announce date/time is required'],
    [isNew && !notification, 'Event notification date/time is required'],
    [!draft.selectedGroups?.length, 'Please select atleast one group'],
    [report.slice(0, 16) <= start.slice(0, 16), 'Report date/time should be greater than Start date/time'],
    [notification <= announce, 'Event Notification date/time should be greater than Announce date/time'],
    [announce >= start, 'Announce date/time should be less than Start date/time'],
    [
      notification >= start,
      `Event ${isNew ? 'Notification' : 'notification'} date/time should be less than Start date/time`,
    ],
  ];
  return rules.find(([fails]) => fails)?.[1];
}

/** What the server gets. Of a `stored` event, times that weren't changed go back as they came. */
export function requestOf(draft: EventDraft, facility_id: Id, stored?: Reminder) {
  const before = stored && draftOf(stored);
  const isKept = (field: EventTime['field']) => before !== undefined && draft[field] === before[field];
  const written = (field: EventTime['field'], text = '') => (isKept(field) ? text : storedReading(draft[field] ?? ''));
  const { announceDate = '', eventReminderDate = '' } = draft;
  return {
    ...(stored && { reminder_id: stored.id }),
    facility_id,
    label: draft.label,
    type: 'Group',
    second_alert: '',
    event_start_date: written('startDate', stored?.event_start_date),
    event_end_date: written('endDate', stored?.event_end_date),
    start_date: written('eventReminderDate', stored?.start_date),
    alert:
      isKept('announceDate') && isKept('eventReminderDate')
        ? stored?.alert
        : minutesBetween(announceDate, eventReminderDate),
    subscriber_ids: draft.selectedGroups?.map(({ id }) => id).join(',') ?? '',
  };
}

const without = (groups: readonly Group[], others: readonly Group[] = []) =>
  groups.filter(({ id }) => !others.some((other) => sameId(other.id, id)));

/** Marks a group, or no longer. */
export const toggled = (groups: readonly Group[], group: Group) => {
  const others = without(groups, [group]);
  return others.length < groups.length ? others : [...groups, group];
};

type Plain = Omit<EventDraft, 'selectedGroups'>;

/** The draft for `editsOf`: each group is a field of its own. */
export const fieldsOf = ({ selectedGroups = [], ...draft }: EventDraft): Record<string, unknown> => ({
  ...draft,
  ...ticked(selectedGroups.map(({ id }) => id)),
});
/** The draft that such fields make. */
export function draftIn(fields: Record<string, unknown>): EventDraft {
  const { label, startDate, endDate, announceDate, eventReminderDate, ...groups } = fields as unknown as Plain;
  const selectedGroups = tickedIn(groups as Ticks).map((id) => ({ id }));
  return { label, startDate, endDate, announceDate, eventReminderDate, selectedGroups };
}
