import type { ShareIntake } from './shareIntake.types';

/** Nothing can be shared with a web page that isn't installed. */
export const shareIntake: ShareIntake = {
  listen: () => () => {},
  clearPreference() {},
};
