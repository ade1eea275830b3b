/*
 * Gives the password screens their requests: signing in, resetting a password and resending an
 * invitation. Each runs under the same cover, so one loading flag serves them all. Sign-in errors
 * reach the screen through the store, while the other two answer with dialogs, a page or the
 * notInvited flag.
 */
import { useState } from 'react';

import { clientApi } from '@/core/api/clientApi';
import { tell, tellError, tellNotSent } from '@/core/dialogs/tell';
import { navigateTo } from '@/core/routes/navigateTo';
import { rememberPlace } from '@/core/routes/rememberPlace';
import { useBusy } from '@/core/routes/useBusy';

import { Authenticate } from './authenticate';
import type { Credential } from './signIn';

/** What both password screens can do; `loading` while one of it is under way. */
export function usePasswordSignIn() {
  const { busy: loading, cover } = useBusy();
  const [notInvited, setNotInvited] = useState(false);

  const updatePassword = async (email: string) => {
    if (!email) return tellError('Email field cannot be empty.', 'SignIn Error!!!');
    const answer = await cover(clientApi.forgotPassword({ email, source: 'user' }));
    if (answer.ok)
      tell('Reset Successfull', 'Please check your email, an email has been sent to reset your password.', {
        type: 'success',
      });
    else tellNotSent(answer, 'Error sending reset password email. Please try again.');
  };

  const resendConfirmation = async (email: string) => {
    if (!email) return tellError('Email field cannot be empty.');
    // The place is noted before the request, so that a late answer doesn't navigate or open
    // anything once the user has moved on.
    const isHere = rememberPlace();
    const response = await cover(clientApi.resendConfirmation({ email }));
    if (!isHere()) return;
    // A failed request raises the flag; an answered one whose status isn't "ok" shows that status
    // as the error.
    if (!response.ok) setNotInvited(true);
    else if (response.data.status === 'ok') navigateTo('INVITE_SENT_CONFIRMATION', { email });
    else tellError(response.data.status);
  };

  return {
    loading,
    signIn: (credential: Credential) => cover(Authenticate(credential, rememberPlace())),
    updatePassword,
    resendConfirmation,
    notInvited,
    closeNotInvited: () => setNotInvited(false),
  };
}
