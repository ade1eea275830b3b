import { clientApi } from '@/core/api/clientApi';
import { envConfig } from '@/core/config/envConfig';
import { selectEnvironment } from '@/core/http/clients';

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
