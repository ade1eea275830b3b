import { ActivityFeedNavigator } from './ActivityFeedNavigator';
import { ActivityFeedChartScreen } from './day/ActivityFeedChartScreen';
import { ActivityFeedGalleryScreenV2 } from './gallery/ActivityFeedGalleryScreenV2';
import { ResidentHealthStatsScreen } from './health/ResidentHealthStatsScreen';
import { ActivityFeedDetailsScreenV2 } from './hour/ActivityFeedDetailsScreenV2';
import { ActivityFeedFalseDetectionScreen } from './report/ActivityFeedFalseDetectionScreen';
import { ActivityFeedSettingScreen } from './settings/ActivityFeedSettingScreen';
import { ActivityFeedWellnessEventEditScreen } from './settings/ActivityFeedWellnessEventEditScreen';
import { ActivityFeedSetupDailySummaryScreen } from './setup/ActivityFeedSetupDailySummaryScreen';
import { ActivityFeedSetupVisionScreen } from './setup/ActivityFeedSetupVisionScreen';
import { ActivityFirstSetupWelcomeScreenV2 } from './setup/ActivityFirstSetupWelcomeScreenV2';
import { SetupRoomEnteredNotificationScreen, SetupTvOnNotificationSettingScreen } from './setup/NotificationStep';
import { SetupRoomEnteredPhotoSettingScreen, SetupTvOnPhotoSettingScreen } from './setup/PhotoStep';
import { ActivityFeedDailySummaryScreen } from './summary/ActivityFeedDailySummaryScreen';

export const screens = {
  ACTIVITY_FEED_NAVIGATOR: ActivityFeedNavigator,
  ACTIVITY_FEED_CHART_SCREEN: ActivityFeedChartScreen,
  ACTIVITY_FEED_DETAILS_SCREEN_V2: ActivityFeedDetailsScreenV2,
  ACTIVITY_FEED_GALLERY_SCREEN: ActivityFeedGalleryScreenV2,
  ACTIVITY_FEED_FALSE_DETECTION: ActivityFeedFalseDetectionScreen,
  ACTIVITY_FEED_DAILY_SUMMARY_SCREEN: ActivityFeedDailySummaryScreen,
  ACTIVITY_FEED_SETTING_SCREEN: ActivityFeedSettingScreen,
  ACTIVITY_FEED_WELLNESS_EVENT_EDIT_SCREEN: ActivityFeedWellnessEventEditScreen,
  ACTIVITY_FEED_SETUP_WELCOME_SCREEN: ActivityFirstSetupWelcomeScreenV2,
  ACTIVITY_FEED_SETUP_VISION_SCREEN: ActivityFeedSetupVisionScreen,
  SETUP_TV_ON_PHOTO_SETTING_SCREEN: SetupTvOnPhotoSettingScreen,
  SETUP_TV_ON_NOTIFICATION_SCREEN: SetupTvOnNotificationSettingScreen,
  SETUP_ROOM_ENTERD_PHOTO_SETTING_SCREEN: SetupRoomEnteredPhotoSettingScreen,
  SETUP_ROOM_ENTERED_NOTIFICATION_SETTING_SCREEN: SetupRoomEnteredNotificationScreen,
  ACTIVITY_FEED_SETUP_DAILY_SUMMARY_SCREEN: ActivityFeedSetupDailySummaryScreen,
  RESIDENT_HEALTH_STATS_SCREEN: ResidentHealthStatsScreen,
};
