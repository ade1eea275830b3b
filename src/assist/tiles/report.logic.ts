/*
 * Turns a report's time and recipients into text for display.
 */
import { DateLib } from '@/core/time/dates';

type Time = string | -1 | undefined;

/**
 * Both -1 and an empty string mean that no time is set.
 */
export const isTime = (time: Time): time is string => typeof time === 'string' && time !== '';

/** "02:30 PM" of "14:30". */
export const reportTimeText = (time: Time) =>
  isTime(time) ? DateLib(`2000-01-01 ${time}`).format('hh:mm A') : 'Not Configured';

const groups: Record<string, string> = { ALL_ADMINS: 'All Admins', ALL_STAFF: 'All Staff' };

interface Recipients {
  assist_reportee_types?: string;
  assist_reportee_emails?: string[];
}

/** A line for each kind of account, or how many single ones. */
export function recipientsText({ assist_reportee_types: types, assist_reportee_emails: emails }: Recipients) {
  // Unknown values are dropped; an empty string splits into one empty value, which matches
  // nothing.
  const names = (types ?? '').split(',').flatMap((value) => groups[value] ?? []);
  if (names.length) return names;
  // Emails count only when no types are given at all.
  return !types && emails?.[0] ? [`${emails.length} Individuals`] : ['None'];
}
