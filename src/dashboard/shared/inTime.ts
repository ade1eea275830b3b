import type { ServerResponse } from '@/core/http/serverResponse';
import { wait } from '@/core/time/wait';

/** Longer than this nobody waits under a cover for what they pressed. */
export const PATIENCE = 5000;

/** For requests without which one can go on: an answer that takes too long counts as a failed one. */
export const inTime = <Data>(answer: Promise<ServerResponse<Data>>): Promise<ServerResponse<Data>> =>
  Promise.race([answer, wait(PATIENCE).then(() => ({ ok: false as const, reason: 'unanswered' as const, data: {} }))]);
