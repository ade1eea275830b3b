import type { Unfinished } from './unfinished.types';

const KEY = 'unfinished';

export const unfinished: Unfinished = {
  // Each tab has its own: what another one still works on isn't lost.
  note(text) {
    if (text) sessionStorage.setItem(KEY, text);
    else sessionStorage.removeItem(KEY);
    window.onbeforeunload = text ? () => text : null;
  },
  read: async () => sessionStorage.getItem(KEY),
};
