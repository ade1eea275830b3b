import { useAppSelector } from '@/core/store/appStore';

/** The sign-in error to show, or nothing. All sign-in screens share it. */
export const useLoginError = () =>
  useAppSelector(({ navigation: { login } }) => (login?.loginFail ? login.loginErr : '')) || undefined;
