/** Text values that survive a restart. On phones encrypted, and readable after the first unlock since the start. */
export interface KeyValueStore {
  get(key: string): Promise<string | null>;
  set(key: string, text: string): Promise<void>;
  remove(key: string): Promise<void>;
  /** Calls back when another tab of the browser has changed the value. */
  onChangeElsewhere(key: string, listener: (text: string | null, before: string | null) => void): void;
}
