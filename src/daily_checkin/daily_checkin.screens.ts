import { ClearWellnessScreen } from './clear/ClearWellnessScreen';
import { DailyCheckinGalleryScreen } from './history/DailyCheckinGalleryScreen';
import { DailyCheckInHistoryScreen } from './history/DailyCheckInHistoryScreen';
import { DailyCheckinReviewScreen } from './set_up/DailyCheckinReviewScreen';
import {
  DailyCheckinAlertIntervalScreen,
  DailyCheckinIncludePhotoScreen,
  DailyCheckinVisibilityScreen,
} from './set_up/steps';
import { DailyCheckinAlertTimeScreen, DailyCheckinStartTimeScreen } from './set_up/timeSteps';
import { DailyCheckInTestScreen } from './status_tests/DailyCheckInTestScreen';
import { DailyCheckInListScreen } from './summary/DailyCheckInListScreen';

export const screens = {
  DAILY_CHECKIN_START_TIME_SCREEN: DailyCheckinStartTimeScreen,
  DAILY_CHECKIN_ALERT_TIME_SCREEN: DailyCheckinAlertTimeScreen,
  DAILY_CHECKIN_INCLUDE_PHOTO_SCREEN: DailyCheckinIncludePhotoScreen,
  DAILY_CHECKIN_VISIBILITY_SCREEN: DailyCheckinVisibilityScreen,
  DAILY_CHECKIN_ALERT_INTERVAL_SCREEN: DailyCheckinAlertIntervalScreen,
  DAILY_CHECKIN_REVIEW: DailyCheckinReviewScreen,
  DAILY_CHECKIN_LIST_SCREEN: DailyCheckInListScreen,
  DAILY_CHECKIN_GALLERY_SCREEN: DailyCheckinGalleryScreen,
  RESIDENT_CLEAR_WELLNESS: ClearWellnessScreen,
  DAILY_CHECKIN_HISTORY_SCREEN: DailyCheckInHistoryScreen,
  DAILY_CHECKIN_TESTS: DailyCheckInTestScreen,
};
