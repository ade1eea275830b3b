import { AccountDeleteConfirmationScreen } from './account/AccountDeleteConfirmationScreen';
import { ManageAccountScreen } from './account/ManageAccountScreen';
import { NotificationSettingScreen } from './account/NotificationSettingScreen';
import { AddMirunUserScreen } from './connect/AddMirunUserScreen';
import { SetupInstructionsScreen } from './connect/SetupInstructionsScreen';
import { SetupModeSelectScreen } from './connect/SetupModeSelectScreen';
import { SetupOTPSelectScreen } from './connect/SetupOTPSelectScreen';
import { SetupPagedInstructionScreen } from './connect/SetupPagedInstructionScreen';
import { SetupProfileLiteScreen } from './connect/SetupProfileLiteScreen';
import { UserAddedScreen } from './connect/UserAddedScreen';
import { CreateProfileNavigator } from './create_profile/CreateProfileNavigator';
import { ProfileCreatedScreen } from './create_profile/ProfileCreatedScreen';
import { SetMobileNumberScreen } from './create_profile/SetMobileNumberScreen';
import { SetNameScreen } from './create_profile/SetNameScreen';
import { SetProfilePicScreen } from './create_profile/SetProfilePicScreen';
import { GeneralFeedbackScreen } from './feedback/GeneralFeedbackScreen';
import { SwitchInstallPdfViewer } from './install_guide/SwitchInstallPdfViewer';
import { SwitchInstallSourceDevice } from './install_guide/SwitchInstallSourceDevice';
import { AuthenticateScreen } from './sign_in/AuthenticateScreen';
import { VerifyPhoneNumberScreen } from './sign_in/SignInWithOtpScreen';
import { SignInWithPasswordScreen } from './sign_in/SignInWithPasswordScreen';
import { InviteSentConfirmationScreen, VerifyEmailAccount } from './sign_up/EmailNotices';
import { SignUpScreen } from './sign_up/SignUpScreen';

export const screens = {
  AUTHENTICATE: AuthenticateScreen,
  SIGNIN_PASSWORD: SignInWithPasswordScreen,
  SIGNUP: SignUpScreen,
  VERIFY_EMAIL: VerifyEmailAccount,
  INVITE_SENT_CONFIRMATION: InviteSentConfirmationScreen,

  SETUP_MODE_SELECT: SetupModeSelectScreen,
  SETUP_OTP_INPUT: SetupOTPSelectScreen,
  SETUP_INSTRUCTIONS: SetupInstructionsScreen,
  SETUP_PROFILE_LITE: SetupProfileLiteScreen,
  SETUP_PAGED_INSTRUCTION: SetupPagedInstructionScreen,
  SETUP_PROFILE: UserAddedScreen,
  ACCOUNT_ADD_MIRUN_USER: AddMirunUserScreen,
  ACCOUNT_USER_NICKNAME: UserAddedScreen,

  CREATE_PROFILE_NAVIGATOR: CreateProfileNavigator,
  SET_NAME_SCREEN: SetNameScreen,
  SET_PROFILE_PIC_SCREEN: SetProfilePicScreen,
  SET_MOBILE_NUMBER_SCREEN: SetMobileNumberScreen,
  VERIFY_PHONE_NUMBER_SCREEN: VerifyPhoneNumberScreen,
  PROFILE_CREATED_SCREEN: ProfileCreatedScreen,
  RESIDENT_PROFILE_CREATED_SCREEN: ProfileCreatedScreen,

  ACCOUNT_INDEX: ManageAccountScreen,
  ACCOUNT_NOTIFICATION_SETTINGS: NotificationSettingScreen,
  ACCOUNT_DELETE_CONFIRMATION_SCREEN: AccountDeleteConfirmationScreen,
  GENERAL_FEEDBACK: GeneralFeedbackScreen,

  SWITCH_INSTALL_DEVICE: SwitchInstallSourceDevice,
  SWITCH_INSTALL_PDF_VIEWER: SwitchInstallPdfViewer,
};
