import { runtime } from '@/core/config/runtime';

import { contains } from './contains';
import { modifyLoginError } from './loginError';
import { sortedByName, sortFunc } from './naturalOrder';
import { formatPhone, readablePhone } from './phoneNumber';

it.each([
  [
    ['10', '2', '1A'],
    ['1A', '2', '10'],
  ],
  [
    ['Apt 10', 'apt 9', ''],
    ['', 'apt 9', 'Apt 10'],
  ],
  [
    ['1.5', '1.25'],
    ['1.25', '1.5'],
  ],
  [
    ['B', 'a2', 'a'],
    ['a', 'a2', 'B'],
  ],
])('sorts %j naturally', (labels, sorted) => expect([...labels].sort(sortFunc)).toEqual(sorted));

it.each([
  ['A1', 'A01'],
  ['elm', 'ELM'],
])('takes %s and %s for equal', (a, b) => expect(sortFunc(a, b)).toBe(0));

test('names stand where readers look for them', () => {
  const names = ['Ángel Ruiz', 'ann lee', 'Émile Roux', 'Room 9', 'Room 10', 'Walter Finch'];
  expect(sortedByName(names.toReversed().map((name) => ({ name }))).map(({ name }) => name)).toEqual(names);
});

it.each([
  ['Mei Tanaka', 'tanaka ', true],
  ["Pat O'Brien", 'o’brien', true],
  ['Pat O’Brien', " O'B", true],
  ['Mei Tanaka', ' ', true],
  ['Mei Tanaka', 'tan aka', false],
  [undefined, '', true],
  [null, 'a', false],
  [120, '12', true],
])('%j is found by "%s": %s', (text, typed, found) => expect(contains(text, typed)).toBe(found));

const texts = {
  default: 'Sign-in failed',
  email: 'Ask your admin.',
  mobile_number: 'Check the number.',
  wrong: 'This $TYPE ($VALUE) is unknown.$NEXT_LINE$TYPE_MSG',
  otp: '$ATTEMPT_REMANING tries left, see your $MODE',
  not_found: { email: 'No account for $VALUE.$NEXT_LINE$TYPE_MSG' },
};
it.each([
  ['wrong', 'a@b.c', 'This email (a@b.c) is unknown.\nAsk your admin.'],
  ['wrong', 'x$&', 'This email (x$&) is unknown.\nAsk your admin.'],
  ['otp', '555 0100', '2 tries left, see your SMS'],
  ['not_found', 'a@b.c', 'No account for a@b.c.\n\nAsk your admin.'],
  ['not_found', '5550100', 'Sign-in failed'],
  ['locked', undefined, 'Sign-in failedlocked'],
])('explains the refusal "%s" of %s', (code, typed, text) =>
  expect(modifyLoginError(texts, code, typed, 2)).toBe(text),
);

it('explains a refusal before any texts are loaded', () =>
  expect(modifyLoginError(null, 'wrong', 'a@b.c')).not.toBe(''));

it.each([
  ['', true],
  ['  ', true],
  ['5551234567', true],
  ['555 123-4567', true],
  ['(555) 123 4567', true],
  ['+1 555-123-4567', true],
  ['+91-5551234567', true],
  ['+44 5551234567', false],
  ['1234567', false],
  ['5551234567 x', false],
])('phone number "%s": %s', (number, valid) => expect(runtime.phoneRegExp.test(number)).toBe(valid));

it.each([
  ['(213) 555-1234', '+12135551234'],
  ['+44 20 7946 0958', '+442079460958'],
  ['call me', 'call me'],
  ['', ''],
])('sends the phone number "%s" as "%s"', async (typed, sent) => expect(await formatPhone(typed)).toBe(sent));

it.each([
  ['+12025550147', '202-555-0147'],
  ['+442079460958', '+442079460958'],
  ['202-555-0147 ext. 3', '202-555-0147 ext. 3'],
])('shows the phone number "%s" as "%s"', (stored, shown) => expect(readablePhone(stored)).toBe(shown));
