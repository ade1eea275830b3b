import { chooseFiles } from './chooseFiles';
import { device } from './device';
import { drawScaled } from './drawScaled';
import type { PhotoSize, Photos, PickAnswer } from './photos.types';

async function scaled(file: File, size: PhotoSize) {
  const picture = await createImageBitmap(file);
  const canvas = drawScaled(picture, picture, size);
  // Only PNG keeps what is see-through.
  const type = file.type === 'image/png' ? 'image/png' : 'image/jpeg';
  const blob = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, type, 0.92));
  return { uri: URL.createObjectURL(blob ?? file), width: canvas.width, height: canvas.height };
}

async function answer(size: PhotoSize, capture?: 'user'): Promise<PickAnswer> {
  const [file] = await chooseFiles({ accept: 'image/*', capture });
  if (!file) return { cancelled: true };
  try {
    return { assets: [await scaled(file, size)] };
  } catch {
    return { errorCode: 'others', errorMessage: 'This file is not a picture that can be shown.' };
  }
}

export const photos: Photos = {
  pick: (size) => answer(size),
  take: (size) => answer(size, 'user'),
  hasCameraApp: device.isTouched,
};
