import { AuthenticateScreen } from './sign_in/AuthenticateScreen';
import { SigninRoute } from './sign_in/SigninRoute';
import { SignInWithOtpScreen } from './sign_in/SignInWithOtpScreen';
import { SignInWithPasswordScreen } from './sign_in/SignInWithPasswordScreen';
import { WelcomeScreen } from './sign_in/WelcomeScreen';
import { InviteSentConfirmationScreen, VerifyEmailAccount } from './sign_up/EmailNotices';
import { SignUpScreen } from './sign_up/SignUpScreen';

export const screens = {
  WELCOME_SCREEN: WelcomeScreen,
  SIGNIN: SigninRoute,
  SIGNIN_OTP: SignInWithOtpScreen,
  AUTHENTICATE: AuthenticateScreen,
  SIGNIN_PASSWORD: SignInWithPasswordScreen,
  SIGNUP: SignUpScreen,
  VERIFY_EMAIL: VerifyEmailAccount,
  INVITE_SENT_CONFIRMATION: InviteSentConfirmationScreen,
};
