import type { Network } from './network.types';

export const network: Network = {
  mayNameItself: false,
  onReturn: (listener) => window.addEventListener('online', listener),
};
