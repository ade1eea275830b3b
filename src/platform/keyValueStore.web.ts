import type { KeyValueStore } from './keyValueStore.types';

export const keyValueStore: KeyValueStore = {
  get: async (key) => localStorage.getItem(key),
  set: async (key, text) => localStorage.setItem(key, text),
  remove: async (key) => localStorage.removeItem(key),
  onChangeElsewhere: (key, listener) =>
    window.addEventListener('storage', (change) => {
      if (change.key === key) listener(change.newValue, change.oldValue);
    }),
};
