import { ManageCommunityScreen } from './manage/ManageCommunityScreen';
import { FacilityPrefsNavigator } from './stack/FacilityPrefsNavigator';

export const screens = {
  FACILITY_PREFS: FacilityPrefsNavigator,
  FACILITY_PREFS_INDEX: ManageCommunityScreen,

  // Accounts and invitations

  // Do not disturb

  // Care settings

  // The community's own details

  // Apartments and community spaces
};
