import { appStore, type RootState } from './appStore';

/** Calls back with the selected part of the store, now and whenever it has changed, also while nothing is drawn. */
export function followStore<Value>(select: (state: RootState) => Value, follow: (value: Value) => void) {
  let last = select(appStore.getState());
  const stop = appStore.subscribe(() => {
    const value = select(appStore.getState());
    if (Object.is(value, last)) return;
    last = value;
    follow(value);
  });
  follow(last);
  return stop;
}

/** Ends when the store is so for the first time. */
export const whenStore = (isSo: (state: RootState) => boolean) =>
  new Promise<void>((resolve) => {
    const stop = followStore(isSo, (so) => {
      if (!so) return;
      resolve();
      queueMicrotask(() => stop());
    });
  });
