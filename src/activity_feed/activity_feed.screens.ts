/*
 * Binds the route names of the activity feed to the components that draw them. The navigator
 * stands in the same table as the screens and opens on ACTIVITY_FEED_CHART_SCREEN. The activity
 * level screens don't import each other: they pass these keys to navigateTo or goTo, so control
 * runs through names. In a first set-up those steps lead to
 * ACTIVITY_FEED_SETUP_DAILY_SUMMARY_SCREEN, while the edit of one room starts from and returns to
 * ACTIVITY_FEED_EVENT_ACTION_SCREEN.
 */
import { ActivityFeedActionAndNotificationsScreen } from './activity_level/ActivityFeedActionAndNotificationsScreen';
import { ActivityFeedEventActionScreen } from './activity_level/ActivityFeedEventActionScreen';
import { ActivityFeedSetupActivityLevelNotification } from './activity_level/ActivityFeedSetupActivityLevelNotification';
import { IntroToActivityLevelEventActionsScreen, IntroToWellnessEventActionsScreen } from './activity_level/intros';
import {
  SetupLengthOfSittingTimeScreen,
  SetupMessageForProlongedSittingScreen,
  SetupNotificationForProlongedSittingScreen,
  SetupPhotoForProlongedSittingScreen,
} from './activity_level/levelSteps';
import { ActivityFeedNavigator } from './ActivityFeedNavigator';
import { ActivityFeedChartScreen } from './day/ActivityFeedChartScreen';
import { ActivityFeedGalleryScreenV2 } from './gallery/ActivityFeedGalleryScreenV2';
import { ResidentHealthStatsScreen } from './health/ResidentHealthStatsScreen';
import { ActivityFeedDetailsScreenV2 } from './hour/ActivityFeedDetailsScreenV2';
import { ActivityFeedFalseDetectionScreen } from './report/ActivityFeedFalseDetectionScreen';
import { ActivityFeedSettingScreen } from './settings/ActivityFeedSettingScreen';
import { ActivityFeedWellnessEvent } from './settings/ActivityFeedWellnessEvent';
import { ActivityFeedWellnessEventEditScreen } from './settings/ActivityFeedWellnessEventEditScreen';
import { ActivityFeedSetupDailySummaryScreen } from './setup/ActivityFeedSetupDailySummaryScreen';
import { ActivityFeedSetupVisionScreen } from './setup/ActivityFeedSetupVisionScreen';
import { ActivityFirstSetupWelcomeScreenV2 } from './setup/ActivityFirstSetupWelcomeScreenV2';
import { SetupEventNotifications } from './setup/EventStep';
import { SetupRoomEnteredNotificationScreen, SetupTvOnNotificationSettingScreen } from './setup/NotificationStep';
import { SetupRoomEnteredPhotoSettingScreen, SetupTvOnPhotoSettingScreen } from './setup/PhotoStep';
import { ActivityFeedDailySummaryScreen } from './summary/ActivityFeedDailySummaryScreen';

/**
 * The keys are what callers depend on: a key must keep its exact spelling or be changed wherever
 * it is navigated to. The object has no type annotation, so its type keeps each key with its own
 * component. Two keys may share a component: ACTIVITY_FEED_ACTION_AND_NOTIFICATION_SCREEN and
 * ACTIVITY_FEED_ACTIVITY_LEVEL_SCREEN open the same one, which learns from useLevelStep, not from
 * the key, whether it is editing a room. Nor does a key have to resemble its component:
 * ACTIVITY_FEED_PICTURE_SETTING_SCREEN opens ActivityFeedWellnessEvent.
 */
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
  INTRO_TO_WELLNESS_EVENT_ACTIONS_SCREEEN: IntroToWellnessEventActionsScreen,
  ACTIVITY_FEED_PICTURE_SETTING_SCREEN: ActivityFeedWellnessEvent,
  ACTIVITY_FEED_SETUP_NOTIFICATIONS_SCREEN: SetupEventNotifications,
  ACTIVITY_LEVEL_NOTIFICATION: ActivityFeedSetupActivityLevelNotification,
  ACTIVITY_FEED_ACTION_AND_NOTIFICATION_SCREEN: ActivityFeedActionAndNotificationsScreen,
  ACTIVITY_FEED_EVENT_ACTION_SCREEN: ActivityFeedEventActionScreen,
  ACTIVITY_FEED_ACTIVITY_LEVEL_SCREEN: ActivityFeedActionAndNotificationsScreen,
  INTRO_TO_ACTIVITY_LEVEL_EVENT_ACTIONS_SCREEN: IntroToActivityLevelEventActionsScreen,
  SETUP_LENGTH_OF_SITTING_TIME_SCREEN: SetupLengthOfSittingTimeScreen,
  SETUP_PHOTO_FOR_PROLONGED_SITTING_SCREEN: SetupPhotoForProlongedSittingScreen,
  SETUP_NOTIFICATION_FOR_PROLONGED_SITTING_SCREEN: SetupNotificationForProlongedSittingScreen,
  SETUP_MESSAGE_FOR_PROLONGED_SITTING_SCREEN: SetupMessageForProlongedSittingScreen,
};
