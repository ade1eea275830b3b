import { keyValueStore } from './keyValueStore';
import type { Unfinished } from './unfinished.types';

const KEY = 'unfinished';
const note = (text?: string) => void (text ? keyValueStore.set(KEY, text) : keyValueStore.remove(KEY)).catch(() => {});

export const unfinished: Unfinished = {
  note,
  async take() {
    const text = await keyValueStore.get(KEY).catch(() => null);
    note();
    return text ? [text] : [];
  },
};
