import { AdminInviteScreen } from './accounts/AdminInviteScreen';
import { AdminListScreen } from './accounts/AdminListScreen';
import { CommInviteEmailScreen } from './accounts/CommInviteEmailScreen';
import { CommInviteResSelectScreen } from './accounts/CommInviteResSelectScreen';
import { ManagementAccountsScreen } from './accounts/ManagementAccountsScreen';
import { CommunityLinkedAccountDetailsScreen } from './contacts/CommunityLinkedAccountDetailsScreen';
import { ContactsLinkedAccountScreen } from './contacts/ContactsLinkedAccountScreen';
import { EditCommunityScreen } from './details/EditCommunityScreen';
import { DndCallsPref } from './dnd/DndCallsPref';
import { DndScreen } from './dnd/DndScreen';
import { ManageCommunityScreen } from './manage/ManageCommunityScreen';
import { FacilityPrefsNavigator } from './stack/FacilityPrefsNavigator';
import { CommunityFilterScreen } from './switching/CommunityFilterScreen';

export const screens = {
  FACILITY_PREFS: FacilityPrefsNavigator,
  FACILITY_PREFS_INDEX: ManageCommunityScreen,

  // Accounts and invitations
  FACILITY_PREFS_MANAGEMENT_ACCOUNTS: ManagementAccountsScreen,
  COMMUNITY_ADMINS_SCREEN: AdminListScreen,
  ADMIN_INVITE_SCREEN: AdminInviteScreen,
  COMMUNITY_CONTACTS_SCREEN: ContactsLinkedAccountScreen,
  FACILITY_LINKED_ACCOUNTS_DETAILS: CommunityLinkedAccountDetailsScreen,
  COMM_INVITE_RES_SELECT_SCREEN: CommInviteResSelectScreen,
  COMM_INVITE_EMAIL_SCREEN: CommInviteEmailScreen,

  // Do not disturb
  FACILITY_PREFS_DND: DndScreen,
  FACILITY_PREFS_DND_CALLS_PREF: DndCallsPref,

  // Care settings

  // The community's own details
  EDIT_COMMUNITY_SCREEN: EditCommunityScreen,
  COMMUNITY_FILTER_SCREEN: CommunityFilterScreen,

  // Apartments and community spaces
};
