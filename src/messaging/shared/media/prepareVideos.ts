import type { Id } from '@/core/records/common';
import type { mediaUploadItem } from '@/core/records/media';
import { dispatch, getState } from '@/core/store/access';
import { mediaActions } from '@/core/store/media';
import { videoTool } from '@/platform/videoTool';

import { bitRateOf, isTooLarge, LARGEST_SIDE, smallerFrameRate } from './media.logic';
import { removeOwnCopy } from './uploads';

let made = 0;

async function downscaleVideo({ id, uri }: mediaUploadItem, stop: AbortSignal) {
  const { quality, bitrate } = (getState().user.appConfig?.ffMpeg ?? {}) as { quality?: number; bitrate?: string };
  dispatch(mediaActions.startVideoProcessing());
  try {
    return await videoTool.shrink(
      uri,
      {
        shortSide: Number(quality) || LARGEST_SIDE,
        bitRate: bitRateOf(bitrate),
        frameRate: smallerFrameRate,
        name: `output_${String(id).replace(/[^\w-]/g, '_')}_${Date.now()}_${(made += 1)}`,
      },
      stop,
    );
  } finally {
    dispatch(mediaActions.completeVideoProcessing());
  }
}

/**
 * Makes large videos small enough for TVs, and tells which of them it is working on. Resolves to what is to be sent, or to
 * nothing once one of them failed or `stop` was called: a batch goes out whole or not at all.
 */
export async function prepareVideos(
  videos: readonly mediaUploadItem[],
  onWorking: (ids: readonly Id[]) => void,
  stop: AbortSignal,
): Promise<mediaUploadItem[] | undefined> {
  // A video that can't be read goes as it is: the server's answer decides.
  const sizes = await Promise.all(videos.map(({ uri }) => videoTool.size(uri)));
  if (stop.aborted) return undefined;
  let working = videos.filter((_, index) => isTooLarge(sizes[index])).map(({ id }) => id);
  onWorking(working);

  const together = new AbortController();
  const end = () => together.abort();
  stop.addEventListener('abort', end);
  const results = await Promise.allSettled(
    videos.map(async (video) => {
      if (!working.includes(video.id)) return video;
      try {
        const uri = await downscaleVideo(video, together.signal);
        working = working.filter((id) => id !== video.id);
        onWorking(working);
        return { ...video, uri, fileName: 'output.mp4' };
      } catch (error) {
        end();
        throw error;
      }
    }),
  );
  stop.removeEventListener('abort', end);
  const ready = results.flatMap((result) => (result.status === 'fulfilled' ? [result.value] : []));
  if (ready.length === videos.length && !stop.aborted) return ready;
  for (const { uri } of ready) if (uri.includes('output_')) removeOwnCopy(uri);
  return undefined;
}
