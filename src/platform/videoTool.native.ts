import { requireOptionalNativeModule } from 'expo';
import { File } from 'expo-file-system';
import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import { createVideoPlayer } from 'expo-video';

import { ownFolder } from './ownFolder';
import type { VideoTool } from './videoTool.types';

interface Facts {
  width: number;
  height: number;
  rotation: number;
  frameRate: number;
  seconds: number;
}

/** Our own, in modules/. */
const codecs = requireOptionalNativeModule<{
  probe(uri: string): Promise<Facts>;
  convert(uri: string, output: string, shortSide: number, bitRate: number, frameRate: number | null): Promise<void>;
  cancelAll(): Promise<void>;
}>('VideoTool');

const PATIENCE = 10_000;
const POSTER_WIDTH = 400;

/** iOS draws no video file, so the still becomes a picture of its own. */
async function posterOf(uri: string) {
  const player = createVideoPlayer(uri);
  try {
    await new Promise<void>((resolve, reject) => {
      player.addListener('sourceLoad', () => resolve());
      setTimeout(reject, PATIENCE);
    });
    const [still] = await player.generateThumbnailsAsync(0, { maxWidth: POSTER_WIDTH });
    const picture = await ImageManipulator.manipulate(still!).renderAsync();
    return (await picture.saveAsync({ format: SaveFormat.JPEG })).uri;
  } finally {
    player.release();
  }
}

export const videoTool: VideoTool = {
  async look(uri) {
    const [facts, poster] = await Promise.all([
      codecs?.probe(uri).catch(() => undefined),
      posterOf(uri).catch(() => undefined),
    ]);
    return { seconds: facts?.seconds ?? 0, poster };
  },
  async size(uri) {
    const facts = await codecs?.probe(uri).catch(() => undefined);
    if (!facts) return undefined;
    const { width, height, rotation } = facts;
    return rotation % 180 === 0 ? { width, height } : { width: height, height: width };
  },
  async shrink(uri, { shortSide, bitRate, frameRate, name }, stop) {
    if (!codecs) throw new Error('This build has no video codecs');
    const facts = await codecs.probe(uri);
    const output = new File(ownFolder, `${name}.mp4`).uri;
    const cancel = () => void codecs.cancelAll();
    if (stop.aborted) throw new Error('Stopped');
    stop.addEventListener('abort', cancel);
    try {
      await codecs.convert(uri, output, shortSide, bitRate, frameRate(Math.round(facts.frameRate)) ?? null);
      return output;
    } finally {
      stop.removeEventListener('abort', cancel);
    }
  },
};
