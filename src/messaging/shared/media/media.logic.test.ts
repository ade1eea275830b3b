import { checkVideoFormat, isTooLong, lengthLabel } from './media.logic';

const video = { id: '1', uri: 'file:///1', fileName: 'beach.mp4', duration: 20 };

it.each([
  ['beach.mp4', true],
  ['beach.2.MOV', true],
  ['beach.avi', false],
  ['beach', false],
  ['', false],
])('takes the video "%s": %s', (fileName, taken) => expect(checkVideoFormat({ ...video, fileName })).toBe(taken));

it.each([
  [120, false, '2m 0s'],
  [120.5, true, '2m 0s'],
  [65.4, false, '1m 5s'],
  [3660, true, '1m 0s'],
])('%s seconds are too long: %s, and read %s', (duration, tooLong, label) => {
  expect([isTooLong({ ...video, duration }), lengthLabel(duration)]).toEqual([tooLong, label]);
});
