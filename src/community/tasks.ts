import type { AssistTileWithResponses } from '@/core/records/assist';
import type { CareSetting } from '@/core/records/community';
import type { Room } from '@/core/records/rooms';

import type { Accounts } from './accounts/accounts.logic';
import type { AccountCounts, CommunityRecord, DndCaller, ReportTime } from './shared/records';
import type { RoomType, SpacePreference } from './spaces/space.logic';

declare module '@/core/store/tasks' {
  /**
   * The community whose administration is open. Its screens change the record here; the stack saves what has changed.
   * Only the editor of name, address and picture saves by itself.
   */
  interface FacilityPrefsTask {
    facility?: CommunityRecord;
    dndPrefs?: DndCaller[];
    /** Who may call during do-not-disturb. */
    selectedDndCallPref?: DndCaller[];
    reportTime?: ReportTime;
    /** Which calls the community allows: change them with `storeCommunityCalls`. */
    selectedVCOpts?: string[];
    allowAutoConnect?: string[];
    accountsCnt?: AccountCounts;
    users?: Accounts;
  }
  interface RoomTask {
    /** Its record stands in the community's list. */
    room?: (Pick<Room, 'id'> & Partial<Room>) | null;
    /** What a community space tells of itself, while it is edited. */
    notificationPreferences?: SpacePreference[];
    editRoomType?: RoomType[];
  }
  interface AssistTilesTask {
    /** In the order of the TVs. */
    assistTiles?: AssistTileWithResponses[];
  }
  interface GroupsTask {
    caresettings?: CareSetting[];
  }
}
