import { ActionScreen, AutoDismissScreen, TakeActionScreen } from './announcement/optionScreens';
import { SpecialAnnouncementNavigator } from './announcement/SpecialAnnouncementNavigator';
import { SpecialAnnouncementScreen } from './announcement/SpecialAnnouncementScreen';
import { SpecialAnnouncementsList } from './announcement/SpecialAnnouncementsList';
import { PublicReminderHomeScreenV2 } from './community/PublicReminderHomeScreenV2';
import { PublicReminderNavigatorV2 } from './community/PublicReminderNavigatorV2';
import { ReminderFilterScreen } from './community/ReminderFilterScreen';
import { step } from './draft/step';
import { RemindersHomeScreen } from './resident/RemindersHomeScreen';
import { RemindersNavigatorV2 } from './resident/RemindersNavigatorV2';
import { ReviewReminderScreenV2 } from './review/ReviewReminderScreenV2';
import { AssistanceTileFilterScreen, AssistReportAdminScreen } from './settings/AssistanceTileFilterScreen';
import { NotificationReceiptScreen } from './settings/NotificationReceiptScreen';
import { StatusReportScreen } from './settings/StatusReportScreen';
import {
  ApartmentSelectScreen,
  CareSettingSelection,
  GroupSelectScreen,
  IndividualSelectScreen,
} from './shared/audience/pickers';
import { SendToScreen } from './shared/audience/SendToScreen';
import { NotifyTypeScreen } from './shared/notify/NotifyTypeScreen';
import { CreateReminderScreenV2 } from './steps/CreateReminderScreenV2';
import { OptionalBehaviorScreen } from './steps/OptionalBehaviorScreen';
import { ReminderAutoDismissScreenV2 } from './steps/ReminderAutoDismissScreenV2';
import { ReminderTimingScreenV2 } from './steps/ReminderTimingScreenV2';
import { ReminderTuneToChannelScreen } from './steps/ReminderTuneToChannelScreen';
import { CustomFreqScreenV2, CustomSelectScreenV2, RepeatScreenV2 } from './steps/repeatSteps';
import { SelectReminderTypeScreenV2 } from './steps/SelectReminderTypeScreenV2';

export const screens = {
  RESIDENT_REMINDERS_NAVIGATOR_V2: RemindersNavigatorV2,
  RESIDENT_REMINDERS_HOME_V2: RemindersHomeScreen,
  RESIDENT_REMINDERS_SELECT_TYPE_V2: SelectReminderTypeScreenV2,
  RESIDENT_REMINDERS_CREATE_V2: CreateReminderScreenV2,
  RESIDENT_REMINDERS_TIMING_V2: ReminderTimingScreenV2,
  RESIDENT_REMINDERS_OPTIONAL_BEHAVIOR: OptionalBehaviorScreen,
  RESIDENT_REMINDERS_AUTO_DISMISS_V2: ReminderAutoDismissScreenV2,
  RESIDENT_REMINDERS_REVIEW_REMINDER_V2: ReviewReminderScreenV2,
  RESIDENT_REMINDERS_TUNE_TO_CHANNEL_V2: ReminderTuneToChannelScreen,
  RESIDENT_PVT_REMINDER_REPEAT_TYPE: RepeatScreenV2,
  RESIDENT_PVT_REMINDER_CUSTOM_SELECT: CustomSelectScreenV2,
  RESIDENT_PVT_REMINDER_CUSTOM_FREQ: CustomFreqScreenV2,

  REMINDER_NAVIGATOR_V2: PublicReminderNavigatorV2,
  WELLNESS_NAVIGATOR: PublicReminderNavigatorV2,
  REMINDER_HOME_V2: PublicReminderHomeScreenV2,
  REMINDER_FILTER_SCREEN: ReminderFilterScreen,
  REMINDER_SELECT_TYPE_V2: SelectReminderTypeScreenV2,
  REMINDER_CREATE_V2: CreateReminderScreenV2,
  REMINDER_REVIEW_V2: ReviewReminderScreenV2,
  REMINDER_REPEAT_TYPE: RepeatScreenV2,
  REMINDER_CUSTOM_SELECT: CustomSelectScreenV2,
  REMINDER_CUSTOM_FREQ: CustomFreqScreenV2,
  REMINDER_OPTIONAL_BEHAVIOR: OptionalBehaviorScreen,
  REMINDER_AUTO_DISMISS_V2: ReminderAutoDismissScreenV2,
  REMINDER_TUNE_TO_CHANNEL_V2: ReminderTuneToChannelScreen,
  REMINDER_NOTFICN_REC: NotificationReceiptScreen,
  STATUS_REPORT_SCREEN: StatusReportScreen,
  STATUS_REPORT_ADMIN_SCREEN: AssistanceTileFilterScreen,
  ASSIST_STATUS_REPORT_ADMIN_SCREEN: AssistReportAdminScreen,
  REMINDER_SEND_TO: step(SendToScreen),
  REMINDER_GROUP_SELECT: step(GroupSelectScreen),
  REMINDER_INDIVIDUAL_SELECT: step(IndividualSelectScreen),
  REMINDER_CARE_SETTINGS_SELECT: step(CareSettingSelection),

  SPECIAL_ACCOUNCEMENT: SpecialAnnouncementNavigator,
  SPECIAL_ACCOUNCEMENT_INDEX: SpecialAnnouncementsList,
  SPECIAL_ANNOUNCEMENT_SCREEN: SpecialAnnouncementScreen,
  SPECIAL_ACCOUNCEMENT_SEND_TO: SendToScreen,
  SPECIAL_ACCOUNCEMENT_GROUP_SELECT: GroupSelectScreen,
  SPECIAL_ACCOUNCEMENT_INDIVIDUAL_SELECT: IndividualSelectScreen,
  SPECIAL_ACCOUNCEMENT_APARTMENT_SELECT: ApartmentSelectScreen,
  SPECIAL_ACCOUNCEMENT_CARE_SETTINGS_SELECT: CareSettingSelection,
  SPECIAL_ACCOUNCEMENT_AUTO_DISMISS: AutoDismissScreen,
  SPECIAL_ACCOUNCEMENT_AUTOMATED_ACTION: ActionScreen,
  SPECIAL_ACCOUNCEMENT_TAKE_ACTION: TakeActionScreen,
  SPECIAL_ACCOUNCEMENT_NOTIFY_TYPE: NotifyTypeScreen,
};
