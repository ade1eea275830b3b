/*
 * Carries out the connection once the user has confirmed it, along one of two paths. With a
 * profile in the store the resident is linked to that user and the app restarts; without one an
 * account is created for the email and the user goes on to enter a sign-in code. Both paths return
 * a sentence to show, or an empty string when all went well.
 */
import { useState } from 'react';

import { clientApi } from '@/core/api/clientApi';
import { messageService } from '@/core/bus/messageService';
import { log } from '@/core/logging/log';
import { navigateTo } from '@/core/routes/navigateTo';
import { rememberPlace } from '@/core/routes/rememberPlace';
import { useBusy } from '@/core/routes/useBusy';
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
  const { busy, cover } = useBusy();
  const [error, setError] = useState('');

  const connect = async (isHere: () => boolean) => {
    const found = await connectResident(connect_code);
    if ('error' in found) return found.error;
    const { profile } = getState().user;
    // Awaited so that this load is over before the restart below.
    if (profile) await loadFacilityData(profile, true);
    // Someone who has moved on isn't thrown out of their screen by a restart; they get only the
    // message that finishConnecting would have sent too.
    if (isHere()) finishConnecting();
    else messageService.send({ type: 'ADD_VTV_USER' });
    return '';
  };

  const create = async (isHere: () => boolean) => {
    const response = await clientApi.createAndLinkRelative({ email, connect_code });
    if (response.ok && response.data?.message === 'link_created') {
      // The account exists by now even if the user has left; only the step to the code screen is
      // skipped then.
      if (isHere()) navigateTo('SIGNIN_OTP', { email, ctx: 'create_account' });
      return '';
    }
    log.error('Error in residentConnectCode', response);
    return response.ok ? refusalText(response, email) : refusalOf(response);
  };

  const connectAndCreate = async () => {
    const isHere = rememberPlace();
    // The profile is read when the button is pressed, so the path follows the session as it is at
    // that moment.
    setError(await cover(getState().user.profile ? connect(isHere) : create(isHere)));
  };

  return { connectAndCreate, loading: busy, error };
}
