import { useAppSelector } from '@/core/store/appStore';

import { SignInScreen } from './SignInScreen';
import { SignInV4 } from './SignInV4';

/** The server decides whether people sign in with a one-time code or with a password. */
export function SigninRoute() {
  const byPassword = useAppSelector(({ user }) => user.appConfig?.default_sign_in_option === 'pwd');
  return byPassword ? <SignInScreen /> : <SignInV4 />;
}
