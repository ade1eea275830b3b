import { useState } from 'react';

import type { Load } from '@/core/http/useAnswer';

import { type RootState, useAppSelector } from './appStore';
import type { LoadStatus } from './status';

/** How far a load that fills the store has come, for `LoadState`: `load` starts it again, `outcome` tells how it ended. */
export function useStoreLoad(load: () => Promise<unknown>, outcome: (state: RootState) => LoadStatus): Load {
  const ended = useAppSelector(outcome);
  const [again, setAgain] = useState(false);
  const reload = async () => {
    setAgain(true);
    await load();
    setAgain(false);
  };
  return { loading: ended === '' || (ended === 'error' && again), failed: ended === 'error', reload };
}
