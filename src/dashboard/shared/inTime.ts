import type { ServerResponse } from '@/core/http/serverResponse';

/** Longer than this nobody waits under a cover for what they pressed. */
export const PATIENCE = 5000;

/** For requests without which one can go on: an answer that takes too long counts as a failed one. */
export function inTime<Data>(answer: Promise<ServerResponse<Data>>) {
  return new Promise<ServerResponse<Data>>((resolve) => {
    const timer = setTimeout(() => resolve({ ok: false, reason: 'unanswered', data: {} }), PATIENCE);
    void answer.then(resolve).finally(() => clearTimeout(timer));
  });
}
