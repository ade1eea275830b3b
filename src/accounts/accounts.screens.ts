import { AddMirunUserScreen } from './connect/AddMirunUserScreen';
import { SetupInstructionsScreen } from './connect/SetupInstructionsScreen';
import { SetupModeSelectScreen } from './connect/SetupModeSelectScreen';
import { SetupOTPSelectScreen } from './connect/SetupOTPSelectScreen';
import { SetupPagedInstructionScreen } from './connect/SetupPagedInstructionScreen';
import { SetupProfileLiteScreen } from './connect/SetupProfileLiteScreen';
import { UserAddedScreen } from './connect/UserAddedScreen';
import { AuthenticateScreen } from './sign_in/AuthenticateScreen';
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
};
