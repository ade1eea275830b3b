import type { Id } from './common';

/** A photo or video on its way to a chat or a TV. */
export type mediaUploadItem = {
  id: Id;
  uri: string;
  fileName: string;
  thumbnailUri?: string;
  /** Seconds; 0 for photos. */
  duration: number;
  /** Once it is on its way: the chat it goes to. */
  chatRoomId?: Id;
};
