import { loadProfile } from '@/app/start/loadProfile';
import { clientApi } from '@/core/api/clientApi';
import { envConfig } from '@/core/config/envConfig';
import { selectEnvironment } from '@/core/http/clients';
import { appStorage } from '@/core/storage/appStorage';
import { appStore } from '@/core/store/appStore';

import { shiftDate } from '../../standin/control/shiftDate';
import { startStandin } from '../../standin/standin';
import type { ScenarioName } from '../../standin/world/scenarios';

export type { Fault } from '../../standin/control/faults';

type Service = Awaited<ReturnType<typeof startStandin>>;

/**
 * The local service while the tests of a file run, with the app's own clients pointed at it. With `startAt`, a text with its
 * offset, app and service live at that time: they share a clock.
 */
export function localService(scenario: ScenarioName = 'roads', startAt?: string) {
  const service = {} as Service;
  beforeAll(async () => {
    if (startAt) shiftDate(Date.parse(startAt) - Date.now());
    Object.assign(service, await startStandin({ scenario }));
    for (const key of ['api_base_url', 'chat_base_url', 'video_url', 'analytics_base_url'] as const)
      envConfig.prod[key] = service.url;
    selectEnvironment('prod');
  });
  afterEach(() => service.control.clearFaults());
  afterAll(() => service.close());
  afterAll(() => shiftDate(0));
  return service;
}

/** Signs this device in on the server, and gives back its token. The app itself doesn't know yet. */
export async function openSession(email: string) {
  const client = await clientApi.register('phone');
  const access_token = client.ok ? client.data.access_token! : '';
  await clientApi.sendOtpSignIn({ type: 'email', value: email });
  await clientApi.clientSignInUsingOtp({ type: 'email', value: email, otp: '246810', access_token });
  return access_token;
}

/** Signs the app in: its profile is what the server says of this user, and their first community is selected. */
export async function signIn(email: string) {
  const auth_token = await openSession(email);
  await appStorage.storeUser({ auth_token, access_token: auth_token });
  await loadProfile(auth_token);
  expect(appStore.getState().user.profile).toMatchObject({ email });
}
