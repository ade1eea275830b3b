import { fileHelper, fileSystem } from '@/core/media/fileHelper';

const SILENCE = 11_000;
const AT_LEAST = 500;

/**
 * Asks a TV box for its pictures, each after the one before. Others may watch on the same channel: their pictures come
 * here too, and must not make this one ask ever more often.
 */
export function followScreenshots(ask: () => void) {
  let askedAt = 0;
  let next: ReturnType<typeof setTimeout> | undefined;
  let watchdog: ReturnType<typeof setInterval> | undefined;
  const request = () => {
    next = undefined;
    askedAt = Date.now();
    ask();
  };
  const watch = () => {
    clearInterval(watchdog);
    watchdog = setInterval(request, SILENCE);
  };
  request();
  watch();
  return {
    arrived() {
      next ??= setTimeout(request, Math.max(0, askedAt + AT_LEAST - Date.now()));
      watch();
    },
    stop() {
      clearTimeout(next);
      clearInterval(watchdog);
    },
  };
}

/** Keeps the one picture that is shown: they show what somebody watches at home. */
export function pictureKeeper(show: (uri: string) => void) {
  let shown: string | undefined;
  let latest = 0;
  let over = false;
  const forget = (path: string | undefined) => path && void fileSystem.unlink(path).catch(() => {});
  return {
    async take(url: string) {
      const mine = (latest += 1);
      const picture = await fileHelper.downloadFile(url).catch(() => undefined);
      if (!picture) return;
      if (over || mine < latest) return forget(picture.filepath);
      forget(shown);
      shown = picture.filepath;
      show(/^\w+:/.test(shown) ? shown : `file://${shown}`);
    },
    end() {
      over = true;
      forget(shown);
    },
  };
}
