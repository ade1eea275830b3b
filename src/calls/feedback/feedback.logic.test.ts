import { boxCommandText, problemWith, savedText } from './feedback.logic';

test.each([
  [0, 'Fine', 'Rating is required'],
  [3, 'a'.repeat(10_000), ''],
  [3, 'a'.repeat(10_001), 'Maximum 10000 characters are allowed in feedback.'],
])('%i stars with a comment of any length', (rating, comment, problem) =>
  expect(problemWith(rating, comment)).toBe(problem),
);

const long = `${'a'.repeat(99)} b`;
test.each([
  ['No sound', 'VEL-7', 'command: raisebug VEL-7 :: Video call feedback :: No sound', 'VEL-7 :: No sound'],
  ['No sound', undefined, 'command: raisebug Video call feedback :: No sound', 'No sound'],
  ['No\n sound', undefined, 'command: raisebug Video call feedback :: No sound', 'No\n sound'],
  ['a'.repeat(100), undefined, `command: raisebug Video call feedback :: ${'a'.repeat(100)}`, 'a'.repeat(100)],
  [long, undefined, `command: raisebug Video call feedback :: ${'a'.repeat(99)}...`, long],
])('the TV box gets one short line, the server all of it', (comment, key, command, saved) => {
  expect([boxCommandText(comment, key), savedText(comment, key)]).toEqual([command, saved]);
});
