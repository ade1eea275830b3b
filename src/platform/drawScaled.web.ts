import type { PhotoSize } from './photos.types';

/** A browser's picture or video frame, no larger than the size. */
export function drawScaled(
  source: CanvasImageSource,
  { width, height }: { width: number; height: number },
  size?: PhotoSize,
) {
  const factor = size ? Math.min(1, size.maxWidth / width, size.maxHeight / height) : 1;
  const canvas = document.createElement('canvas');
  canvas.width = Math.round(width * factor);
  canvas.height = Math.round(height * factor);
  canvas.getContext('2d')?.drawImage(source, 0, 0, canvas.width, canvas.height);
  return canvas;
}
