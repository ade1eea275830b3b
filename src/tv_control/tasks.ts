import type { Id } from '@/core/records/common';
import type { Room } from '@/core/records/rooms';

declare module '@/core/store/tasks' {
  /** What the lists to choose favourites from begin with. */
  interface CommunityFavoritesTask {
    /** Numbers and letters, such as "7:NEWS". */
    selectedChannel?: string[];
    selectedApp?: Id[];
  }
  interface RoomTask {
    room?: Room | null;
  }
  interface FacilityPrefsTask {
    /** The community's TV service provider; empty: none. */
    lineup?: string;
  }
}
