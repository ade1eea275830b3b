/*
 * Runs whole sign-ins through Authenticate and checks what they leave in the store, in the phone's
 * storage and on the message bus. Helpers first obtain a credential from the local service, as a
 * code or a link, and Authenticate then consumes it. Faults set on the service bring about
 * refusals, delays and missing answers. Store and storage are shared by the tests, so each test
 * ends by clearing the error and the session.
 */
import { clientApi } from '@/core/api/clientApi';
import { dashboardApi } from '@/core/api/dashboardApi';
import { onBus } from '@/core/bus/useBus';
import { endSession } from '@/core/session/signOut';
import { appStorage } from '@/core/storage/appStorage';
import { appStore } from '@/core/store/appStore';
import { userActions } from '@/core/store/user';
import * as time from '@/core/time/atMost';
import { localService } from '@/testing/localService';
import { until } from '@/testing/until';

import { addressFields } from './address';
import { Authenticate, clearLoginError } from './authenticate';
import type { Credential } from './signIn';

// The real store, storage and clients against the local service.

const standin = localService();
// The server names its refusals by keys such as invalid_otp; these short texts show in the
// assertions which key was answered and whether the remaining attempts were filled in.
beforeAll(() => {
  appStore.dispatch(
    userActions.setErrorMessagesConfig({
      invalid_otp: 'Wrong, $ATTEMPT_REMANING left',
      otp_expired: 'Expired',
      link_expired: 'Used',
      invalid_password: 'No match',
    }),
  );
});
afterEach(async () => {
  clearLoginError();
  await endSession();
});

const signedIn = () => appStore.getState().user.profile;
const shownError = () => appStore.getState().navigation.login?.loginErr;

/**
 * The code has to be requested before it can be used, so this helper sends that request itself.
 * The default is the code that the tests treat as right.
 */
async function byCode(address: string, otp = '246810'): Promise<Credential> {
  const fields = await addressFields(address);
  await clientApi.sendOtpSignIn(fields);
  return { kind: 'otp', ...fields, otp };
}

/**
 * The newest letter in the mailbox is the one just asked for; the token is whatever follows
 * "token=" up to the next blank.
 */
async function byLink(): Promise<Credential> {
  await clientApi.signInOtp('family@example.com');
  const letter = (await standin.control.mailbox()).at(-1);
  return { kind: 'link', value: /token=(\S+)/.exec(letter!.text)![1]! };
}

// The table holds functions, not finished credentials, so that a code or link is requested only
// when its own test runs.
test.each<[string, () => Promise<Credential>]>([
  ['a code by e-mail', () => byCode('family@example.com')],
  ['a code to a number in any notation', () => byCode('+1 (202) 555-0147')],
  ['a link', byLink],
  ['a password', async () => ({ kind: 'password', email: 'family@example.com', password: 'velmora-2468' })],
])('%s signs in, and the phone remembers', async (_, credential) => {
  // Each LOGIN message adds two entries at once: the token it carries and the token found in
  // storage at that moment. Equal entries show that the user was stored before others were told.
  const heard: unknown[] = [];
  const stop = onBus({
    LOGIN: async ({ access_token }) => heard.push(access_token, (await appStorage.getUser())?.access_token),
  });
  await Authenticate(await credential());
  await until(() => heard.length > 0);
  stop();
  expect(signedIn()).toMatchObject({ email: 'family@example.com', role: 'relative', facility_name: 'Maple Court' });
  const token = signedIn()!.auth_token;
  expect(heard).toEqual([token, token]);
  expect([await appStorage.getItem('prevCommunity'), await appStorage.getItem('env')]).toEqual([
    signedIn()!.facility_id,
    'prod',
  ]);
  expect(appStore.getState().user).toMatchObject({
    selectedCommunityId: signedIn()!.facility_id,
    roleConfig: { stay_in_touch: true, broadcast: false },
    primaryAdmin: false,
  });
});

test('who has no community is refused, and the next sign-in carries nothing of theirs', async () => {
  // With an empty list of communities the credential itself is still accepted; the refusal comes
  // later, while the profile is built. The 401 below shows that the session was closed again.
  await standin.control.fail({ path: '/elder_care/users/managing_facilities/v2', status: 200, body: [] });
  await Authenticate(await byCode('family@example.com'));
  expect([signedIn(), shownError()]).toEqual([null, 'Access denied. Please contact admin.']);
  await standin.control.clearFaults();
  expect(await dashboardApi.userDetails()).toMatchObject({ status: 401 });
});

test('the owner of a link is known as such, and the set-up of a new account knows the residents', async () => {
  // Authenticate hands over the residents only when the user's launch_count is 0, so this needs an
  // account that has not been set up yet.
  await Authenticate(await byCode('new@example.com'));
  const { user, createProfile } = appStore.getState();
  expect(user.primaryAdmin).toBe(true);
  expect(createProfile.residents).toMatchObject([{ owner: true }]);
});

test('servers whose answers nobody waits for don’t hold up a sign-in', async () => {
  const heard = jest.fn();
  const stop = onBus({ LOGIN: heard });
  for (const path of ['/api', '/login', '/cc_fw_config']) await standin.control.fail({ path, delay: 'never' });
  // The real function is taken out before the spy replaces it; otherwise the mock would call
  // itself. It shortens the wait to 500 ms, whatever limit the caller relies on.
  const { atMost } = time;
  const impatient = jest.spyOn(time, 'atMost').mockImplementation((work) => atMost(work, 500));
  await Authenticate(await byCode('family@example.com'));
  impatient.mockRestore();
  stop();
  expect(signedIn()).toMatchObject({ email: 'family@example.com' });
  expect(heard).toHaveBeenCalledTimes(1);
}, 15_000);

test('a sign-in whose user has left meanwhile changes nothing any more', async () => {
  const heard = jest.fn();
  const stop = onBus({ LOGIN: heard });
  // The profile is stored before the permissions are awaited, so this delay opens a gap in which
  // the user is signed in while Authenticate is still running. The session ends inside that gap.
  await standin.control.fail({ path: '/get_permissions', delay: 100 });
  const late = Authenticate(await byCode('family@example.com'));
  await until(() => signedIn() !== null);
  await endSession();
  await late;
  // One turn of the timers lets a late LOGIN message arrive before listening stops, so an empty
  // list of calls means that none was sent.
  await new Promise((resolve) => setTimeout(resolve));
  stop();
  expect([signedIn(), appStore.getState().user.roleConfig, heard.mock.calls]).toEqual([null, null, []]);
});

test('who has gone back to another address is signed in with that one alone', async () => {
  // Only one answer is held back, so the second sign-in overtakes the first. The first then finds
  // a newer run and must leave both the store and the session alone.
  await standin.control.fail({ path: '/clients/signin_using_otp', delay: 1000, times: 1 });
  const first = Authenticate(await byCode('family@example.com'));
  await Authenticate(await byCode('staff@example.com'));
  await first;
  expect(signedIn()).toMatchObject({ email: 'staff@example.com', role: 'admin' });
  expect(await dashboardApi.userDetails()).toMatchObject({ data: { email: 'staff@example.com' } });
  await endSession();
  // With isHere answering false, the wrong code must show no error and the right one must store no
  // profile.
  for (const code of ['000000', '246810']) await Authenticate(await byCode('family@example.com', code), () => false);
  expect(signedIn()).toBeNull();
  expect(shownError()).toBeFalsy();
});

// The last column is the text on the screen: either one from the configuration set above or a
// fixed text of signIn.ts.
test.each<[string, () => Promise<Credential>, string]>([
  ['a wrong code', () => byCode('family@example.com', '000000'), 'Wrong, 4 left'],
  [
    'a code that nobody asked for',
    async () => ({ kind: 'otp', type: 'email', value: 'staff@example.com', otp: '246810' }),
    'Expired',
  ],
  ['a wrong password', async () => ({ kind: 'password', email: 'family@example.com', password: 'x' }), 'No match'],
  [
    'a used link',
    async () => {
      // The link is spent by a first, successful sign-in, and that session is ended so that only
      // the second attempt is judged.
      const link = await byLink();
      await Authenticate(link);
      await endSession();
      return link;
    },
    'Used',
  ],
  [
    'an account without a community',
    async () => {
      await standin.control.fail({ path: '/elder_care/users/managing_facilities/v2', status: 200, body: [] });
      return byCode('family@example.com');
    },
    'Access denied. Please contact admin.',
  ],
  [
    'details that don’t come',
    async () => {
      await standin.control.fail({ path: '/elder_care/users/details', status: 500 });
      return byCode('family@example.com');
    },
    'Error connecting to the servers. Please contact admin.',
  ],
])('%s signs nobody in and says why', async (_, credential, text) => {
  await Authenticate(await credential());
  expect(shownError()).toBe(text);
  expect(signedIn()).toBeNull();
  expect(await appStorage.getUser()).toBeNull();
});
