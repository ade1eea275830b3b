import type { ComponentType, Ref } from 'react';
import type { ViewStyle } from 'react-native';

import type { PhotoSize, PickedAsset } from './photos.types';

export interface LiveCameraHandle {
  /** A JPEG picture with a data address; nothing while the camera is not ready or not allowed. */
  still(size?: PhotoSize): Promise<PickedAsset | undefined>;
  /** Records until `stop`; resolves with the video's address. */
  record(): Promise<string | undefined>;
  stop(): void;
}

type LiveCameraProps = {
  handle: Ref<LiveCameraHandle>;
  video?: boolean;
  style?: ViewStyle;
  onError?: () => void;
};

/** Shows what the front camera sees. */
export type LiveCamera = ComponentType<LiveCameraProps>;
