import { useState } from 'react';

import { clientApi } from '@/core/api/clientApi';
import { navigateTo } from '@/core/routes/navigateTo';
import { dispatch } from '@/core/store/access';
import { userActions } from '@/core/store/user';

import { Authenticate } from './authenticate';
import type { Credential } from './signIn';

const tell = (type: 'success' | 'error', heading: string, body: string) =>
  dispatch(userActions.openPopupAlert({ version: 2, type, heading, body: [body], submitTxt: 'OK' }));

/** What both password screens can do; `loading` while one of it is under way. */
export function usePasswordSignIn() {
  const [loading, setLoading] = useState(false);
  const [notInvited, setNotInvited] = useState(false);

  async function covered<Result>(request: Promise<Result>) {
    setLoading(true);
    const result = await request;
    setLoading(false);
    return result;
  }

  const updatePassword = async (email: string) => {
    if (!email) return void tell('error', 'SignIn Error!!!', 'Email field cannot be empty.');
    const { ok } = await covered(clientApi.forgotPassword({ email, source: 'user' }));
    if (ok) tell('success', 'Reset Successfull', 'Please check your email, an email has been sent to reset your password.');
    else tell('error', 'Error!!!', 'Error sending reset password email. Please try again.');
  };

  const resendConfirmation = async (email: string) => {
    if (!email) return void tell('error', 'Error!!!', 'Email field cannot be empty.');
    const response = await covered(clientApi.resendConfirmation({ email }));
    if (!response.ok) setNotInvited(true);
    else if (response.data.status === 'ok') navigateTo('INVITE_SENT_CONFIRMATION', { email });
    else tell('error', 'Error!!!', response.data.status);
  };

  return {
    loading,
    signIn: (credential: Credential) => covered(Authenticate(credential)),
    updatePassword,
    resendConfirmation,
    notInvited,
    closeNotInvited: () => setNotInvited(false),
  };
}
