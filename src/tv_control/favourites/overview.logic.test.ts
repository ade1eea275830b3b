import type { FavouriteKind, FavouritesContext } from './contexts.logic';
import { emptyText, sourcesOf } from './overview.logic';

const room = (...devices: [name: string, category: string][]) => ({
  facility_sub_room: { name: 'Living Room' },
  devices: devices.map(([device_name, category], port) => ({ port, device_name, category })),
});
const tv = room(['Cable box', 'STB'], ['Other box', 'STB']);
const roku = room(['Roku', 'streaming']);

test('source devices are missing only once they are known', () => {
  expect(sourcesOf(undefined)).toEqual({ noBox: false, noRoku: false, boxName: '' });
  expect(sourcesOf([])).toEqual({ noBox: true, noRoku: true, boxName: '' });
  expect(sourcesOf([tv, roku])).toEqual({ noBox: false, noRoku: false, boxName: 'Cable box' });
  expect(sourcesOf([room(['Cable box', 'stb'])])).toMatchObject({ noBox: true, noRoku: true });
});

test.each<[FavouriteKind, FavouritesContext, string | undefined, Parameters<typeof sourcesOf>[0], string]>([
  ['Channel', 'resident', 'ALL_FEATURES', [tv], 'There are no TV Favorites.'],
  ['Channel', 'resident', 'SIMPLIFIED_PASSIVE', [roku], 'requires 1 or more TV Favorites'],
  ['Channel', 'apartment', undefined, [roku], 'Add a set-top box source device'],
  ['Channel', 'resident', 'PASSIVE', [roku], 'There are no TV Favorites.'],
  ['App', 'resident', 'PASSIVE', [tv], 'There are no Roku Favorites.'],
  ['App', 'resident', 'PASSIVE', [], 'Add a Roku source device'],
  ['App', 'community', undefined, undefined, 'There are no Roku Favorites.'],
])('no %s favourites in the context %s with the mode %s', (kind, ctx, mode, rooms, text) => {
  expect(emptyText(kind, ctx, mode, sourcesOf(rooms))).toContain(text);
});
