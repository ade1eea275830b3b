import type { Unfinished } from './unfinished.types';

const PREFIX = 'unfinished ';
/**
 * Each tab notes its own work, and holds a lock of the same name: what another one still works on isn't lost. Pages without
 * https have no locks.
 */
const own = `${PREFIX}${Math.random()}`;
let isHeld = false;

export const unfinished: Unfinished = {
  note(text) {
    if (text) localStorage.setItem(own, text);
    else localStorage.removeItem(own);
    window.onbeforeunload = text ? () => text : null;
    if (text && !isHeld) void navigator.locks?.request(own, () => new Promise(() => {}));
    isHeld ||= Boolean(text);
  },
  async take() {
    const { held = [] } = (await navigator.locks?.query()) ?? {};
    const left = Object.keys(localStorage).filter(
      (key) => key.startsWith(PREFIX) && !held.some(({ name }) => name === key),
    );
    return left.map((key) => {
      const text = localStorage.getItem(key) ?? '';
      localStorage.removeItem(key);
      return text;
    });
  },
};
