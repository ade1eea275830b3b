import { AssignAssistScreen } from './assign/AssignAssistScreen';
import { AssistNavigation } from './board/AssistNavigation';
import { AssistScreen } from './board/AssistScreen';
import { AssistChatScreen } from './chat/AssistChatScreen';
import { ClearNotificationScreen } from './notes/ClearNotificationScreen';
import { ViewNoteScreen } from './notes/ViewNoteScreen';

export const screens = {
  ASSIST_NAVIGATOR: AssistNavigation,
  ASSISTS_INDEX: AssistScreen,
  ASSISTS_ASSIGN: AssignAssistScreen,
  RESIDENT_ASSISTS_ASSIGN: AssignAssistScreen,
  ASSIST_MARK_RESOLVE: ClearNotificationScreen,
  RESIDENT_ASSIST_MARK_RESOLVE: ClearNotificationScreen,
  RESIDENT_CHAT_RESOLVE_ASSIST_REQUEST: ClearNotificationScreen,
  RESIDENT_CLEAR_NOTIFICATIONS: ClearNotificationScreen,
  ASSISTS_CHAT: AssistChatScreen,
  RESIDENT_ASSISTS_CHAT: AssistChatScreen,
  ASSIST_ADD_NOTE: ClearNotificationScreen,
  RESIDENT_ASSISTS_ADD_NOTE: ClearNotificationScreen,
  ASSIST_VIEW_NOTE: ViewNoteScreen,
  RESIDENT_ASSISTS_VIEW_NOTE: ViewNoteScreen,
};
