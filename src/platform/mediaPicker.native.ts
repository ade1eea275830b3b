import {
  type ImagePickerAsset,
  type ImagePickerOptions,
  type ImagePickerResult,
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
  UIImagePickerPreferredAssetRepresentationMode as Representation,
} from 'expo-image-picker';

import type { MediaKind, MediaPicker, PickedMedia } from './mediaPicker.types';
import { videoTool } from './videoTool';

let picked = 0;

async function read(kind: MediaKind, asset: Pick<ImagePickerAsset, 'uri'> & Partial<ImagePickerAsset>) {
  const { uri, fileName, width, height, duration, mimeType } = asset;
  const video = kind === 'videos' ? await videoTool.look(uri) : undefined;
  return {
    id: `picked_${Date.now()}_${(picked += 1)}`,
    uri,
    fileName: fileName ?? uri.split('/').pop() ?? '',
    mimeType,
    width,
    height,
    // Milliseconds on phones.
    seconds: video ? Math.floor((duration ?? 0) / 1000 || video.seconds) : 0,
    thumbnailUri: video ? video.poster : uri,
  } satisfies PickedMedia;
}

const all = (kind: MediaKind, { assets }: ImagePickerResult) =>
  Promise.all((assets ?? []).map((asset) => read(kind, asset)));

const wish = (kind: MediaKind): ImagePickerOptions => ({
  mediaTypes: kind === 'photos' ? 'images' : 'videos',
  quality: 1,
  // TVs and browsers can't show iPhones' own format.
  preferredAssetRepresentationMode: Representation.Compatible,
});

export const mediaPicker: MediaPicker = {
  pick: async (kind, max = 0) =>
    all(
      kind,
      await launchImageLibraryAsync({
        ...wish(kind),
        allowsMultipleSelection: true,
        selectionLimit: max,
        orderedSelection: true,
      }),
    ),
  async capture(kind, videoMaxDuration) {
    const { granted } = await requestCameraPermissionsAsync();
    return granted ? all(kind, await launchCameraAsync({ ...wish(kind), videoMaxDuration })) : 'refused';
  },
  taken: (kind, uri) => read(kind, { uri }),
};
