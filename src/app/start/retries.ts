import { tryAgain } from '@/core/session/failures';
import { followStore } from '@/core/store/followStore';
import { network } from '@/platform/network';

/** Seconds between the tries. */
const pauses = [5, 15, 30, 60];

/** While the error screen shows, what failed is tried again: after a while, and when there is reason to hope. */
export function followFailures() {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let tries = 0;
  let failing = false;

  const wait = () => {
    timer = setTimeout(() => void retry(), pauses[Math.min(tries, pauses.length - 1)]! * 1000);
    tries += 1;
  };
  const retry = async () => {
    clearTimeout(timer);
    await tryAgain();
    if (failing) wait();
  };
  const hope = () => {
    if (failing) void retry();
  };

  followStore(
    ({ user }) => user.appError !== '',
    (shows) => {
      failing = shows;
      clearTimeout(timer);
      tries = 0;
      if (shows) wait();
    },
  );
  followStore(
    ({ user }) => user.appVisibilityState === 'active',
    (active) => active && hope(),
  );
  network.onReturn(hope);
}
