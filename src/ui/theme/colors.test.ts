/*
 * Checks the lookups from a colour name to a value and to the words that go on it.
 */
import { hexToRgba, paletteColor } from './colors';
import { wordsOn } from './kinds';

test.each([
  ['gray_1', 0.75, 'rgba(41, 41, 41, 0.75)'],
  ['white', 0.5, 'rgba(255, 255, 255, 0.5)'],
] as const)('%s at %s', (name, opacity, expected) => expect(hexToRgba(name, opacity)).toBe(expected));

// 'toString' is inherited by every plain object, so a lookup that did not ask for own keys would
// return a function.
test('a name from a server finds its colour, an unknown one none', () => {
  expect(paletteColor('console_offline')).toBe('#c9224d');
  expect(paletteColor('toString')).toBeUndefined();
});

// 'ok_button' has the same value as 'teal', so it gets the same words; 'remote_3' matches no kind
// and falls back to white.
test.each([
  ['teal', 'winter_green_1'],
  ['ok_button', 'winter_green_1'],
  ['remote_3', 'white'],
])('words on %s are %s', (fill, words) => expect(wordsOn(fill)).toBe(words));
