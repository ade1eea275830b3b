/*
 * Checks how server records become tiles: which picture is taken as the logo, how ids and names
 * are built, and how the order of a TV box sorts its favourites into sections. The expectations
 * differ by list on purpose, because the same channel or app gets another name or picture among
 * the favourites than in the list to choose from.
 */
import type { favChannel } from '@/core/records/favourites';

import { appToPick, channelById, channelToPick, favouriteApp, nearestImage, reOrderFavs } from './tiles.logic';

const images = (...widths: number[]) => widths.map((width) => ({ width, url: `${width}.png` }));

// 60 and 72 both lie 6 away from 66, and the first one stays because a later picture has to be
// strictly nearer. A width of 2000 is no nearer than the starting limit of 2000, so nothing is
// found. For 130, 120 is 10 away and 160 is 30 away.
test.each([
  ['the earlier of two equally near', [60, 72, 4000], 66, '60.png'],
  ['none of those that are too wide', [2000, 2500], 66, undefined],
  ['the nearest', [66, 160, 120], 130, '120.png'],
])('of the pictures of a channel %s is its logo', (_, widths, target, url) => {
  expect(nearestImage(images(...widths), target)).toBe(url);
});

test('channels and apps are named and pictured by the list that they stand in', () => {
  const channel: favChannel = { channel_number: 7, call_letters: 'NEWS', full_name: 'News Seven' };
  expect(channelToPick(channel)).toMatchObject({ id: '7:NEWS', name: 'News Seven-NEWS', number: 7 });
  expect(channelToPick({ ...channel, full_name: 'NEWS' }).name).toBe('NEWS');
  expect(channelById('5:ABCD')).toMatchObject({ id: '5:ABCD', name: 'ABCD', number: '5', Obj: null });

  const logos = [
    { type: 'wide', url_v2: 'wide' },
    { type: 'icon', url_v2: 'first' },
    { type: 'icon', url_v2: 'last' },
  ];
  // A favourite takes the first logo of whatever type, an app to pick the last one of type "icon".
  expect(favouriteApp({ id: '1', name: 'Moviebox', logos }).img_url).toBe('wide');
  // Some routes send numbers.
  expect(appToPick({ id: 1 as never, name: 'Moviebox', logos })).toMatchObject({ id: '1', img_url: 'last' });
});

test('the sections of a TV box follow its order, whatever their titles', () => {
  const lists = {
    App: [{ id: '1', name: 'Moviebox' }],
    Channel: [{ id: '44', channel_number: 7, call_letters: 'NEWS' } as favChannel],
    Device: [{ id: '3', device_name: 'DVD player' }],
    WebPage: [{ id: '9', name: 'Menu', url: 'https://example.com' }],
  };
  const page = { id: 'WebPage', image: 'page.png', command: 'open page' };
  // "TV" comes twice: it keeps its first place but gets the tiles of its second entry, so Photo is
  // gone. The channel shows its record's id 44, not "7:NEWS".
  const sections = reOrderFavs(
    [
      { title: 'TV', tiles: [{ id: 'Photo' }] },
      { title: '2', tiles: [page, { id: 'Device' }] },
      { title: 'TV', tiles: [{ id: 'App' }, { id: 'Channel' }] },
    ],
    lists,
  );
  const shown = [...sections].map(([title, tiles]) => [title, ...tiles.map(({ type, id, name }) => [type, id, name])]);
  expect(shown).toEqual([
    ['TV', ['app', '1', 'Moviebox'], ['channel', '44', 'NEWS']],
    ['2', ['webPage', '9', 'Menu'], ['device', '3', 'DVD player']],
  ]);
  expect(sections.get('2')![0]).toMatchObject({
    img_url: 'page.png',
    command: 'open page',
    Obj: { fav_type: 'WebPage' },
  });
  expect(reOrderFavs(undefined, lists).size).toBe(0);
});
