/*
 * Checks how texts are cut into bold, link and bullet pieces, with the marked runs written back as
 * one readable string.
 */
import { bulletPieces, textSegments } from './richText.logic';

/** Bold words as *word*, links as [word]. */
const drawn = (text: string, toBold?: string[], linkText?: string) =>
  textSegments(text, toBold, linkText)
    .map((part) => (part.bold ? `*${part.text}*` : part.link ? `[${part.text}]` : part.text))
    .join('');

// The phrases hold regex characters such as `(` and `|`, which must match literally. 'Ann Lee'
// must win although 'Ann' is listed before it.
test.each([
  ['Turn the TV on, TVs too', ['TV'], undefined, 'Turn the *TV* on, *TV*s too'],
  ['See our help or ask. help', [], 'help', 'See our [help] or ask. [help]'],
  ['A (b) and c|d', ['(b)', 'c|d', ''], '', 'A *(b)* and *c|d*'],
  ['Ann Lee or Ann', ['Ann', 'Ann Lee'], 'or', '*Ann Lee* [or] *Ann*'],
])('%s', (text, toBold, linkText, expected) => {
  expect(drawn(text, toBold, linkText)).toBe(expected);
});

// `$&` in the name must come out as typed, not as a replacement pattern. Only the first
// placeholder is filled, and the empty piece after the last separator gives no bullet.
test.each([
  [
    '#{RESIDENT_NAME} and #{RESIDENT_NAME}•one•#{RESIDENT_NAME}•',
    'Ann $& and #{RESIDENT_NAME}',
    ['one', '#{RESIDENT_NAME}'],
  ],
  ['•one••two', '', ['one', 'two']],
])('bullets of %s', (text, paragraph, bullets) => {
  expect(bulletPieces(text, '•', 'Ann $&')).toEqual({ paragraph, bullets });
});
