import type { UsePressKeys } from './pressKeys.types';

export const usePressKeys: UsePressKeys = () => {};
