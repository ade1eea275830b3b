import { restingOffset } from './pinchZoom.logic';

test.each([
  ['unzoomed content springs back', 80, 300, 300, 1, 0],
  ['content smaller than the window springs back', 80, 300, 800, 2, 0],
  ['zoomed content stays where it is', -120, 300, 300, 2, -120],
  ['zoomed content stops at its edge', -400, 300, 300, 2, -150],
])('%s', (_, offset, content, area, scale, expected) => {
  expect(restingOffset(offset, content, area, scale)).toBeCloseTo(expected);
});
