import { CommunityLinkedAccountDetailsScreen } from './contacts/CommunityLinkedAccountDetailsScreen';
import { ContactsLinkedAccountScreen } from './contacts/ContactsLinkedAccountScreen';
import { ManageCommunityScreen } from './manage/ManageCommunityScreen';
import { FacilityPrefsNavigator } from './stack/FacilityPrefsNavigator';

export const screens = {
  FACILITY_PREFS: FacilityPrefsNavigator,
  FACILITY_PREFS_INDEX: ManageCommunityScreen,

  // Accounts and invitations
  COMMUNITY_CONTACTS_SCREEN: ContactsLinkedAccountScreen,
  FACILITY_LINKED_ACCOUNTS_DETAILS: CommunityLinkedAccountDetailsScreen,

  // Do not disturb

  // Care settings

  // The community's own details

  // Apartments and community spaces
};
