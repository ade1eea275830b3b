export interface NetworkFacts {
  /** Browsers send a User-Agent of their own and refuse another. */
  mayNameItself: boolean;
}
