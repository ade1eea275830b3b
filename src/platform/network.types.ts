export interface Network {
  /** Browsers send a User-Agent of their own and refuse another. */
  mayNameItself: boolean;
  /** Calls back whenever the device is online again. */
  onReturn(listener: () => void): void;
}
