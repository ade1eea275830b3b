import { paletteColor } from './colors';
import { wordsOn } from './kinds';

test('a name from a server finds its colour, an unknown one none', () => {
  expect(paletteColor('console_offline')).toBe('#c9224d');
  expect(paletteColor('toString')).toBeUndefined();
});

test.each([
  ['teal', 'winter_green_1'],
  ['ok_button', 'winter_green_1'],
  ['remote_3', 'white'],
])('words on %s are %s', (fill, words) => expect(wordsOn(fill)).toBe(words));
