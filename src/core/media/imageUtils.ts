import { pictureTools } from '@/platform/pictureTools';
import type { LocalPicture } from '@/platform/pictureTools.types';

import { fileHelper } from './fileHelper';

const LARGEST_WIDTH = 1080;
/** Bytes from which on a picture is made smaller before it is sent. */
const LARGE_FILE = 10_000_000;

/** Only the width is bounded; the height follows. */
function fitWidth({ width, height }: LocalPicture) {
  const fitting = Math.min(LARGEST_WIDTH, width);
  return { width: fitting, height: Math.round((fitting * height) / width) };
}

export const imageUtils = {
  /** Large files only. */
  async resizeImageV2<Picture extends LocalPicture>(picture: Picture): Promise<Picture> {
    const { size } = await fileHelper.stat(picture.uri);
    return size >= LARGE_FILE
      ? { ...picture, ...(await pictureTools.resize(picture.uri, fitWidth(picture))) }
      : picture;
  },
  /** Phones take pictures in a format that few others can show. */
  heifImageConverter: async ({ uri }: { uri: string }) => (/\.heic$/i.test(uri) ? pictureTools.toJpeg(uri, 0.7) : uri),
};
