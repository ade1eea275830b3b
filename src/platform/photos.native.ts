import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import {
  CameraType,
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
  type ImagePickerOptions,
  type ImagePickerResult,
} from 'expo-image-picker';

import type { PhotoSize, Photos, PickAnswer, PickedAsset } from './photos.types';

async function scaled({ uri, width, height }: PickedAsset, { maxWidth, maxHeight }: PhotoSize): Promise<PickedAsset> {
  const factor = Math.min(1, maxWidth / width, maxHeight / height);
  if (factor === 1) return { uri: uri.includes('file://') ? uri : `file://${uri}`, width, height };
  const picture = await ImageManipulator.manipulate(uri)
    .resize({ width: Math.round(width * factor) })
    .renderAsync();
  return picture.saveAsync({ compress: 1, format: SaveFormat.JPEG });
}

async function answer(
  open: (options: ImagePickerOptions) => Promise<ImagePickerResult>,
  size: PhotoSize,
): Promise<PickAnswer> {
  try {
    const result = await open({ mediaTypes: ['images'], quality: 1, cameraType: CameraType.front });
    const asset = result.assets?.[0];
    return asset ? { assets: [await scaled(asset, size)] } : { cancelled: true };
  } catch (error) {
    const { code = '', message } = error as { code?: string; message?: string };
    const errorCode = /PERMISSION/i.test(code)
      ? 'permission'
      : /CAMERA|SIMULATOR/i.test(code)
        ? 'camera_unavailable'
        : 'others';
    return { errorCode, errorMessage: message };
  }
}

export const photos: Photos = {
  pick: (size) => answer(launchImageLibraryAsync, size),
  async take(size) {
    const { granted } = await requestCameraPermissionsAsync();
    return granted ? answer(launchCameraAsync, size) : { errorCode: 'permission' };
  },
  hasCameraApp: () => true,
};
