import { EventAttendeesScreen } from './events/attendees/EventAttendeesScreen';
import { EventEditScreen } from './events/editor/EventEditScreen';
import { EventGroupsScreen } from './events/editor/EventGroupsScreen';
import { EventSelectTimeScreen } from './events/editor/EventSelectTimeScreen';
import { EventFilterScreen } from './events/EventFilterScreen';
import { EventsHomeScreen } from './events/EventsHomeScreen';
import { GroupChatScreen } from './groups/chat/GroupChatScreen';
import { GroupEditScreenV2 } from './groups/editor/GroupEditScreenV2';
import { GroupFilterScreen } from './groups/list/GroupFilterScreen';
import { GroupScreenV2 } from './groups/list/GroupScreenV2';
import { GroupMemberSelectScreen } from './groups/members/GroupMemberSelectScreen';

export const screens = {
  // Groups
  GROUPS_INDEX: GroupScreenV2,
  CREATE_GROUP: GroupEditScreenV2,
  EDIT_CARE_SETTINGS: GroupEditScreenV2,
  GROUP_FILTER_SCREEN: GroupFilterScreen,
  GROUP_CHAT_SCREEN: GroupChatScreen,
  GROUP_MEMBER_SELECT: GroupMemberSelectScreen,
  CARE_SETTING_MEMBER_SELECT: GroupMemberSelectScreen,

  // Events
  EVENTS_HOME: EventsHomeScreen,
  EVENT_ATTENDEES: EventAttendeesScreen,
  EVENT_EDIT: EventEditScreen,
  EVENT_GROUPS: EventGroupsScreen,
  EVENT_FILTER_SCREEN: EventFilterScreen,
  EVENT_SELECT_TIME_SCREEN: EventSelectTimeScreen,
};
