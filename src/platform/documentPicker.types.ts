interface PickedDocument {
  uri: string;
  name: string;
  /** In bytes, where the phone tells it. */
  size?: number;
}

/** One file of the given types; nothing when the choice was cancelled. Call it while a press is handled. */
export type PickDocument = (types: readonly string[]) => Promise<PickedDocument | undefined>;
