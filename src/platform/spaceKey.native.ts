import type { UseSpaceKey } from './spaceKey.types';

export const useSpaceKey: UseSpaceKey = () => {};
