import type { SmallerVideo } from '@/platform/videoTool.types';
import '@/core/store/appStore';

import { prepareVideos } from './prepareVideos';

const mockShrink = jest.fn();
const mockRemoved = jest.fn<Promise<void>, [string]>(async () => {});
jest.mock('@/platform/videoTool', () => ({
  videoTool: {
    size: async (uri: string) =>
      uri === 'unreadable'
        ? undefined
        : { width: uri === 'small' ? 1920 : 3840, height: 2160 / (uri === 'small' ? 2 : 1) },
    shrink: (...given: unknown[]) => mockShrink(...given),
  },
}));
jest.mock('@/platform/files', () => ({ files: { remove: (uri: string) => mockRemoved(uri) } }));

const videos = ['large', 'small', 'unreadable'].map((uri) => ({
  id: `../${uri}`,
  uri,
  fileName: `${uri}.mov`,
  duration: 2,
}));
const stop = () => new AbortController().signal;

test('only what is too large is made smaller, and keeps its place', async () => {
  mockShrink.mockImplementation(async (_, { name }: SmallerVideo) => `file:///${name}.mp4`);
  const working: unknown[] = [];
  const ready = await prepareVideos(videos, (ids) => working.push(ids), stop());
  expect(ready?.map(({ uri, fileName }) => [uri.replace(/\d+_\d+/, '#'), fileName])).toEqual([
    ['file:///output____large_#.mp4', 'output.mp4'],
    ['small', 'small.mov'],
    ['unreadable', 'unreadable.mov'],
  ]);
  expect(working).toEqual([['../large'], []]);
});

test('one that fails ends the others, and nothing is left behind', async () => {
  mockShrink
    .mockImplementationOnce(async () => 'file:///output_1.mp4')
    .mockImplementationOnce(() => Promise.reject(new Error('no codec')))
    .mockImplementationOnce(
      (_uri, _wanted, signal: AbortSignal) =>
        new Promise((_, reject) => signal.addEventListener('abort', () => reject(new Error('stopped')))),
    );
  const three = ['1', '2', '3'].map((id) => ({ ...videos[0]!, id }));
  expect(await prepareVideos(three, () => {}, stop())).toBeUndefined();
  expect(mockRemoved.mock.calls).toEqual([['file:///output_1.mp4']]);
});
