import type { BusHandlers } from '@/core/bus/useBus';
import { log } from '@/core/logging/log';
import { getState } from '@/core/store/access';
import { reportBug, reportBugsWith } from '@/ui/frames/bugReport';

/** Lets screens report bugs, before a sign-in too. */
export function connectBugReporter() {
  reportBugsWith(async (desc, { silent = false } = {}) => {
    try {
      const { bugReporter } = await import('./bugReporter');
      const { user } = getState();
      const report = await bugReporter.create({ desc, userObj: user.profile ? user : {}, isForeground: !silent });
      return report?.data.key;
    } catch (error) {
      log.error('bugReporter::', error);
      return undefined;
    }
  });
}

/** The developers ask for a report from afar. */
export const bugHandlers: BusHandlers = {
  RAISE_BUG: (asked) => void reportBug('Remote App Bug', { silent: asked?.foreground === false }),
};
