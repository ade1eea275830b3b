import type { PointerCapture } from './pointerCapture.types';

const isCaptured = () => document.pointerLockElement !== null;

/** The page's gestures fail on a pointer that is taken. */
const hold = (event: Event) => {
  if (isCaptured()) event.stopImmediatePropagation();
};

export const pointerCapture: PointerCapture = {
  capture(element) {
    // Older browsers give no promise; a refused wish needs no word.
    void Promise.resolve((element as HTMLElement | null)?.requestPointerLock()).catch(() => {});
  },
  onChange(listener) {
    const tell = () => listener(isCaptured());
    document.addEventListener('pointerlockchange', tell);
    window.addEventListener('pointermove', hold, true);
    return () => {
      document.removeEventListener('pointerlockchange', tell);
      window.removeEventListener('pointermove', hold, true);
      if (isCaptured()) document.exitPointerLock();
    };
  },
};
