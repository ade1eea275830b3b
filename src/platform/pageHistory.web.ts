import type { PageHistory } from './pageHistory.types';

/** Where there is nothing to go back to, browsers say nothing. */
const PATIENCE = 1000;

export const pageHistory: PageHistory = {
  whenBack: () =>
    new Promise((resolve) => {
      // What else listens must have written the page's address by then.
      window.addEventListener('popstate', () => setTimeout(resolve), { once: true });
      setTimeout(resolve, PATIENCE);
    }),
};
