/*
 * Checks the layout functions of the streams with small numbers, a vanished choice included.
 */
import { fitStream, inOrder, seenAt } from './streams.logic';

test('a stream keeps its proportions in every window', () => {
  const stream = { width: 1280, height: 720 };
  // This window is narrower than the stream, so its width rules: 720 * 390 / 1280 = 219.375.
  expect(fitStream({ width: 390, height: 844 }, stream)).toEqual({ width: 390, height: 219.375 });
  expect(fitStream({ width: 1440, height: 720 }, stream)).toEqual({ width: 1280, height: 720 });
});

test('the chosen stream changes places with the large one, until it is gone', () => {
  const streams = ['a', 'b', 'c', 'd'].map((id) => ({ id, width: 4, height: 3, hasVideo: true }));
  const order = (main?: string) =>
    inOrder(streams, main)
      .map(({ id }) => id)
      .join('');
  expect([undefined, 'a', 'c', 'gone'].map(order)).toEqual(['abcd', 'abcd', 'cbad', 'abcd']);
  // Half of 390 is 195, where the pair moves on by one.
  expect([0, 195, 200].map((offset) => seenAt(offset, 390))).toEqual([
    [0, 1],
    [1, 2],
    [1, 2],
  ]);
});
