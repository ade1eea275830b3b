/*
 * Ties route keys to sign-in components; SIGNIN and CREATE_ACCOUNT_SCREEN share `SigninRoute`, so
 * both follow the same choice between code and password.
 */
import { SigninRoute } from './sign_in/SigninRoute';
import { SignInWithOtpScreen } from './sign_in/SignInWithOtpScreen';
import { WelcomeScreen } from './sign_in/WelcomeScreen';

export const screens = {
  WELCOME_SCREEN: WelcomeScreen,
  SIGNIN: SigninRoute,
  CREATE_ACCOUNT_SCREEN: SigninRoute,
  SIGNIN_OTP: SignInWithOtpScreen,
};
