export interface LogSink {
  /** The crash reporter's log: what led to a crash is sent with it. */
  crashLog(line: string): void;
  /** Appends to the file of that name in the app's own folder, creating it when needed. */
  append(fileName: string, line: string): void;
  /** Where the file can be read, or nothing when there is none. */
  addressOf(fileName: string): string | undefined;
  /** Removes the files that are meant, and what is still to be written to them. */
  remove(isMeant: (fileName: string) => boolean): void;
}
