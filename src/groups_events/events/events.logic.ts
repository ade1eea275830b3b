import type { Reminder } from '@/core/records/reminders';
import { clockReading, formatReading } from '@/core/time/clockReading';

/** Events are reminders with a start of their own, even an empty one. */
export const eventsIn = (reminders: readonly Reminder[]) => reminders.filter((one) => 'event_start_date' in one);

/** The ways to sort a list, as the user chooses them. */
export const eventOrders = [
  { id: 0, name: 'Name', compare: (a, b) => String(a.label ?? '').localeCompare(String(b.label ?? '')) },
  {
    id: 1,
    name: 'Start Date',
    compare: (a, b) => (startOf(a) < startOf(b) ? -1 : Number(startOf(a) > startOf(b))),
  },
  { id: 2, name: 'Recently Added', compare: (a, b) => Number(b.id) - Number(a.id) },
] as const satisfies readonly { id: number; name: string; compare: (a: Reminder, b: Reminder) => number }[];

const startOf = ({ event_start_date }: Reminder) => clockReading(event_start_date) ?? '';

export const sortedEvents = (events: readonly Reminder[], order: number | string | undefined) =>
  [...events].sort(eventOrders.find(({ id }) => id === order)?.compare ?? (() => 0));

export const startText = ({ event_start_date, start_date }: Reminder) =>
  event_start_date
    ? formatReading(clockReading(event_start_date), 'DD MMM h:mm A')
    : formatReading(clockReading(start_date), 'h:mm A');

const LONGEST = 15;

/** A label that is too long for its row. A character of two units isn't cut in half. */
export const shortLabel = (label: Reminder['label']) =>
  label && label.length > LONGEST ? `${label.slice(0, LONGEST).replace(/[\uD800-\uDBFF]$/, '')}...` : label;
