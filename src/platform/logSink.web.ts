import type { LogSink } from './logSink.types';

// A browser has no documents folder: the day's lines stay in memory, enough for a bug report of this visit.
const LINES_KEPT = 2000;
const files = new Map<string, string[]>();

export const logSink: LogSink = {
  crashLog() {},
  append(fileName, line) {
    const lines = files.get(fileName) ?? [];
    lines.push(line);
    if (lines.length > LINES_KEPT) lines.splice(0, lines.length - LINES_KEPT);
    files.set(fileName, lines);
  },
  addressOf(fileName) {
    const lines = files.get(fileName);
    return lines && URL.createObjectURL(new Blob([lines.join('\n')], { type: 'text/plain' }));
  },
  remove(isMeant) {
    for (const fileName of files.keys()) if (isMeant(fileName)) files.delete(fileName);
  },
};
