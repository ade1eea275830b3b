import { expect, test as base } from '@playwright/test';

import { startStandin } from '../standin/standin';
import type { ScenarioName } from '../standin/world/scenarios';

export type Standin = Awaited<ReturnType<typeof startStandin>>;

/** Where the running journey's service keeps its sign-ins, for a journey that starts it again. */
export const sessionsFile = () => base.info().outputPath('sessions.json');

/** Every journey has a service of its own (`test.use({ scenario })` picks its people), and the app opens at "/". */
export const test = base.extend<{ scenario: ScenarioName; standin: Standin }>({
  scenario: ['roads', { option: true }],
  standin: async ({ scenario }, provide) => {
    const standin = await startStandin({ scenario, sessionsFile: sessionsFile() });
    await provide(standin);
    await standin.close();
  },
  baseURL: ({ standin }, provide) => provide(standin.url),
  context: async ({ context }, provide) => {
    const faults: string[] = [];
    context.on('weberror', (fault) => faults.push(fault.error().stack ?? fault.error().message));
    await context.route(
      (address) => address.hostname !== '127.0.0.1',
      (route) => route.abort(),
    );
    await provide(context);
    expect(faults, 'uncaught errors in the page').toEqual([]);
  },
});

export { expect };
