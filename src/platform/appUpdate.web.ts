import type { AppUpdate } from './appUpdate.types';

const reloadPage = () => window.location.reload();

export const appUpdate: AppUpdate = {
  open: reloadPage,
  reloadPage,
  startAnew() {
    // Nobody is asked: the page may not stay.
    window.onbeforeunload = null;
    window.location.replace('/');
  },
};
