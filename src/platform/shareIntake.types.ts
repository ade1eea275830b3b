export interface SharedItem {
  /** The address of a file, or the text or link itself. */
  data: string;
  mimeType: string;
}

/** What other apps share with this one. */
export interface ShareIntake {
  /** Also delivers what started the app. */
  listen(take: (items: SharedItem[]) => void): () => void;
  /** Empties a value that the app leaves for its share extension. */
  clearPreference(key: string): void;
}
