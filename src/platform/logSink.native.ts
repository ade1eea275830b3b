import { File } from 'expo-file-system';

import type { LogSink } from './logSink.types';
import { ownFolder } from './ownFolder';

const WRITE_AFTER = 500;
const waiting = new Map<string, string[]>();
let timer: ReturnType<typeof setTimeout> | undefined;

// Lines are gathered for a moment, so that a busy minute doesn't open the file hundreds of times.
function flush() {
  timer = undefined;
  for (const [fileName, lines] of waiting) {
    try {
      const file = new File(ownFolder, fileName);
      if (!file.exists) file.create();
      const handle = file.open();
      handle.offset = handle.size;
      handle.writeBytes(new TextEncoder().encode(`${lines.join('\n')}\n`));
      handle.close();
    } catch {
      // A full disk must not stop the app; the lines are lost.
    }
  }
  waiting.clear();
}

export const logSink: LogSink = {
  crashLog() {},
  append(fileName, line) {
    waiting.set(fileName, [...(waiting.get(fileName) ?? []), line]);
    timer ??= setTimeout(flush, WRITE_AFTER);
  },
  addressOf(fileName) {
    flush();
    const file = new File(ownFolder, fileName);
    return file.exists ? file.uri : undefined;
  },
  remove(isMeant) {
    for (const fileName of waiting.keys()) if (isMeant(fileName)) waiting.delete(fileName);
    try {
      for (const entry of ownFolder.list()) if (entry instanceof File && isMeant(entry.name)) entry.delete();
    } catch {
      // The next start tries again.
    }
  },
};
