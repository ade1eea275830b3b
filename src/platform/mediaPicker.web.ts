import { chooseFiles } from './chooseFiles';
import { drawScaled } from './drawScaled';
import { encode, withEngine } from './ffmpeg';
import type { MediaKind, MediaPicker, PickedMedia } from './mediaPicker.types';
import { videoTool } from './videoTool';

const THUMBNAIL = { maxWidth: 400, maxHeight: 400 };
let picked = 0;

/** Photos of phones have twelve megapixels and more: shown as they are, ten of them fill a phone's memory. */
async function look(file: Blob) {
  try {
    const picture = await createImageBitmap(file);
    const { width, height } = picture;
    const canvas = drawScaled(picture, picture, THUMBNAIL);
    picture.close();
    const blob = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, 'image/jpeg', 0.8));
    return { width, height, thumbnailUri: blob ? URL.createObjectURL(blob) : undefined };
  } catch {
    return {}; // A format that this browser doesn't know.
  }
}

async function read(kind: MediaKind, file: File, shown: boolean): Promise<PickedMedia> {
  const uri = URL.createObjectURL(file);
  const known = {
    id: `picked_${Date.now()}_${(picked += 1)}`,
    uri,
    fileName: file.name,
    mimeType: file.type,
    seconds: 0,
  };
  if (!shown) return known;
  if (kind === 'photos') return { ...known, ...(await look(file)) };
  const { seconds, poster } = await videoTool.look(uri);
  return { ...known, seconds: Math.floor(seconds), thumbnailUri: poster };
}

async function all(kind: MediaKind, files: File[], max = files.length) {
  const media: PickedMedia[] = [];
  // One at a time: each is whole in memory while it is looked at.
  for (const [index, file] of files.entries()) media.push(await read(kind, file, index < max));
  return media;
}

const accept = (kind: MediaKind) => (kind === 'photos' ? 'image/*' : 'video/*');
const endings: Record<string, string> = { 'image/jpeg': 'jpg', 'video/mp4': 'mp4', 'video/quicktime': 'mov' };

export const mediaPicker: MediaPicker = {
  pick: async (kind, max) => all(kind, await chooseFiles({ accept: accept(kind), multiple: true }), max),
  capture: async (kind) => all(kind, await chooseFiles({ accept: accept(kind), capture: 'environment' })),
  async taken(kind, uri) {
    let contents = await (await fetch(uri)).blob();
    // All that some browsers record, and nothing that chats take.
    if (contents.type.startsWith('video/webm'))
      contents = await withEngine(uri, (engine, input) => encode(engine, input, '-c:a', 'aac'));
    const type = contents.type.replace(/;.*/, '');
    const ending = endings[type] ?? type.split('/')[1];
    return read(kind, new File([contents], `${kind === 'photos' ? 'picture' : 'video'}.${ending}`, { type }), true);
  },
};
