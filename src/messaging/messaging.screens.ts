import { ChatScreenWrapper } from './chat/ChatScreenWrapper';
import { ChatThreadScreen } from './chat/ChatThreadScreen';
import { ManageAllPhotosScreen, ManageYourPhotosScreen } from './gallery/managePhotosScreens';
import { PhotosAndVideosScreen } from './gallery/PhotosAndVideosScreen';
import { SetupStayinTouchScreen } from './goals/SetupStayinTouchScreen';
import { StayinTouchDetailsScreen } from './history/StayinTouchDetailsScreen';
import { ChatImageViewer } from './image_viewer/ChatImageViewer';
import { ReportUserScreen } from './report/ReportUserScreen';
import { SelecteReportUserScreen } from './report/SelecteReportUserScreen';
import {
  StayinTouchDidYouKnowScreen,
  StayinTouchGoalsScreen,
  StayinTouchSolutionScreen,
} from './stay_in_touch/intro/introPages';
import { StayInTouchNavigator } from './stay_in_touch/StayInTouchNavigator';

export const screens = {
  RESIDENT_CHAT_THREAD: ChatThreadScreen,
  RESIDENT_CHAT_INDEX: ChatScreenWrapper,
  SELECT_REPORT_USER_SCREEN: SelecteReportUserScreen,
  REPORT_USER: ReportUserScreen,
  RESIDENT_CHAT_IMAGE: ChatImageViewer,
  ASSIST_CHAT_IMG: ChatImageViewer,
  RESIDENT_ASSISTS_CHAT_IMG: ChatImageViewer,
  GROUP_CHAT_IMAGE: ChatImageViewer,
  STAY_IN_TOUCH_NAVIGATOR: StayInTouchNavigator,
  STAY_IN_TOUCH_DIY_SCREEN: StayinTouchDidYouKnowScreen,
  STAY_IN_TOUCH_SOLUTION_SCREEN: StayinTouchSolutionScreen,
  STAY_IN_TOUCH_GOALS_SCREEN: StayinTouchGoalsScreen,
  PHOTOS_VIDEOS_SCREEN: PhotosAndVideosScreen,
  PHOTO_SELECTOR: ManageAllPhotosScreen,
  MANAGE_YOUR_PHOTOS: ManageYourPhotosScreen,
  STAY_IN_TOUCH_HISTORY: StayinTouchDetailsScreen,
  STAY_IN_TOUCH_SETUP: SetupStayinTouchScreen,
};
