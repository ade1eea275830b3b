export interface PageHistory {
  /** Ends when the browser has followed the screens back. Phones have nothing to follow. */
  whenBack(): Promise<void>;
}
