import { clientApi } from '@/core/api/clientApi';
import { dashboardApi } from '@/core/api/dashboardApi';
import { rememberUser } from '@/core/community/asker';
import { runtime } from '@/core/config/runtime';
import { tellError, tellFailure } from '@/core/dialogs/tell';
import type { Edits } from '@/core/forms/editsOf';
import { isUncertain, type ServerResponse } from '@/core/http/serverResponse';
import type { LocalFile } from '@/core/records/common';
import type { profile } from '@/core/records/user';
import { session } from '@/core/session/session';
import { getState } from '@/core/store/access';
import { formatPhone } from '@/core/text/phoneNumber';

import { readAccount } from '../shared/readAccount';
import { tellSaved } from '../shared/tellSaved';
import { refusalText } from '../sign_in/signIn';
import { type AccountForm, namesIn } from './account.logic';

const inE164 = async (number: string | undefined) => (number?.trim() ? formatPhone(number) : '');

/** What nobody answered may be saved all the same: the app then shows what the server holds. */
function fail(answer: ServerResponse, text: string, heading: string) {
  if (isUncertain(answer)) void readAccount();
  tellFailure(answer, text, heading);
}

async function savePhoto(image: LocalFile | null): Promise<Partial<profile> | undefined> {
  if (!image?.uri) return {};
  const response = await dashboardApi.updateUserProfilePic({ image });
  if (response.ok) return { profile_picture: { uri: image.uri, url: image.uri } };
  const reason = response.status === 413 ? 'Image size is too large.' : 'Please try again later.';
  fail(response, `Unable to update profile photo. ${reason}`, 'Update Profile Photo');
  return undefined;
}

async function removeNumber() {
  const answer = await dashboardApi.removeMobileNumber();
  if (answer.ok) session.updateUser({ mobile_number: '' });
  else fail(answer, 'Unable to update Mobile Number. Please try again later.', 'Update Mobile Number');
  return answer.ok;
}

/**
 * Saves step by step and tells what went wrong. "saved": all is done. "verify": all but the new number, to which a code
 * is on its way. Nothing: the form is to stay as it was typed.
 */
export async function saveAccount(
  form: AccountForm,
  /** Missing after a save that didn't wholly succeed: the number may have been removed by it. */
  opened: AccountForm | undefined,
  edits: Edits<ReturnType<typeof namesIn>>,
): Promise<{ outcome: 'saved' | 'verify'; number: string } | undefined> {
  // The form forgets its picture when it is left, and the next steps must not reach the next user's account.
  const { profile: user, profilePhoto: image } = getState().user;
  const sameUser = rememberUser();
  const known = await inE164(user?.mobile_number);
  // Another device may have changed it since.
  const number = form.mobileNumber === opened?.mobileNumber ? known : await inE164(form.mobileNumber);
  const names = namesIn(form);
  const details = edits.isChanged(names) ? await edits.save(names, dashboardApi.updateUserDetails) : undefined;
  runtime.resolution = form.preferred_resolution;
  runtime.frame_rate = form.preferred_framerate;

  const photo = sameUser() && (await savePhoto(image));
  if (!photo || !sameUser()) return undefined;
  const refused = known && !number && !(await removeNumber());
  if (details?.ok === false) {
    fail(details, 'Unable to update profile. Please try again later.', 'Update Profile');
    return undefined;
  }
  session.updateUser({ ...names, ...photo });
  if (refused) return undefined;

  if (!number || number === known) {
    tellSaved('userAccountUpdated');
    return { outcome: 'saved', number };
  }
  const sent = await clientApi.sendOtpMobileVerification(number);
  if (sent.ok) return { outcome: 'verify', number };
  tellError(refusalText(sent, number));
  return undefined;
}
