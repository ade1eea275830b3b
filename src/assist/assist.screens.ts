import { AssignAssistScreen } from './assign/AssignAssistScreen';
import { AssistScreen } from './board/AssistScreen';
import { AssistChatScreen } from './chat/AssistChatScreen';
import { CreateAssistRequestTilesScreen, CreateAssistResponseScreen } from './create/choiceSteps';
import { CreateAssistRequestMessageScreen } from './create/CreateAssistRequestMessageScreen';
import { AssistFilterScreen, ResidentAssistFilterScreen, ResolvedAssistFilterScreen } from './filter/filterScreens';
import { ClearNotificationScreen } from './notes/ClearNotificationScreen';
import { ViewNoteScreen } from './notes/ViewNoteScreen';
import { ResidentAssistScreen } from './resident/ResidentAssistScreen';
import { ResolvedAssistRequests } from './resolved/ResolvedAssistRequests';
import { AssistDailyReportScreen } from './tiles/AssistDailyReportScreen';
import { AssistTilesScreenV2 } from './tiles/AssistTilesScreenV2';
import { AssistTileTypeScreen } from './tiles/AssistTileTypeScreen';
import { AssitTileScreen } from './tiles/AssitTileScreen';
import { AssistReportTimeSreen, QuickRequestScreen } from './tiles/olderScreens';

export const screens = {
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
  RESIDENTS_ASSISTS: ResidentAssistScreen,
  RESIDENT_CREATE_ASSIST_TILES: CreateAssistRequestTilesScreen,
  RESIDENT_CREATE_ASSIST_RESPONSE: CreateAssistResponseScreen,
  RESIDENT_CREATE_ASSIST_MESSAGE: CreateAssistRequestMessageScreen,
  RESIDENT_ASSIST_REQUESTS_FILTER_SCREEN: ResidentAssistFilterScreen,
  ASSIST_REQUESTS_FILTER_SCREEN: AssistFilterScreen,
  RESOLVED_ASSIST_REQUESTS_SCREEN: ResolvedAssistRequests,
  RESOLVED_ASSIST_REQUESTS_FILTER_SCREEN: ResolvedAssistFilterScreen,
  ASSIST_TILES: AssistTilesScreenV2,
  ASSIST_TILE_TYPE_SCREEN: AssistTileTypeScreen,
  ASSIST_TILE_SCREEN: AssitTileScreen,
  ASSIST_TILE_SEND_TO: AssistDailyReportScreen,
  ASSIST_TILE_QUICK_RESPONSES: QuickRequestScreen,
  ASSIST_TILE_REPORT_TIME: AssistReportTimeSreen,
};
