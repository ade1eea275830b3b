import { appStore, type RootState } from './appStore';

/** Calls back whenever the selected part of the store has changed, also while nothing is drawn. */
export function watchStore<Value>(select: (state: RootState) => Value, changed: (value: Value, former: Value) => void) {
  let last = select(appStore.getState());
  return appStore.subscribe(() => {
    const value = select(appStore.getState());
    if (Object.is(value, last)) return;
    const former = last;
    last = value;
    changed(value, former);
  });
}
