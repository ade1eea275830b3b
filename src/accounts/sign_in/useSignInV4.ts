/*
 * Holds the address field of the sign-in page and requests a code for what was typed. A sent code
 * leads to SIGNIN_OTP, an unknown e-mail address to the set-up of a new account, and other
 * refusals become the shared login error. The field keeps the raw text, while checks and requests
 * use the trimmed address.
 */
import { useEffect, useState } from 'react';

import { clientApi } from '@/core/api/clientApi';
import { navigateTo } from '@/core/routes/navigateTo';
import { rememberPlace } from '@/core/routes/rememberPlace';
import { useBusy } from '@/core/routes/useBusy';
import { dispatch } from '@/core/store/access';
import { navigationActions } from '@/core/store/navigation';

import { canReceiveCode, isEmail } from '../shared/address.logic';
import { addressFields } from './address';
import { clearLoginError, showLoginError } from './authenticate';
import { refusalText } from './signIn';
import { useLoginError } from './useLoginError';

const requestCode = async (address: string) =>
  clientApi.sendOtpSignIn({ ...(await addressFields(address)), create_account: false });

export function useSignInV4() {
  const [typed, setTyped] = useState('');
  const { busy: loading, cover } = useBusy();
  const error = useLoginError();
  // The effect returns clearLoginError as its cleanup, so the shared error doesn't follow the user
  // to the next screen.
  useEffect(() => clearLoginError, []);

  // Phones like to put a blank behind an address that they complete.
  const address = typed.trim();

  const change = (text: string) => {
    setTyped(text);
    if (text) clearLoginError();
  };

  const sendOtp = async () => {
    if (!address || loading) return;
    const isHere = rememberPlace();
    const response = await cover(requestCode(address));
    if (!isHere()) return;
    clearLoginError();
    if (response.ok) {
      navigateTo('SIGNIN_OTP', { email: address, ctx: 'sign_in' });
    } else if (response.data.message === 'user_not_found' && isEmail(address)) {
      // The address is stored before navigating, so it is there when the set-up opens. An unknown
      // phone number gets the error text instead.
      dispatch(navigationActions.setConnectFlowObj({ email: address }));
      navigateTo('SETUP_MODE_SELECT');
    } else {
      showLoginError(refusalText(response, address));
    }
  };

  return { typed, change, sendOtp, ready: canReceiveCode(address), loading, error };
}
