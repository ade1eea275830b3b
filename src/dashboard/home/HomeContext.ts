import { createContext, useContext } from 'react';

import type { IsMeant } from '@/ui/widgets/usePressGuard';

import type { Host } from '../shared/openChat';

/** What the home does for its sections. */
export interface Home extends Host {
  /** Asks first when the last touch may have been meant for what stood there a moment before. */
  isMeant: IsMeant;
}

export const HomeContext = createContext<Home | null>(null);

export function useHome() {
  const home = useContext(HomeContext);
  if (!home) throw new Error('This section belongs into the resident home.');
  return home;
}
