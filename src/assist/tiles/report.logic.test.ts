/*
 * Tables of inputs and the exact report wording each must give.
 */
import { recipientsText, reportTimeText } from './report.logic';

it.each([
  [-1, 'Not Configured'],
  ['', 'Not Configured'],
  ['07:05', '07:05 AM'],
  ['00:15', '12:15 AM'],
  ['19:00', '07:00 PM'],
] as const)('the report at %s: %s', (time, text) => expect(reportTimeText(time)).toBe(text));

// The first row shows that named groups hide the emails, the third that an empty email counts as
// nobody.
it.each([
  ['ALL_ADMINS,ALL_STAFF', ['a@b'], ['All Admins', 'All Staff']],
  ['', ['a@b', 'c@d', 'e@f'], ['3 Individuals']],
  ['', [''], ['None']],
  [undefined, undefined, ['None']],
])('sent to %s and %j: %j', (assist_reportee_types, assist_reportee_emails, text) =>
  expect(recipientsText({ assist_reportee_types, assist_reportee_emails })).toEqual(text),
);
