import { lazy } from 'react';

import { useAppSelector } from '@/core/store/appStore';

import { SignInV4 } from './SignInV4';

const SignInScreen = lazy(async () => ({ default: (await import('./SignInScreen')).SignInScreen }));

/** The server decides whether people sign in with a one-time code or with a password. */
export function SigninRoute() {
  const byPassword = useAppSelector(({ user }) => user.appConfig?.default_sign_in_option === 'pwd');
  return byPassword ? <SignInScreen /> : <SignInV4 />;
}
