/*
 * Ends the profile set-up: names and picture come from the createProfile store, the alert choices
 * from the caller, and all are sent before any verification starts. With a number, a code is then
 * requested and the verifying screen opens; without one the user goes straight on. After each wait
 * the hook checks that the user is still on the screen before it navigates or shows a refusal.
 */
import { useState } from 'react';

import { clientApi } from '@/core/api/clientApi';
import { dashboardApi } from '@/core/api/dashboardApi';
import { updateLaunchCounter } from '@/core/community/appTexts';
import { tellError } from '@/core/dialogs/tell';
import type { profile } from '@/core/records/user';
import { navigateTo } from '@/core/routes/navigateTo';
import { rememberPlace } from '@/core/routes/rememberPlace';
import { routeNames } from '@/core/routes/routeNames';
import { useBusy } from '@/core/routes/useBusy';
import { session } from '@/core/session/session';
import { getState } from '@/core/store/access';

import { clearLoginError } from '../sign_in/authenticate';
import { refusalText } from '../sign_in/signIn';

async function uploadPicture(): Promise<Partial<profile>> {
  const { profileImage: image } = getState().createProfile;
  // An empty object adds nothing when it is spread into the session update, so no picture field is
  // written.
  if (!image) return {};
  const answer = await dashboardApi.updateUserProfilePic({ image });
  // The picture's uri on the device fills both fields, so the session can show the new picture
  // without asking the server for its address.
  if (answer.ok) return { profile_picture: { uri: image.uri, url: image.uri } };
  tellError('Unable to update profile photo. Please try again later.');
  return {};
}

function navProfileCreatedPage() {
  // While a switch set-up is under way the user returns to installing the device, and the page
  // that welcomes them is left out.
  if (getState().user.isSwitchSetupInProgress) {
    navigateTo('SWITCH_INSTALL_NAVIGATOR', { screen: routeNames.SWITCH_INSTALL_DEVICE, params: { firstTime: true } });
  } else {
    navigateTo('PROFILE_CREATED_SCREEN');
  }
}

/** Saves what the set-up has collected, then verifies the number, if one was given. */
export function useSetMobileNumber(alerts: { sms: boolean; email: boolean }) {
  const { busy: loading, cover } = useBusy();
  const [error, setError] = useState('');

  const save = async () => {
    const { createProfile } = getState();
    const details = {
      first_name: createProfile.firstName ?? '',
      last_name: createProfile.lastName ?? '',
      receive_sms_missed_call: alerts.sms,
      receive_email_missed_call: alerts.email,
    };
    const answer = await dashboardApi.updateUserDetails(details);
    // A refused picture doesn't fail the save: it shows its own message and the details still
    // count. Only refused details make save return false.
    const picture = await uploadPicture();
    if (!answer.ok) {
      tellError('Unable to update profile. Please try again later.');
      return false;
    }
    // The session follows the server, so it changes only once the details have been accepted.
    session.updateUser({ ...details, ...picture, launch_count: 1 });
    void updateLaunchCounter();
    return true;
  };

  const handleSubmit = async (number: string) => {
    setError('');
    const isHere = rememberPlace();
    const saved = await cover(save());
    // Whoever has gone back to change the number needs no code for the old one.
    if (!saved || !isHere()) return;
    // The empty string from the skip button ends here, after the save but before any code is sent.
    if (!number) return navProfileCreatedPage();
    const response = await cover(clientApi.sendOtpMobileVerification(number));
    if (!isHere()) return;
    // The profile is already saved at this point. The user stays on the screen, and another submit
    // saves the details again before it asks for a new code.
    if (!response.ok) return setError(refusalText(response, number));
    clearLoginError();
    navigateTo('VERIFY_PHONE_NUMBER_SCREEN', { goBack: false, mobileNumber: number, firstTime: true });
  };

  return { handleSubmit, loading, error, clearError: () => setError('') };
}
