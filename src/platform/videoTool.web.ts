import { drawScaled } from './drawScaled';
import { encode, pictureStream, withEngine } from './ffmpeg';
import type { VideoTool } from './videoTool.types';

const PATIENCE = 10_000;
const POSTER = { maxWidth: 400, maxHeight: 400 };

/** Lets the browser itself look at the video, which costs next to nothing. */
async function watch<Result>(uri: string, look: (video: HTMLVideoElement) => Result | Promise<Result>) {
  const video = document.createElement('video');
  Object.assign(video, { muted: true, playsInline: true, preload: 'auto' });
  try {
    await new Promise<void>((resolve, reject) => {
      video.onloadeddata = () => resolve();
      video.onerror = reject;
      setTimeout(reject, PATIENCE);
      video.src = uri;
    });
    return await look(video);
  } catch {
    return undefined;
  } finally {
    video.removeAttribute('src');
    video.load();
  }
}

const sizeOf = ({ videoWidth: width, videoHeight: height }: HTMLVideoElement) => ({ width, height });

async function still(video: HTMLVideoElement) {
  const canvas = drawScaled(video, sizeOf(video), POSTER);
  const blob = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, 'image/jpeg', 0.8));
  return blob ? URL.createObjectURL(blob) : undefined;
}

async function lengthOf(video: HTMLVideoElement) {
  if (!Number.isFinite(video.duration)) {
    // What was just recorded tells its length only at its end.
    const known = new Promise((resolve) => {
      video.ondurationchange = resolve;
    });
    video.currentTime = Number.MAX_SAFE_INTEGER;
    await Promise.race([known, new Promise((resolve) => setTimeout(resolve, 2000))]);
  }
  return Number.isFinite(video.duration) ? video.duration : 0;
}

export const videoTool: VideoTool = {
  look: async (uri) =>
    (await watch(uri, async (video) => {
      const poster = video.videoWidth ? await still(video) : undefined;
      return { poster, seconds: await lengthOf(video) };
    })) ?? { seconds: 0 },

  async size(uri) {
    const seen = await watch(uri, sizeOf);
    if (seen?.width) return seen;
    // Browsers don't know every format of phones.
    const stream = await withEngine(uri, pictureStream).catch(() => undefined);
    if (!stream) return undefined;
    const { width, height, side_data_list: [{ rotation = 0 } = {}] = [] } = stream;
    return rotation % 180 === 0 ? { width, height } : { width: height, height: width };
  },

  shrink: (uri, { shortSide, bitRate, frameRate, name }, stop) =>
    withEngine(
      uri,
      async (engine, input) => {
        const now = Number.parseInt((await pictureStream(engine, input))?.avg_frame_rate ?? '', 10);
        const rate = frameRate(now);
        // The side that follows gets an even number of pixels.
        const scale = `scale='if(gt(iw,ih),-2,${shortSide})':'if(gt(iw,ih),${shortSide},-2)'`;
        const slower = rate ? ['-r', String(rate)] : [];
        const made = await encode(engine, input, ...slower, '-b:v', String(bitRate), '-c:a', 'copy', '-vf', scale);
        return `${URL.createObjectURL(made)}#${name}.mp4`;
      },
      stop,
    ),
};
