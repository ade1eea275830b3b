import { AdminInviteScreen } from './accounts/AdminInviteScreen';
import { AdminListScreen } from './accounts/AdminListScreen';
import { CommInviteEmailScreen } from './accounts/CommInviteEmailScreen';
import { CommInviteResSelectScreen } from './accounts/CommInviteResSelectScreen';
import { ManagementAccountsScreen } from './accounts/ManagementAccountsScreen';
import { AddApartmentScreen } from './apartments/AddApartmentScreen';
import { ChangeResidentInApartment } from './apartments/ChangeResidentInApartment';
import { EditApartment } from './apartments/EditApartment';
import { EditApartmentNavigator } from './apartments/EditApartmentNavigator';
import { EditApartmentScreen } from './apartments/EditApartmentScreen';
import { CareSettingsScreen } from './care_settings/CareSettingsScreen';
import { CommunityLinkedAccountDetailsScreen } from './contacts/CommunityLinkedAccountDetailsScreen';
import { ContactsLinkedAccountScreen } from './contacts/ContactsLinkedAccountScreen';
import { EditCommunityScreen } from './details/EditCommunityScreen';
import { DndCallsPref } from './dnd/DndCallsPref';
import { DndScreen } from './dnd/DndScreen';
import { ManageCommunityScreen } from './manage/ManageCommunityScreen';
import { ApartmentScreen } from './room/ApartmentScreen';
import { RoomNavigator } from './room/RoomNavigator';
import { AddRoomScreen } from './spaces/AddRoomScreen';
import { CommSpaceNotifPrefs } from './spaces/CommSpaceNotifPrefs';
import { EditRoomScreen } from './spaces/EditRoomScreen';
import { SelectRoomTypeScreen } from './spaces/SelectRoomTypeScreen';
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
  MANAGE_CARE_SETTINGS: CareSettingsScreen,

  // The community's own details
  EDIT_COMMUNITY_SCREEN: EditCommunityScreen,
  COMMUNITY_FILTER_SCREEN: CommunityFilterScreen,

  // Apartments and community spaces
  ROOMS: RoomNavigator,
  ROOM_INDEX: ApartmentScreen,
  EDIT_APARTMENT_NAVIGATOR: EditApartmentNavigator,
  EDIT_APARTMENT_INDEX: EditApartment,
  APARTMENT_SELECT_RESIDENT: ChangeResidentInApartment,
  FACILITY_PREFS_ADD_APARTMENT: AddApartmentScreen,
  EDIT_RESIDENT_APARTMENT_INDEX: EditApartmentScreen,
  FACILITY_PREFS_ADD_ROOM_INDEX: AddRoomScreen,
  EDIT_ROOM_INDEX: EditRoomScreen,
  EDIT_ROOM_ROOM_TYPE: SelectRoomTypeScreen,
  ROOM_COMM_SPACE_NOTIF_PREFS: CommSpaceNotifPrefs,
};
