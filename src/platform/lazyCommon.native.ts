import type { AllCodeIsHere, LoadShared } from './lazyCommon.types';

export const loadShared: LoadShared = async () => {};

export const allCodeIsHere: AllCodeIsHere = true;
