import type { CallScreen } from './callScreen.types';

/** Browsers have none: there, calls ring in the page. */
export const callScreen = undefined as CallScreen | undefined;
