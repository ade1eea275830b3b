import { unhold } from './unhold';

const PAUSES = [5, 15, 30, 60];

/** Milliseconds until the next try, after so many failures in a row. */
export const pauseAfter = (failures: number) => PAUSES[Math.min(failures, PAUSES.length) - 1]! * 1000;

export const restAfter = (failures: number) =>
  new Promise<void>((resolve) => unhold(setTimeout(resolve, pauseAfter(failures))));
