import { SelectApartment } from './apartment_select/SelectApartment';
import { CommunityCallSettings, ResidentCallSettings } from './call_settings/VideoCallPrefsScreen';
import { ContactInviteScreen } from './contacts/ContactInviteScreen';
import { ResidentLinkedAccountDetailsScreen } from './contacts/ResidentLinkedAccountDetailsScreen';
import { ResidentLinkedAccountScreen } from './contacts/ResidentLinkedAccountScreen';
import { EditResidentNavigator } from './form/EditResidentNavigator';
import { AddResidentForm, EditResidentForm } from './form/EditResidentScreen';
import { ResidentGroupSelectScreen } from './groups/ResidentGroupSelectScreen';
import { ResidentGroupsScreen } from './groups/ResidentGroupsScreen';
import { CareSettingSelectScreen } from './preferences/CareSettingSelectScreen';
import { ResidentPrefIndex } from './preferences/ResidentPrefIndex';
import { ResidentPrefRoomsScreen } from './preferences/ResidentPrefRoomsScreen';
import { ResidentReminderPrefScreen } from './preferences/ResidentReminderPrefScreen';
import { SetNickNameScreen } from './relation/SetNickNameScreen';
import { SetRelationScreen } from './relation/SetRelationScreen';

export const screens = {
  SET_RELATION_SCREEN: SetRelationScreen,
  RESIDENT_RELATION_SCREEN: SetRelationScreen,
  SET_NICK_NAME_SCREEN: SetNickNameScreen,
  RESIDENT_EDIT_NAVIGATOR: EditResidentNavigator,
  RESIDENT_EDIT: EditResidentForm,
  FACILITY_PREFS_ADD_RESIDENT_INDEX: AddResidentForm,
  RESIDENT_SELECT_APMT: SelectApartment,
  RESIDENT_GROUP_SELECT_SCREEN: ResidentGroupSelectScreen,
  RESIDENT_PREF_INDEX: ResidentPrefIndex,
  RESIDENT_VIDEO_CALL_PREFS: ResidentCallSettings,
  FACILITY_PREFS_VIDEO_CALL_PREFS: CommunityCallSettings,
  RESIDENT_REMINDER_PREFS: ResidentReminderPrefScreen,
  RESIDENT_GROUPS: ResidentGroupsScreen,
  RESIDENT_PREFS_ROOMS: ResidentPrefRoomsScreen,
  CARE_SETTING_SELECT_SCREEN: CareSettingSelectScreen,
  CARE_SETTING_SELECT: CareSettingSelectScreen,
  RESIDENT_LINKED_ACCOUNTS: ResidentLinkedAccountScreen,
  RESIDENT_LINKED_ACCOUNTS_DETAILS: ResidentLinkedAccountDetailsScreen,
  CONTACT_INVITE_SCREEN: ContactInviteScreen,
};
