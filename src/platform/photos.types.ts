export type PickedAsset = { uri: string; width: number; height: number };

export type PickAnswer =
  | { cancelled: true }
  | { errorCode: 'camera_unavailable' | 'permission' | 'others'; errorMessage?: string }
  | { assets: [PickedAsset, ...PickedAsset[]] };

export type PhotoSize = { maxWidth: number; maxHeight: number };

export interface Photos {
  /** One picture of the phone's library, scaled down to fit the size. */
  pick(size: PhotoSize): Promise<PickAnswer>;
  /** A new one with the front camera; asks for the permission where one is needed. Call it while a press is handled. */
  take(size: PhotoSize): Promise<PickAnswer>;
  /** False on computers: there the app shows the camera's picture itself. */
  hasCameraApp(): boolean;
}
