export interface Network {
  /** Browsers send a User-Agent of their own and refuse another. */
  mayNameItself: boolean;
  /** Whether the device knows that it has no connection. */
  isOffline(): boolean;
  /** Calls back whenever the device is online again, until what it gives back is called. */
  onReturn(listener: () => void): () => void;
  /** Calls back when the page is closed or loaded anew. */
  onPageEnd(listener: () => void): void;
  /** Settings with which a request outlives the page that made it. */
  outlivingPage: object;
}
