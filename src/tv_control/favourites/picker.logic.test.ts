import { editsOf } from '@/core/forms/editsOf';
import { ticked, type Ticks } from '@/core/forms/lists';

import { channelRows, inOrder, withChoice } from './picker.logic';

const channel = (channel_number: number, call_letters: string) => ({ channel_number, call_letters });

test('favourites that are not on offer stand in front, and each number stands once', () => {
  const channels = [channel(7, 'NEWS'), channel(7, 'COPY'), channel(9, 'FILM')];
  const ids = (favourites: string[]) => channelRows(channels, favourites).map(({ id }) => id);
  expect(ids(['9:FILM', '5:GONE'])).toEqual(['5:GONE', '7:NEWS', '9:FILM']);
  expect(ids(['9:OLD'])).toEqual(['9:OLD', '7:NEWS']);
});

test('a channel that is ticked again goes to the end', () => {
  expect(withChoice(withChoice(['a', 'b'], 'a', false), 'a', true)).toEqual(['b', 'a']);
  expect(withChoice(['a'], 'a', true)).toEqual(['a']);
});

test.each([
  ['nobody else changed anything', ['a', 'c'], ['a', 'b'], ['a', 'c']],
  ['somebody added one', ['a', 'b', 'c'], ['a', 'b', 'd'], ['a', 'b', 'c', 'd']],
  ['somebody took one away', ['a', 'b', 'c'], ['a'], ['a', 'c']],
  ['the favourites that were there are all that is left out', [], ['a', 'b'], []],
])('when %s, no favourite is lost and none comes back', async (_, chosen, now, saved) => {
  const edits = editsOf<Ticks>(ticked(['a', 'b']), async () => ({ ok: true, data: ticked(now) }));
  const send = jest.fn(async (_ids: string[]) => ({ ok: true as const, data: {} }));
  await edits.saveWhole(ticked(chosen), (whole) => send(inOrder(whole, chosen)));
  expect(send).toHaveBeenCalledWith(saved);
});
