import { keyValueStore } from './keyValueStore';
import type { Unfinished } from './unfinished.types';

const KEY = 'unfinished';

export const unfinished: Unfinished = {
  note: (text) => void (text ? keyValueStore.set(KEY, text) : keyValueStore.remove(KEY)).catch(() => {}),
  read: () => keyValueStore.get(KEY).catch(() => null),
};
