export type MediaKind = 'photos' | 'videos';

export interface PickedMedia {
  /** No two picks share one, whatever the phone tells of the file. */
  id: string;
  uri: string;
  fileName: string;
  /** Of a browser's file, such as "image/png"; phones know only names. */
  mimeType?: string;
  width?: number;
  height?: number;
  /** 0 for photos, and for a video that can't be read. */
  seconds: number;
  /** A small picture of it, where it can be shown. */
  thumbnailUri?: string;
}

export interface MediaPicker {
  /**
   * The system's own choice of several files; none when it was cancelled. Browsers can't keep to `max`: what is beyond has
   * no picture. Call it while a press is handled.
   */
  pick(kind: MediaKind, max?: number): Promise<PickedMedia[]>;
  /** The same with the camera app; asks for the permission where one is needed. */
  capture(kind: MediaKind, maxSeconds: number): Promise<PickedMedia[] | 'refused'>;
  /** What the app's own camera screen has taken, where there is no camera app. */
  taken(kind: MediaKind, uri: string): Promise<PickedMedia>;
}
