import type { Id } from '@/core/records/common';

/** A photo or video of the phone's library, as the strip shows it. */
export interface LibraryAsset {
  id: Id;
  /** At which it can be drawn, not sent. */
  uri: string;
  fileName: string;
  duration: number;
}
