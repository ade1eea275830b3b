import { formatChatThreadName } from './chatThreadName';
import { activityLabel } from './threads.logic';

const now = new Date('2026-05-06T15:00:00').getTime();

it.each([
  ['2026-05-06T09:05:00', '9:05am'],
  ['2026-05-06T00:00:00', 'Yesterday'],
  ['2026-05-04T16:00:00', 'Yesterday'],
  ['2026-05-04T15:00:00', 'Monday'],
  ['2026-04-29T16:00:00', 'Wednesday'],
  ['2026-04-29T15:00:00', '29/04/26'],
])('the last message of %s was written: %s', (time, label) =>
  expect(activityLabel(new Date(time).getTime() / 1000, now)).toBe(label),
);

it.each([
  [['me', 'Ann'], 'Ann'],
  [['me', 'Ann ', 'Bob'], 'Ann & Bob'],
  [['me', 'Ann', 'Bob', 'Cleo'], 'Ann, Bob & Cleo'],
  [['me', 'Ann', 'Bob', ''], 'Ann & Bob'],
])('names the chat of %j', (names, title) => {
  const members = names.map((name) => ({ id: name.trim(), name }));
  expect(formatChatThreadName(members, 'Ann', 'me')).toBe(title);
});
