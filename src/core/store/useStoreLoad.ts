import { useState } from 'react';

import type { Load } from '@/core/http/useAnswer';

import { type RootState, useAppSelector } from './appStore';

interface Loaded {
  /** Starts the load again. */
  load: () => Promise<unknown>;
  status: keyof RootState['status'];
  /** Whether the store holds something of it. */
  has: (state: RootState) => boolean;
}

/** How far a load that fills the store has come, for `LoadState`. */
export function useStoreLoad({ load, status, has }: Loaded): Load {
  const outcome = useAppSelector((state) => (has(state) ? 'success' : state.status[status]));
  const [again, setAgain] = useState(false);
  const reload = async () => {
    setAgain(true);
    await load();
    setAgain(false);
  };
  return { loading: outcome === '' || (outcome === 'error' && again), failed: outcome === 'error', reload };
}
