import type { UseArrowKeys } from './arrowKeys.types';

export const useArrowKeys: UseArrowKeys = () => {};
