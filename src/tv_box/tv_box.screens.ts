/*
 * Collects the TV box screens in one object, keyed by name, so a component can be found by the
 * name that navigation calls use, such as USAGE_MODE_SELECT_SCREEN, which the usage mode screens
 * pass to navigateTo.
 */
import { ApartmentCCDetails } from './details/ApartmentCCDetails';
import { ResidentCCDetails } from './details/ResidentCCDetails';
import { ControlCenterScreen } from './list/ControlCenterScreen';
import { MoreAboutPassiveModeScreen } from './usage_mode/MoreAboutPassiveModeScreen';
import { PassiveModeNotConfiguredScreen } from './usage_mode/PassiveModeNotConfiguredScreen';
import { UsageModeIntroScreen } from './usage_mode/UsageModeIntroScreen';
import { UsageModeResidentScreen } from './usage_mode/UsageModeResidentScreen';
import { UsageModeIndexScreen, UsageModeSelectScreen } from './usage_mode/UsageModeSelectScreen';

/**
 * The keys are matched by spelling in navigateTo and useRouteParams calls, so renaming one means
 * changing those too. ControlCenterScreen stands under two names.
 */
export const screens = {
  RESIDENT_CC_DETAILS: ResidentCCDetails,
  APARTMENT_CC_DETAILS: ApartmentCCDetails,
  EDIT_ROOM_CONTROL_CENTER: ControlCenterScreen,
  RESIDENT_PREF_CONTROL_CENTER: ControlCenterScreen,
  USAGE_MODE_INTRO_SCREEN: UsageModeIntroScreen,
  USAGE_MODE_INDEX: UsageModeIndexScreen,
  USAGE_MODE_RESIDENT_SCREEN: UsageModeResidentScreen,
  USAGE_MODE_SELECT_SCREEN: UsageModeSelectScreen,
  PASSIVE_MODE_NOT_CONFIGURED_SCREEN: PassiveModeNotConfiguredScreen,
  MORE_ABOUT_PASSIVE_MODE_SCREEN: MoreAboutPassiveModeScreen,
};
