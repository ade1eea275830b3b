import { AuthenticateScreen } from './sign_in/AuthenticateScreen';
import { SignInV4 } from './sign_in/SignInV4';
import { SignInWithOtpScreen } from './sign_in/SignInWithOtpScreen';
import { WelcomeScreen } from './sign_in/WelcomeScreen';

export const screens = {
  WELCOME_SCREEN: WelcomeScreen,
  SIGNIN: SignInV4,
  SIGNIN_OTP: SignInWithOtpScreen,
  AUTHENTICATE: AuthenticateScreen,
};
