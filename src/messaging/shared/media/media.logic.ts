import type { Id } from '@/core/records/common';
import type { mediaUploadItem } from '@/core/records/media';

export type MediaType = 'photos' | 'videos';

const MAX_SECONDS = 120;
/** How many go out at once. */
export const limits: Record<MediaType, number> = { photos: 10, videos: 3 };

type Video = Pick<mediaUploadItem, 'fileName' | 'duration'>;

export const isTooLong = ({ duration }: Pick<Video, 'duration'>) => duration > MAX_SECONDS;
export const checkVideoFormat = ({ fileName }: Pick<Video, 'fileName'>) =>
  ['mp4', 'mov'].includes(fileName.slice(fileName.lastIndexOf('.') + 1).toLowerCase());

export const TOO_LONG = 'The maximum video length is 2 minutes. Please remove any video over 2 minutes.';
export const UNSUPPORTED = 'Only MOV and MP4 files are supported. Please remove any video file that is not supported.';
/** Why these videos can't be sent as they are. */
export const problemsOf = (videos: readonly Video[]) => [
  ...(videos.some(isTooLong) ? [TOO_LONG] : []),
  ...(videos.every(checkVideoFormat) ? [] : [UNSUPPORTED]),
];

/** "1m 5s"; hours don't count. */
export const lengthLabel = (seconds: number) => `${Math.floor(seconds / 60) % 60}m ${Math.floor(seconds % 60)}s`;

/** "1m 5s" or "45s" of what was sent; "--" for a length that nobody knows. */
export function getVideoDuration(seconds: number | undefined) {
  if (!seconds) return '--';
  const minutes = Math.floor(seconds / 60);
  return `${minutes ? `${minutes}m ` : ''}${Math.floor(seconds % 60)}s`;
}

type Selectable = { id: Id; duration: number };
/** What is picked by its id, each with its number from 1 on. */
export type Selection<Item> = Record<Id, { item: Item; count: number }>;

const tooMany: Record<MediaType, string> = {
  photos: 'Up to 10 pictures can be sent at once.',
  videos: 'Up to 3 videos can be sent at once.',
};

/** Picks an item or puts it back; a text says why it can't be picked. */
export function toggled<Item extends Selectable>(selection: Selection<Item>, type: MediaType, item: Item) {
  if (type === 'videos' && isTooLong(item)) return 'The maximum video length is 2 minutes.';
  const { [item.id]: picked, ...others } = selection;
  if (picked) {
    return Object.fromEntries(
      Object.entries(others).map(([id, one]) => [
        id,
        one.count > picked.count ? { ...one, count: one.count - 1 } : one,
      ]),
    );
  }
  const count = Object.keys(others).length;
  return count >= limits[type] ? tooMany[type] : { ...others, [item.id]: { item, count: count + 1 } };
}

/** How a large video is made smaller. */
export const LARGEST_SIDE = 1080;
export const isTooLarge = (size: { width: number; height: number } | undefined) =>
  size !== undefined && Math.min(size.width, size.height) > LARGEST_SIDE;

/** 25 for recordings of countries with 50 Hz; slow ones stay as they are. */
export function smallerFrameRate(now: number) {
  if (now < 30) return undefined;
  return now === 50 || now === 100 ? 25 : 30;
}

const units: Record<string, number> = { K: 1000, M: 1_000_000 };
/** "3M" as a number. */
export function bitRateOf(text: string | undefined) {
  const [, number, unit = ''] = /^([\d.]+)([KM]?)$/i.exec(text ?? '') ?? [];
  return number ? Number(number) * (units[unit.toUpperCase()] ?? 1) : 3_000_000;
}
