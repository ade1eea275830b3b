interface SavedFile {
  /** False when the server answered with anything but the file; nothing is left behind then. */
  ok: boolean;
  /** Where the user, or the app, finds it. */
  path: string;
}

interface Download {
  url: string;
  name: string;
  headers?: Record<string, string>;
}

export interface Files {
  /** Saves to the user's downloads. Rejects when the transfer breaks off. */
  download(file: Download): Promise<SavedFile>;
  /** Saves for the app itself, which can show the path as a picture. */
  keep(file: Download): Promise<SavedFile>;
  /** Size in bytes, and the real path behind an address. */
  stat(uri: string): Promise<{ size: number; path: string }>;
  /** A copy that stays as it is while the file goes on growing; replaces an older one. */
  copy(uri: string, suffix: string): Promise<string>;
  remove(uri: string): Promise<void>;
  /** Folders of the app; empty in a browser, which has none. */
  documents: string;
  caches: string;
}
