import { drawScaled } from './drawScaled';
import type { PictureTools } from './pictureTools.types';

const pictureOf = async (uri: string) => createImageBitmap(await (await fetch(uri)).blob());

async function saved(canvas: HTMLCanvasElement, quality: number) {
  const blob = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, 'image/jpeg', quality));
  if (!blob) throw new Error('The picture could not be saved');
  return URL.createObjectURL(blob);
}

export const pictureTools: PictureTools = {
  async resize(uri, { width, height }) {
    const picture = await pictureOf(uri);
    const canvas = drawScaled(picture, picture, { maxWidth: width, maxHeight: height });
    return { uri: await saved(canvas, 1), width: canvas.width, height: canvas.height };
  },
  async toJpeg(uri, quality) {
    const picture = await pictureOf(uri);
    return saved(drawScaled(picture, picture), quality);
  },
};
