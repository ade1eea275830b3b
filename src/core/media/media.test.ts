import { files } from '@/platform/files';
import { pictureTools } from '@/platform/pictureTools';

import { fileHelper } from './fileHelper';
import { imageUtils } from './imageUtils';

jest.mock('@/platform/files', () => ({ files: { stat: jest.fn(), download: jest.fn() } }));
jest.mock('@/platform/pictureTools', () => ({
  pictureTools: {
    resize: jest.fn(async (_, size) => ({ uri: 'file:///smaller.jpg', ...size })),
    toJpeg: jest.fn(async () => 'converted.jpg'),
  },
}));

it.each([
  [4000, 3000, 1080, 810],
  [3000, 4000, 1080, 1440],
  [800, 600, 800, 600],
])('makes a picture of %d x %d one of %d x %d', async (width, height, newWidth, newHeight) => {
  const smaller = await imageUtils.resizeImage({ uri: 'file:///large.jpg', width, height });
  expect(smaller).toEqual({ uri: 'file:/smaller.jpg', width: newWidth, height: newHeight });
});

it.each([
  [9_999_999, 'large.jpg'],
  [10_000_000, 'file:///smaller.jpg'],
])('sends for a picture of %d bytes %s', async (size, sent) => {
  jest.mocked(files.stat).mockResolvedValue({ size, path: '' });
  expect(await imageUtils.resizeImageV2({ uri: 'large.jpg', width: 4000, height: 3000 })).toMatchObject({ uri: sent });
});

it('converts only what other devices could not show', async () => {
  expect(await imageUtils.heifImageConverter({ uri: 'a.HEIC' })).toBe('converted.jpg');
  expect(await imageUtils.heifImageConverter({ uri: 'a.jpg' })).toBe('a.jpg');
  expect(pictureTools.toJpeg).toHaveBeenCalledTimes(1);
});

it('saves a file under its name without leaving the folder', async () => {
  jest.mocked(files.download).mockImplementation(async ({ name }) => ({ ok: false, path: name }));
  const saved = await fileHelper.downloadBinaryFile({
    url: 'https://server/menu',
    name: '../../Menu\\May.pdf',
    addHeaders: false,
  });
  expect(saved).toMatchObject({ success: false, fileName: expect.stringMatching(/^\/\d+_\.\._\.\._Menu_May\.pdf$/) });
});
