import type { mediaUploadItem } from '@/core/records/media';

export type MediaType = 'photos' | 'videos';

const MAX_SECONDS = 120;

export const isTooLong = ({ duration }: mediaUploadItem) => duration > MAX_SECONDS;
export const checkVideoFormat = ({ fileName }: mediaUploadItem) =>
  ['mp4', 'mov'].includes(fileName.slice(fileName.lastIndexOf('.') + 1).toLowerCase());

/** "1m 5s"; hours don't count. */
export const lengthLabel = (seconds: number) => `${Math.floor(seconds / 60) % 60}m ${Math.floor(seconds % 60)}s`;
