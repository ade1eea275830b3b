import { unhold } from './unhold';

const PAUSES = [5, 15, 30, 60];

/** How long what has failed so many times in a row rests until the next try. */
export const pauseAfter = (failures: number) => PAUSES[Math.min(failures, PAUSES.length) - 1]! * 1000;

export const restAfter = (failures: number) =>
  new Promise<void>((resolve) => unhold(setTimeout(resolve, pauseAfter(failures))));
