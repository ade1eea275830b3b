import { createContext, useContext } from 'react';

/** What the home does for its sections. */
export interface Home {
  /** Covers the home while what was pressed waits for its answer. */
  cover: <Answer>(work: Promise<Answer>) => Promise<Answer>;
  /** Says that the resident's TV box can't be reached, and what helps. */
  showOffline: () => void;
  /** Resolves when the chats with the resident are known: false when they can't be loaded. */
  chatsReady: () => Promise<boolean>;
  /** Whether a press may be meant for what stood there a moment ago. */
  hasJustMoved: () => boolean;
}

export const HomeContext = createContext<Home | null>(null);

export function useHome() {
  const home = useContext(HomeContext);
  if (!home) throw new Error('This section belongs into the resident home.');
  return home;
}
