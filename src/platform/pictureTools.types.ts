export interface LocalPicture {
  uri: string;
  width: number;
  height: number;
}

export interface PictureTools {
  /** A new file, scaled and saved as JPEG; rejects when the picture can't be read. */
  resize(uri: string, size: { width: number; height: number }): Promise<LocalPicture>;
  /** A JPEG copy; `quality` is from 0 to 1. */
  toJpeg(uri: string, quality: number): Promise<string>;
}
