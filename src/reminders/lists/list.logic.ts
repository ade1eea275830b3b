import type { Reminder } from '@/core/records/reminders';
import { byMoment, clockReading, formatReading } from '@/core/time/clockReading';

import { repeatOf } from '../draft/draft.logic';
import { repeatText } from '../draft/repeatText';

/** What of a list a row stands in, and what can be done there. */
const sectionTypes = {
  activePersonal: { expired: false, edits: true, switches: true },
  expiredPersonal: { expired: true, edits: true, switches: false },
  activeCommunity: { expired: false, edits: false, switches: false },
  expiredCommunity: { expired: true, edits: false, switches: false },
  activePublicReminders: { expired: false, edits: true, switches: true },
  expiredPublicReminders: { expired: true, edits: true, switches: false },
  activeWellness: { expired: false, edits: true, switches: true },
} as const;

export type SectionType = keyof typeof sectionTypes;
/** Whose list it is. */
export type RowType = 'resident' | 'public_reminders' | 'wellness';

const collated =
  (textOf: (reminder: Reminder) => string = () => '') =>
  (a: Reminder, b: Reminder) =>
    String(textOf(a)).localeCompare(String(textOf(b)));

const orders: Record<string, (a: Reminder, b: Reminder) => number> = {
  execution_time: (a, b) =>
    a.expired
      ? Number(!a.last_exec_time) - Number(!b.last_exec_time) || -byMoment(a.last_exec_time, b.last_exec_time)
      : byMoment(a.next_exec_time, b.next_exec_time),
  title: collated(({ label }) => label ?? ''),
  desc: collated(({ message }) => message ?? ''),
  time: collated(({ start_date }) => formatReading(clockReading(start_date), 'HH:mm')),
  recent: (a, b) => b.id - a.id,
};

/** The given list stays as it is; an order that nobody knows leaves nothing. */
export const sorted = (key: string | number, list: readonly Reminder[]) =>
  orders[key] ? [...list].sort(orders[key]) : [];

/** What a row says and offers. */
export function rowOf(reminder: Reminder, section: SectionType, type: RowType) {
  const { expired, edits, switches } = sectionTypes[section];
  const { action_command, start_date, disabled = false } = reminder;
  const run = clockReading(expired ? reminder.last_exec_time : reminder.next_exec_time);
  const repeat = repeatOf(reminder);
  const wellness = type === 'wellness';
  return {
    kind: wellness ? '' : action_command ? 'Reminder with Automated Action' : 'Simple Reminder',
    time: `${expired ? 'Expired' : 'Next'}: ${run ? formatReading(run, 'MMM DD, YYYY [at] h:mm A') : 'NA'}`,
    repeat: wellness ? '' : `Repeats: ${repeatText(run ?? clockReading(start_date), repeat)}`,
    switches: wellness || (switches && Boolean(reminder.repeat_new) && reminder.repeat_new?.type !== 'Once'),
    starts: type === 'public_reminders' || (wellness && !disabled),
    reports: wellness && !disabled,
    edits,
    expired,
  };
}
