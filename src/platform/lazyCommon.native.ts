import type { LoadShared } from './lazyCommon.types';

export const loadShared: LoadShared = async () => {};
