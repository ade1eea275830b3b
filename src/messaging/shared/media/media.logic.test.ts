import {
  bitRateOf,
  checkVideoFormat,
  getVideoDuration,
  isTooLarge,
  isTooLong,
  lengthLabel,
  type Selection,
  smallerFrameRate,
  toggled,
} from './media.logic';

it.each([
  ['beach.mp4', true],
  ['beach.2.MOV', true],
  ['beach.avi', false],
  ['beach', false],
  ['', false],
])('takes the video "%s": %s', (fileName, taken) => expect(checkVideoFormat({ fileName })).toBe(taken));

it.each([
  [0, false, '0m 0s', '--'],
  [59, false, '0m 59s', '59s'],
  [65.4, false, '1m 5s', '1m 5s'],
  [120, false, '2m 0s', '2m 0s'],
  [120.5, true, '2m 0s', '2m 0s'],
  [3660, true, '1m 0s', '61m 0s'],
])('%s seconds are too long: %s, and read %s or %s', (duration, tooLong, label, sent) => {
  expect([isTooLong({ duration }), lengthLabel(duration), getVideoDuration(duration)]).toEqual([tooLong, label, sent]);
});

const asset = (id: string, duration = 0) => ({ id, duration });
const pick = (type: 'photos' | 'videos', ...ids: string[]) =>
  ids.reduce<Selection<{ id: string; duration: number }> | string>(
    (selection, id) => (typeof selection === 'string' ? selection : toggled(selection, type, asset(id))),
    {},
  );
const numbers = (selection: ReturnType<typeof pick>) =>
  typeof selection === 'string' ? selection : Object.values(selection).map(({ item, count }) => [item.id, count]);
const ids = (count: number) => Array.from({ length: count }, (_, index) => `p${index}`);

it.each([
  [
    'photos',
    ['a', 'b', 'c', 'b'],
    [
      ['a', 1],
      ['c', 2],
    ],
  ],
  ['photos', ids(11), 'Up to 10 pictures can be sent at once.'],
  ['videos', ids(4), 'Up to 3 videos can be sent at once.'],
] as const)('of %s picks %j', (type, picked, shown) => expect(numbers(pick(type, ...picked))).toEqual(shown));

it('refuses a video of 121 seconds', () => {
  expect(toggled({}, 'videos', asset('a', 121))).toBe('The maximum video length is 2 minutes.');
});

it.each([
  [{ width: 1920, height: 1080 }, false],
  [{ width: 3840, height: 2160 }, true],
  [{ width: 1090, height: 4000 }, true],
  [undefined, false],
])('makes %j smaller: %s', (size, smaller) => expect(isTooLarge(size)).toBe(smaller));

it('brings the frame rate down to what TVs need, and reads bit rates', () => {
  expect([25, 30, 50, 60, 100, 30000, NaN].map(smallerFrameRate)).toEqual([undefined, 30, 25, 30, 25, 30, 30]);
  expect(['3M', '800k', '', undefined].map(bitRateOf)).toEqual([3_000_000, 800_000, 3_000_000, 3_000_000]);
});
