import type { PageHistory } from './pageHistory.types';

/** Milliseconds to wait for the browser's event: where there is nothing to go back to, none comes. */
const PATIENCE = 1000;

export const pageHistory: PageHistory = {
  whenBack: () =>
    new Promise((resolve) => {
      // The other listeners go first: they write the page's address.
      window.addEventListener('popstate', () => setTimeout(resolve), { once: true });
      setTimeout(resolve, PATIENCE);
    }),
};
