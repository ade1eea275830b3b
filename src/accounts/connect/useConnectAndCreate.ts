import { useState } from 'react';

import { clientApi } from '@/core/api/clientApi';
import { log } from '@/core/logging/log';
import { navigateTo } from '@/core/routes/navigateTo';
import { getState } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';

import { loadFacilityData } from '../sign_in/authenticate';
import { refusalText } from '../sign_in/signIn';
import { connectResident } from './connectResident';
import { finishConnecting } from './finishConnecting';
import { refusalOf } from './refusal';

/** Connects the signed-in user to the resident of the code, or creates an account that is connected from the start. */
export function useConnectAndCreate() {
  const { email = '', connectCode: connect_code = '' } =
    useAppSelector(({ navigation }) => navigation.connectFlowObj) ?? {};
  const [loading, setLoading] = useState(false);
  const [error, setError] = useState('');

  const connect = async () => {
    const found = await connectResident(connect_code);
    if ('error' in found) return found.error;
    const { profile } = getState().user;
    if (profile) await loadFacilityData(profile, true);
    finishConnecting();
    return '';
  };

  const create = async () => {
    const response = await clientApi.createAndLinkRelative({ email, connect_code });
    if (response.ok && response.data?.message === 'link_created') {
      navigateTo('SIGNIN_OTP', { email, ctx: 'create_account' });
      return '';
    }
    log.error('Error in residentConnectCode', response);
    return response.ok ? refusalText(response, email) : refusalOf(response);
  };

  const connectAndCreate = async () => {
    setLoading(true);
    setError(await (getState().user.profile ? connect() : create()));
    setLoading(false);
  };

  return { connectAndCreate, loading, error };
}
