import type { Id } from '@/core/records/common';

import type { latestPresence } from './shared/feed.logic';

declare module '@/core/store/tasks' {
  interface ResidentTask {
    /** The last that each TV box noticed of people. */
    lastActivityMap?: Record<Id, ReturnType<typeof latestPresence>> | null;
  }
}
