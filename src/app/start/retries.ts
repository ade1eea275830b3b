import { loadPackage } from '@/core/community/loadPackage';
import { tryAgain } from '@/core/session/failures';
import { getState } from '@/core/store/access';
import type { RootState } from '@/core/store/appStore';
import { followStore } from '@/core/store/followStore';
import { pauseAfter } from '@/core/time/pauses';
import { network } from '@/platform/network';

const lacksPackage = ({ status }: RootState) => status.packageStatus === 'error';

/**
 * While the error screen shows, what failed is tried again: after a while, and when there is reason to hope. So is the
 * community's package, without which parts of the home are missing.
 */
export function followFailures() {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let tries = 0;
  let failing = false;

  const wait = () => {
    tries += 1;
    timer = setTimeout(() => void retry(), pauseAfter(tries));
  };
  const retry = async () => {
    clearTimeout(timer);
    await Promise.all([tryAgain(), lacksPackage(getState()) && loadPackage()]);
    if (failing) wait();
  };
  const hope = () => {
    if (failing) void retry();
  };

  followStore(
    (state) => state.user.appError !== '' || lacksPackage(state),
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
