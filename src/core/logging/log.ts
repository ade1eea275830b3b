import { envConfig } from '@/core/config/envConfig';
import { logSink } from '@/platform/logSink';

import { redact } from './redact';

type Level = 'debug' | 'info' | 'warn' | 'error';
type Logger = Record<Level, (...values: unknown[]) => void>;

/** "care_5_3.log" on 5 March; a run that goes past midnight keeps its file. */
export const logFileName = (day = new Date()) => `${envConfig.logFileName}_${day.getDate()}_${day.getMonth() + 1}.log`;
const currentFile = logFileName();

/** Removes old log files: bug reports carry only the day's, and a former user's are not the next one's business. */
export const forgetLogs = (except?: string) =>
  logSink.remove((name) => /_\d+_\d+\.log$/.test(name) && name.startsWith(envConfig.logFileName) && name !== except);

function asText(value: unknown): string {
  if (typeof value === 'string') return value;
  if (value instanceof Error) return value.stack ?? value.message;
  try {
    return JSON.stringify(value) ?? String(value);
  } catch {
    return String(value);
  }
}

const inConsole = Boolean(process.env.EXPO_PUBLIC_EXTRAS) || (__DEV__ && process.env.NODE_ENV !== 'test');

function logger(toFile: boolean): Logger {
  const at =
    (level: Level) =>
    (...values: unknown[]) => {
      const line = `${new Date().toISOString()} ${level.toUpperCase()} ${values.map((value) => asText(redact(value))).join(' ')}`;
      logSink.crashLog(line);
      if (inConsole) console[level](line);
      if (toFile) logSink.append(currentFile, line);
    };
  return { debug: at('debug'), info: at('info'), warn: at('warn'), error: at('error') };
}

/** To the crash reporter's log only. */
const LOG = logger(false);
/** To the crash reporter's log and the day's file, which a bug report carries along. */
const fsLOG = logger(true);

/** What all code of the app logs through. */
export const log = {
  debug: fsLOG.debug,
  info: LOG.info,
  warn: LOG.warn,
  error: LOG.error,
};
