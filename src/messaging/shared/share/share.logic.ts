import type { SharedItem } from '@/platform/shareIntake.types';

import { checkVideoFormat, isTooLong, limits, TOO_LONG, UNSUPPORTED } from '../media/media.logic';

/** Something shared, as it stands in the grid. */
export interface sharedItem extends SharedItem {
  /** Of a link, the title of its page. */
  fileName?: string;
  thumbnailUri?: string;
}

const is = (kind: 'image' | 'video' | 'text') => (item: sharedItem) => item.mimeType.startsWith(kind);
export const isPhoto = is('image');
export const isVideo = is('video');
export const isLink = is('text');

/** Only names tell what a file is. */
export const typeByName = (fileName: string) => (/\.(png|jpe?g)$/i.test(fileName) ? 'image/*' : 'video/*');

/** Seconds of the videos, by their `data`. */
export type Lengths = Readonly<Record<string, number>>;

export const refusedVideo = (item: sharedItem, lengths: Lengths) =>
  isVideo(item) &&
  (isTooLong({ duration: lengths[item.data] ?? 0 }) || !checkVideoFormat({ fileName: item.fileName ?? '' }));

export function shareProblems(items: readonly sharedItem[], lengths: Lengths) {
  const videos = items.filter(isVideo);
  return [
    ...(videos.some(({ data }) => isTooLong({ duration: lengths[data] ?? 0 })) ? [TOO_LONG] : []),
    ...(videos.every(({ fileName = '' }) => checkVideoFormat({ fileName })) ? [] : [UNSUPPORTED]),
  ];
}

export type Check = 'photo' | 'video' | 'both' | 'noroku' | 'offline' | 'noswitch';

export function tooMany(items: readonly sharedItem[]): Check | undefined {
  const photos = items.filter(isPhoto).length > limits.photos;
  const videos = items.filter(isVideo).length > limits.videos;
  if (photos) return videos ? 'both' : 'photo';
  return videos ? 'video' : undefined;
}

export const trimmed = (items: readonly sharedItem[]) => [
  ...items.filter(isPhoto).slice(0, limits.photos),
  ...items.filter(isVideo).slice(0, limits.videos),
];

export const checkTexts = (name: string): Record<Check, [heading: string, body: string]> => ({
  photo: ['Only 10 photos may be uploaded at a time.', 'The first 10 photos you selected will be added.'],
  video: ['Only 3 videos may be uploaded at a time.', 'The first 3 videos you selected will be added.'],
  both: [
    'Only 10 photos and 3 videos may be uploaded at a time.',
    'The first 10 photos and first 3 videos you selected will be added.',
  ],
  noroku: ['Roku not configured.', 'Roku needs to be connected to VelmoraTV to share content.'],
  offline: ['VelmoraTV is offline', 'VelmoraTV should be online to share content.'],
  noswitch: ['No VelmoraTV configured.', `VelmoraTV is not configured with ${name}`],
});
