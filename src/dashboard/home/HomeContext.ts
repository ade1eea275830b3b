import { createContext, useContext } from 'react';

import type { Host } from '../shared/openChat';

/** What the home does for its sections. */
export interface Home extends Host {
  /** Whether the last touch may have been meant for what stood there a moment before. */
  mayBeMistaken: () => boolean;
}

export const HomeContext = createContext<Home | null>(null);

export function useHome() {
  const home = useContext(HomeContext);
  if (!home) throw new Error('This section belongs into the resident home.');
  return home;
}
