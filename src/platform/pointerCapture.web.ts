import type { PointerCapture } from './pointerCapture.types';

export const pointerCapture: PointerCapture = {
  capture(element) {
    // Older browsers give no promise; a refused wish needs no word.
    void Promise.resolve((element as HTMLElement | null)?.requestPointerLock()).catch(() => {});
  },
  onChange(listener) {
    const tell = () => listener(document.pointerLockElement !== null);
    document.addEventListener('pointerlockchange', tell);
    return () => document.removeEventListener('pointerlockchange', tell);
  },
};
