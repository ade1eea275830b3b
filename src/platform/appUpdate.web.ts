import type { AppUpdate } from './appUpdate.types';

const reloadPage = () => window.location.reload();

export const appUpdate: AppUpdate = {
  open: reloadPage,
  reloadPage,
  startAnew: () => window.location.replace('/'),
};
