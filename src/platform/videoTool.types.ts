export interface SmallerVideo {
  /** Pixels of the shorter side. */
  shortSide: number;
  /** Bits a second. */
  bitRate: number;
  /** Frames a second, by those that it has; nothing keeps them. */
  frameRate: (now: number) => number | undefined;
  /** Of the new file, without its ending. */
  name: string;
}

interface VideoLook {
  seconds: number;
  /** A small still; none where the video can't be shown. */
  poster?: string;
}

export interface VideoTool {
  /** Length and still of a video of this phone. One that can't be read has no length. */
  look(uri: string): Promise<VideoLook>;
  /** As it is seen: a turned video has its sides swapped. Nothing when it can't be read. */
  size(uri: string): Promise<{ width: number; height: number } | undefined>;
  /** A new MP4 file; rejects when that fails or is stopped. */
  shrink(uri: string, wanted: SmallerVideo, stop: AbortSignal): Promise<string>;
}
