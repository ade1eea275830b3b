/*
 * Runs the page on which a code is entered, either to sign in or to verify a mobile number. Typing
 * the last digit submits the code, and sending a new one shares the same lock, so the two can't
 * overlap. Errors go through the login record of the store, which also decides whether the field
 * is emptied. Each request remembers the page it began on, and its answer shows an error only
 * while the user is still there.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';

import { clientApi } from '@/core/api/clientApi';
import { settled } from '@/core/http/serverResponse';
import { navigateTo } from '@/core/routes/navigateTo';
import { rememberPlace } from '@/core/routes/rememberPlace';
import { useBusy } from '@/core/routes/useBusy';
import { useRouteParams } from '@/core/routes/useRouteParams';
import { session } from '@/core/session/session';
import { getState } from '@/core/store/access';
import { formatPhone } from '@/core/text/phoneNumber';

import { readAccount } from '../shared/readAccount';
import { tellSaved } from '../shared/tellSaved';
import { addressFields } from './address';
import { Authenticate, clearLoginError, showLoginError } from './authenticate';
import { refusalText } from './signIn';
import { useLoginError } from './useLoginError';

const LENGTH = 6;

/** Signs in with the code, or verifies a mobile number with it. */
export function useSignInWithOtp(verifyNumber: boolean) {
  const { email, mobileNumber, ctx, firstTime = false, goBack: backToAccount = false } = useRouteParams('SIGNIN_OTP');
  const destination = email ?? mobileNumber ?? '';
  const navigation = useNavigation();
  const { busy: loading, cover, close } = useBusy();
  const error = useLoginError();
  const [otp, setOtp] = useState('');
  const [requests, setRequests] = useState(0);
  // A ref changes at once, whereas state would change only with the next render and let a second
  // call slip through.
  const checking = useRef(false);
  useEffect(() => clearLoginError, []);

  /** Until the server has answered, the same code must not be sent again: it works only once. */
  const covered = async (work: (isHere: () => boolean) => Promise<void>) => {
    if (checking.current) return;
    checking.current = true;
    // finally releases the lock even when the work throws; otherwise no further code could be
    // sent.
    await cover(work(rememberPlace())).finally(() => {
      checking.current = false;
    });
    // A refused code makes room for the next attempt.
    if (getState().navigation.login?.loginFail) setOtp('');
  };

  const finishVerification = (isHere: () => boolean) => {
    // The number is verified by now, so it is stored even when the user has left; only the step to
    // the next page asks whether they are still here.
    session.updateUser({ mobile_number: destination });
    if (firstTime && isHere()) navigateTo('PROFILE_CREATED_SCREEN');
    if (!backToAccount) return;
    tellSaved('userMobileNumberUpdated');
    close();
  };

  const handleSubmit = (code: string) =>
    covered(async (isHere) => {
      if (!verifyNumber) return Authenticate({ kind: 'otp', ...(await addressFields(destination)), otp: code }, isHere);
      const mobile_number = await formatPhone(destination);
      // The check handed to settled reads the account afresh and then compares its number with
      // this one. Both pass through formatPhone, so a different notation doesn't count as a
      // difference.
      const response = await settled(await clientApi.verifyMobileNumber({ mobile_number, otp: code }), async () => {
        await readAccount();
        return (await formatPhone(getState().user.profile?.mobile_number)) === mobile_number;
      });
      if (response.ok) finishVerification(isHere);
      else if (isHere()) showLoginError(refusalText(response, destination));
    });

  const changeCode = (code: string) => {
    setOtp(code);
    // The error outlives the emptying of the field and goes with the first new digit.
    if (error && code) clearLoginError();
    // With a LENGTH of 6, five digits wait and the sixth submits.
    if (code.length === LENGTH) void handleSubmit(code);
  };

  const sendOtp = () =>
    covered(async (isHere) => {
      if (!destination) return;
      setOtp('');
      const response = verifyNumber
        ? await clientApi.sendOtpMobileVerification(await formatPhone(destination))
        : await clientApi.sendOtpSignIn(await addressFields(destination));
      if (!isHere()) return;
      if (response.ok) clearLoginError();
      else showLoginError(refusalText(response, destination));
      // Refused requests count as well; one whose page was left doesn't get this far.
      setRequests((count) => count + 1);
    });

  const leave = () => {
    if (ctx === 'create_account') navigateTo('SIGNIN');
    else navigation.goBack();
  };

  return {
    destination,
    firstTime,
    otp,
    requests,
    error,
    loading,
    changeCode,
    sendOtp,
    leave,
    skip: () => navigateTo('PROFILE_CREATED_SCREEN'),
  };
}
