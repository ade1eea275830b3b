import { useEffect, useEffectEvent, useRef } from 'react';

import { useBus } from '@/core/bus/useBus';
import { useInView } from '@/core/routes/useInView';

/** Loads a list anew after a change: at once while it is in view, else when it comes back. */
export function useReloadInView(change: 'REMINDERS_OUTDATED' | 'SPECIAL_ANNOUNCEMENT_UPDATED', reload: () => unknown) {
  const inView = useInView();
  const stale = useRef(false);
  const refresh = useEffectEvent(() => {
    stale.current = false;
    void reload();
  });
  useEffect(() => {
    if (inView && stale.current) refresh();
  }, [inView]);
  useBus({
    [change]() {
      if (inView) void reload();
      else stale.current = true;
    },
  });
}
