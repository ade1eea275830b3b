import type { MediaKind } from './mediaPicker.types';

/** A photo or video of the phone's library. */
interface LibraryItem {
  /** Also an address at which it can be drawn. */
  id: string;
  fileName: string;
  seconds: number;
}

export interface MediaLibrary {
  /** Asks the user while the choice is open. */
  request(): Promise<boolean>;
  mayRead(): Promise<boolean>;
  /** The newest first. */
  recent(kind: MediaKind): Promise<LibraryItem[]>;
  /** The address of the file itself; rejects when it can't be read. */
  fileOf(id: string): Promise<string>;
}
