import type { UnknownAction } from '@reduxjs/toolkit';

import type { RootState } from './appStore';

interface StoreReference {
  getState(): RootState;
  dispatch<Action extends UnknownAction>(action: Action): Action;
}

let store: StoreReference | undefined;

/** Code below the store (requests, logging, time) reaches it through these two, so that the store can import that code. */
export function connectStore(reference: StoreReference) {
  store = reference;
}

function connected(): StoreReference {
  if (!store) throw new Error('The store is used before it is created: import core/store/appStore first.');
  return store;
}

export const getState = () => connected().getState();
export const dispatch = <Action extends UnknownAction>(action: Action) => connected().dispatch(action);
