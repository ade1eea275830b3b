import { log } from '@/core/logging/log';

const WINDOW = 60_000;

/** Lets `maximum` requests through in each fixed window of a minute and refuses the others at once. */
export function createRateLimit(maximum: number) {
  let count = 0;
  const timer: unknown = setInterval(() => {
    log.debug('setinterval triggered 2');
    count = 0;
  }, WINDOW);
  // In Node (tests) the timer must not keep the process alive.
  if (timer !== null && typeof timer === 'object' && 'unref' in timer) (timer as { unref(): void }).unref();

  return () => {
    if (count >= maximum) {
      console.log('Rate limit exceeded');
      throw new Error('Rate limit exceeded');
    }
    count += 1;
  };
}
