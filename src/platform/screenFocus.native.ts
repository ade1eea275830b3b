import type { UseScreenFocus } from './screenFocus.types';

/** Phones move their screen readers along with the screens. */
export const useScreenFocus: UseScreenFocus = () => {};
