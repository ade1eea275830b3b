import type { MediaLibrary } from './mediaLibrary.types';

/** A browser shows no page the user's photos: they choose them in its own dialog. */
export const mediaLibrary: MediaLibrary = {
  request: async () => true,
  mayRead: async () => true,
  recent: async () => [],
  fileOf: async (id) => id,
};
