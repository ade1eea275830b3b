import type { Network } from './network.types';

export const network: Network = {
  mayNameItself: false,
  isOffline: () => !navigator.onLine,
  onReturn(listener) {
    window.addEventListener('online', listener);
    return () => window.removeEventListener('online', listener);
  },
  onPageEnd: (listener) => window.addEventListener('pagehide', listener),
  outlivingPage: { adapter: 'fetch', fetchOptions: { keepalive: true } },
};
