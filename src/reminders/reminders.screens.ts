import { RemindersHomeScreen } from './resident/RemindersHomeScreen';
import { RemindersNavigatorV2 } from './resident/RemindersNavigatorV2';
import { ReviewReminderScreenV2 } from './review/ReviewReminderScreenV2';
import { CreateReminderScreenV2 } from './steps/CreateReminderScreenV2';
import { OptionalBehaviorScreen } from './steps/OptionalBehaviorScreen';
import { ReminderAutoDismissScreenV2 } from './steps/ReminderAutoDismissScreenV2';
import { ReminderTimingScreenV2 } from './steps/ReminderTimingScreenV2';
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
  RESIDENT_PVT_REMINDER_REPEAT_TYPE: RepeatScreenV2,
  RESIDENT_PVT_REMINDER_CUSTOM_SELECT: CustomSelectScreenV2,
  RESIDENT_PVT_REMINDER_CUSTOM_FREQ: CustomFreqScreenV2,
};
