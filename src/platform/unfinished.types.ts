/** Work that is lost when the app ends. */
export interface Unfinished {
  /** What there is to say of it at the next start; nothing once it is done. Until then browsers ask before the page is closed. */
  note(text?: string): void;
  /** What was noted last when the app ended, or a tab of the browser. It is given once. */
  take(): Promise<string[]>;
}
