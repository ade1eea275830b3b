/*
 * Carries a credential to the servers and comes back with a finished profile or a text for the
 * user. signIn first registers the device to get a token, has the credential checked against that
 * token, and then lets fetchProfile gather communities and details under it. Expected refusals are
 * returned as values with ok set to false, so callers branch on ok. Storing the result is left to
 * the caller.
 */
import { analyticsApi } from '@/core/api/analyticsApi';
import { appServerApi } from '@/core/api/appServerApi';
import { type AddressKind, clientApi } from '@/core/api/clientApi';
import { dashboardApi } from '@/core/api/dashboardApi';
import { runtime } from '@/core/config/runtime';
import type { Failure, ServerResponse } from '@/core/http/serverResponse';
import { generateDeviceInfo } from '@/core/logging/deviceInfo';
import { log } from '@/core/logging/log';
import type { profile } from '@/core/records/user';
import { closeSession } from '@/core/session/signOut';
import { getState } from '@/core/store/access';
import { modifyLoginError } from '@/core/text/loginError';
import { device } from '@/platform/device';

import { buildProfile } from '../shared/buildProfile';

export type Credential =
  | { kind: 'password'; email: string; password: string }
  | { kind: 'otp'; type: AddressKind; value: string; otp: string }
  | { kind: 'link'; value: string };

const UNREACHABLE = 'Error reaching the servers. Please contact admin.';
const NO_CONNECTION = 'Error connecting to the servers. Please contact admin.';
const UNANSWERED = 'We can’t reach VelmoraTV. Please check your internet connection and try again.';
const DENIED = 'Access denied. Please contact admin.';

/**
 * The literal false lets TypeScript tell a refusal from a success by ok alone.
 */
const refused = (error: string) => ({ ok: false as const, error });

function check(credential: Credential, access_token: string) {
  if (credential.kind === 'password') return clientApi.clientSignIn({ ...credential, access_token });
  if (credential.kind === 'otp') {
    const { type, value, otp } = credential;
    return clientApi.clientSignInUsingOtp({ type, value, otp, access_token });
  }
  // A link goes through the same call as a code, with its token in the otp field.
  return clientApi.clientSignInUsingOtp({ type: 'link', value: '', otp: credential.value, access_token });
}

const typedIn = (credential: Credential) =>
  credential.kind === 'password' ? credential.email : credential.kind === 'otp' ? credential.value : undefined;

/** The server's reason in words, with the attempts that are left. */
export function refusalText(answer: ServerResponse<unknown>, typed?: string, unnamed = UNANSWERED) {
  const { message, total_attempts: total, current_attempts: used } = (answer.data ?? {}) as Failure['data'];
  // The attempts left are counted only when both numbers came: 5 in total and 1 used leave 4.
  // Otherwise the count stays undefined.
  const left = typeof total === 'number' && typeof used === 'number' ? total - used : undefined;
  return message ? modifyLoginError(getState().user.errorMessagesConfig, message, typed, left) : unnamed;
}

/** Builds the profile of the user whose token `user` holds. */
export async function fetchProfile(user: Partial<profile>) {
  const token = user.auth_token ?? '';
  const communities = await clientApi.managingFacilitiesV2(token);
  // A failed request and an empty list end alike, since a profile needs at least one community.
  if (!communities.ok || !communities.data?.length) return refused(DENIED);
  const details = await dashboardApi.userDetails();
  if (!details.ok) return refused(NO_CONNECTION);
  const built = buildProfile({ user, communities: communities.data, details: details.data });
  if (!built.name) log.warn('The user has no name yet');
  // Nobody waits for this answer, so a slow server here doesn't delay the sign-in.
  void appServerApi.login(token, built.name || built.email || '');
  return { ok: true as const, user: built };
}

const countPhone = async (token: string) =>
  analyticsApi.registerDevice([{ name: 'phone_app_stats', data: await generateDeviceInfo() }], token);

/** Turns a credential into the signed-in user, or into the text that says why not. Changes nothing on this phone. */
export async function signIn(credential: Credential) {
  const registered = await clientApi.register(await device.uniqueId());
  const token = registered.ok && registered.data?.access_token;
  if (!token) return refused(UNREACHABLE);
  // Counting runs beside the sign-in; its own catch keeps a failure from becoming an unhandled
  // rejection.
  if (runtime.env === 'prod')
    void countPhone(token).catch((error: unknown) => log.error('The phone was not counted', error));
  const checked = await check(credential, token);
  // An answer can arrive properly and still lack success, which counts as a refusal too. The texts
  // chosen here appear only when the server gives no message.
  if (!checked.ok || !checked.data?.success) {
    const unnamed = checked.status === 401 ? 'Invalid email or password.' : NO_CONNECTION;
    return refused(refusalText(checked, typedIn(credential), unnamed));
  }
  // auth_token comes last, so the registered token wins over one in the answer.
  const loaded = await fetchProfile({ ...checked.data, auth_token: token });
  if (!loaded.ok) {
    // The server has already accepted the credential by now, so the session is closed before the
    // refusal is passed on.
    await closeSession();
    return loaded;
  }
  // Missing residents don't spoil the sign-in: links is then undefined, and Authenticate skips
  // what depends on it.
  const links = await clientApi.getResidents(loaded.user.facility_id ?? '', token);
  return { ...loaded, links: links.ok ? links.data.data : undefined };
}
