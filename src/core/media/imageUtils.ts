import { pictureTools } from '@/platform/pictureTools';
import type { LocalPicture } from '@/platform/pictureTools.types';

import { fileHelper } from './fileHelper';

const LARGEST_WIDTH = 1080;
/** Bytes from which on a picture is made smaller before it is sent. */
const LARGE_FILE = 10_000_000;

/** Only the width is bounded; the height follows. */
function fitWidth({ width, height }: Pick<LocalPicture, 'width' | 'height'>, largest = LARGEST_WIDTH) {
  const fitting = Math.min(largest, width);
  return { width: fitting, height: Math.round((fitting * height) / width) };
}

const resized = (picture: LocalPicture, largest?: number) =>
  pictureTools.resize(picture.uri, fitWidth(picture, largest));

export const imageUtils = {
  async resizeImage(picture: LocalPicture, largest?: number): Promise<LocalPicture> {
    const smaller = await resized(picture, largest);
    return { ...smaller, uri: smaller.uri.replace('file:///', 'file:/') };
  },
  /** Large files only. */
  async resizeImageV2<Picture extends LocalPicture>(picture: Picture, largest?: number): Promise<Picture> {
    const { size } = await fileHelper.stat(picture.uri);
    return size >= LARGE_FILE ? { ...picture, ...(await resized(picture, largest)) } : picture;
  },
  /** Phones take pictures in a format that few others can show. */
  heifImageConverter: async ({ uri }: { uri: string }) => (/\.heic$/i.test(uri) ? pictureTools.toJpeg(uri, 0.7) : uri),
};
