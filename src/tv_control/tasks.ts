import type { Id } from '@/core/records/common';

declare module '@/core/store/tasks' {
  /** What the lists to choose favourites from begin with. */
  interface CommunityFavoritesTask {
    /** Numbers and letters, such as "7:NEWS". */
    selectedChannel?: string[];
    selectedApp?: Id[];
  }
  interface FacilityPrefsTask {
    /** The community's TV service provider; empty: none. */
    lineup?: string;
  }
}
