import { useEffect, useState } from 'react';

import { clientApi } from '@/core/api/clientApi';
import { navigateTo } from '@/core/routes/navigateTo';
import { rememberPlace } from '@/core/routes/rememberPlace';
import { dispatch } from '@/core/store/access';
import { navigationActions } from '@/core/store/navigation';

import { canReceiveCode, isEmail } from '../shared/address.logic';
import { addressFields } from './address';
import { clearLoginError, showLoginError } from './authenticate';
import { refusalText } from './signIn';
import { useLoginError } from './useLoginError';

export function useSignInV4() {
  const [typed, setTyped] = useState('');
  const [loading, setLoading] = useState(false);
  const error = useLoginError();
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
    setLoading(true);
    const response = await clientApi.sendOtpSignIn({ ...(await addressFields(address)), create_account: false });
    setLoading(false);
    if (!isHere()) return;
    clearLoginError();
    if (response.ok) {
      navigateTo('SIGNIN_OTP', { email: address, ctx: 'sign_in' });
    } else if (response.data.message === 'user_not_found' && isEmail(address)) {
      dispatch(navigationActions.setConnectFlowObj({ email: address }));
      navigateTo('SETUP_MODE_SELECT');
    } else {
      showLoginError(refusalText(response, address));
    }
  };

  return { typed, change, sendOtp, ready: canReceiveCode(address), loading, error };
}
