import { Asset, AssetField, getPermissionsAsync, MediaType, Query, requestPermissionsAsync } from 'expo-media-library';

import type { MediaLibrary } from './mediaLibrary.types';

const SHOWN = 50;

export const mediaLibrary: MediaLibrary = {
  request: async () => (await requestPermissionsAsync(false, ['photo', 'video'])).granted,
  mayRead: async () => (await getPermissionsAsync(false, ['photo', 'video'])).granted,
  async recent(kind) {
    const items = await new Query()
      .eq(AssetField.MEDIA_TYPE, kind === 'photos' ? MediaType.IMAGE : MediaType.VIDEO)
      .orderBy({ key: AssetField.CREATION_TIME, ascending: false })
      .limit(SHOWN)
      .exeForMetadata();
    return items.map(({ id, filename, duration }) => ({
      id,
      fileName: filename ?? '',
      seconds: (duration ?? 0) / 1000,
    }));
  },
  fileOf: async (id) => (await new Asset(id).getInfo()).uri,
};
