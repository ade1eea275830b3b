import { log } from '@/core/logging/log';
import { unhold } from '@/core/time/unhold';

const WINDOW = 60_000;

/** Lets `maximum` requests through in each fixed window of a minute and refuses the others at once. */
export function createRateLimit(maximum: number) {
  let count = 0;
  unhold(
    setInterval(() => {
      log.debug('setinterval triggered 2');
      count = 0;
    }, WINDOW),
  );

  return () => {
    if (count >= maximum) {
      console.log('Rate limit exceeded');
      throw new Error('Rate limit exceeded');
    }
    count += 1;
  };
}
