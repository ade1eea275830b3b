import { forgetAhead } from '@/core/http/ahead';
import { log } from '@/core/logging/log';
import type { authUser, NudgeFields, profile } from '@/core/records/user';
import { appStorage } from '@/core/storage/appStorage';
import { dispatch, getState } from '@/core/store/access';
import { socketActions } from '@/core/store/socket';
import { userActions } from '@/core/store/user';

const nudgeFields = [
  'video_call_nudge_available',
  'video_call_nudge_link_uuid',
  'reminder_nudge_available',
  'reminder_nudge_link_uuid',
  'daily_checkin_nudge_available',
  'daily_checkin_nudge_link_uuid',
  'user_feedback_nudge_available',
  'stay_in_touch_nudge_available',
  'its_been_a_while_nudge_available',
] as const satisfies (keyof NudgeFields)[];

const detailFields = [
  'id',
  'email',
  'mobile_number',
  'first_name',
  'last_name',
  'receive_sms_missed_call',
  'receive_email_missed_call',
  'launch_count',
  ...nudgeFields,
] as const satisfies (keyof profile)[];

const storedFields = [
  'facility_id',
  'facility_name',
  'id',
  'role',
  'user_name',
  'email',
  'first_name',
  'last_name',
  'mobile_number',
  'auth_token',
  'launch_count',
  ...nudgeFields,
] as const satisfies (keyof authUser & keyof profile)[];

const pick = <Fields extends keyof profile>(from: Partial<profile>, fields: readonly Fields[]) =>
  Object.fromEntries(fields.map((field) => [field, from[field]])) as Pick<profile, Fields>;

/** The part of the profile that the phone keeps between two starts, written into `target`. */
export const getAuthUser = (user: profile, target: authUser = {}): authUser =>
  Object.assign(target, pick(user, storedFields), {
    access_token: user.auth_token,
    facilities: user.facilities?.map(({ id, name, roles }) => ({ id, name, roles })),
  });

/** Some servers wrap the details of a user once more. */
export type UserDetails = Partial<profile> & { data?: Partial<profile> };

/** The profile with what the server now says of the user. */
export function getUserObject(user: Partial<profile> | null, answer: UserDetails): profile {
  const details = answer.data ?? answer;
  return {
    ...user,
    ...pick(details, detailFields),
    name: details.name,
    user_name: details.name,
    profile_picture: { ...details.profile_picture, uri: details.profile_picture?.url },
  };
}

const store = (user: profile) => appStorage.storeUser(getAuthUser(user));

/** Stored first: what starts with the profile (the socket, a reload) reads the stored user. */
async function logIn(user: profile) {
  await store(user);
  dispatch(userActions.setProfile(user));
}

/** Changes fields of the signed-in user, here and on the phone. */
function updateUser(fields: Partial<profile>) {
  log.debug('inside updateUser:', fields);
  const { profile } = getState().user;
  // A late answer must not sign in again who has left.
  if (!profile) return;
  const user = { ...profile, ...fields };
  dispatch(userActions.setProfile(user));
  void store(user);
}

function storeUser() {
  const user = getState().user.profile;
  if (user) void store(user);
}

async function logOut() {
  forgetAhead();
  dispatch(userActions.setProfile(null));
  dispatch(socketActions.setSelectedCommunityId(''));
  dispatch(userActions.setSelectedCommunityId(''));
  await appStorage.removeUser();
  await appStorage.remove('prevCommunity');
  await appStorage.remove('isSwitchInstallInProgress');
}

export const session = { logIn, updateUser, storeUser, logOut };
