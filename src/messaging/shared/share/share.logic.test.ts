import { refusedVideo, type sharedItem, shareProblems, tooMany, trimmed, typeByName } from './share.logic';

const items = (photos: number, videos: number): sharedItem[] => [
  ...Array.from({ length: photos }, (_, index) => ({ data: `p${index}`, mimeType: 'image/*' })),
  ...Array.from({ length: videos }, (_, index) => ({ data: `v${index}`, mimeType: 'video/*', fileName: 'video.MOV' })),
];

test.each([
  [10, 3, undefined, 13],
  [12, 0, 'photo', 10],
  [1, 4, 'video', 4],
  [11, 4, 'both', 13],
])('%d photos and %d videos: %s, and %d may go', (photos, videos, check, left) => {
  const shared = items(photos, videos);
  expect([tooMany(shared), trimmed(shared).length]).toEqual([check, left]);
});

test('only names tell photos from videos', () => {
  expect(['a.JPG', 'a.png', 'a.heic', 'a.mkv', 'a'].map(typeByName)).toEqual([
    'image/*',
    'image/*',
    'video/*',
    'video/*',
    'video/*',
  ]);
});

test('two videos of one name have their own lengths', () => {
  const [short, long] = items(0, 2);
  const lengths = { v0: 120, v1: 121 };
  expect([refusedVideo(short!, lengths), refusedVideo(long!, lengths)]).toEqual([false, true]);
  expect(shareProblems([short!], lengths)).toEqual([]);
  expect(shareProblems([short!, long!, { data: 'x', mimeType: 'video/*', fileName: 'x.mkv' }], lengths)).toHaveLength(
    2,
  );
});
