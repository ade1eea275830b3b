import type { Id } from '@/core/records/common';

import type { EventTimeName } from './events/editor/draft.logic';
import type { Category } from './groups/editor/kinds';

declare module '@/core/routes/navigateTo' {
  interface RouteParams {
    /** Without an id a new group is made. */
    CREATE_GROUP: { category: Category; group_id?: Id };
    /** Without an id a new care setting is made. */
    EDIT_CARE_SETTINGS: { category: 'care_setting'; group_id?: Id };
    /** The editor whose draft is filled. */
    GROUP_MEMBER_SELECT: { editor: string };
    /** Without an editor: everybody who is in no care setting. */
    CARE_SETTING_MEMBER_SELECT: { editor?: string };
    /** Of a row, or of a tapped push, which also names the community. */
    GROUP_CHAT_SCREEN: { id?: Id; grpId?: Id; chRoomId?: Id };
    EVENT_ATTENDEES: { reminder_id: number };
    EVENT_SELECT_TIME_SCREEN: { ctx: EventTimeName };
  }
}
