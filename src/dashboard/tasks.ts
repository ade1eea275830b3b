import type { AssistTile } from '@/core/records/assist';
import type { chatRoomInfo, residentChatRoom } from '@/core/records/chat';
import type { Id } from '@/core/records/common';
import type { ListItem } from '@/core/records/lists';
import type { UserRole } from '@/core/records/user';
import type { OpenResident } from '@/core/store/tasks';

declare module '@/core/store/tasks' {
  interface DashboardTask {
    selectedFilters?: Record<string, ListItem[]>;
    msdCall?: number;
    assistTiles?: AssistTile[];
    role?: UserRole;
  }

  interface ResidentTask {
    room?: OpenResident['room'];
    /** Who may call residents by the community's settings, such as "FROM_FAMILY". */
    parentVCOpts?: string[];
    /** The same for calls that connect without an answer. */
    parentAutoConnect?: string[];
    canAutoConnect?: boolean;
    selectedReminderPref?: ListItem[];
    /** One of the resident's TV boxes is a Zorvek. */
    isZorvek?: boolean;
    /** The chat contacts of the user and of the resident. */
    callerId?: Id;
    cntctId?: Id;
    /** The chats with the resident, and the two chat contacts. */
    chatSelectorData?: { chatRooms: chatRoomInfo[]; loggedInUserId?: Id; selectedUserId?: Id };
    selectedChatRoom?: chatRoomInfo | null;
    chatObj?: { residentChatRoom?: residentChatRoom; chatRoomId?: Id } | null;
    /** The chat asks the home to call the resident. */
    callbackPress?: boolean;
  }

  interface ControlTask {
    ccId?: Id;
    fwVer?: string;
  }
}
