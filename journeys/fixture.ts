import { expect, test as base } from '@playwright/test';

import { shiftDate } from '../standin/control/shiftDate';
import { startStandin } from '../standin/standin';
import type { ScenarioName } from '../standin/world/scenarios';

export type Standin = Awaited<ReturnType<typeof startStandin>>;

/** Where the running journey's service keeps its sign-ins, for a journey that starts it again. */
export const sessionsFile = () => base.info().outputPath('sessions.json');

interface Fixtures {
  /** Who lives there. */
  scenario: ScenarioName;
  /** When it begins, for the service and the app: "2026-03-08T01:59" by the community's clock. */
  startAt: string | undefined;
  standin: Standin;
  /** Moves the clock of the service and of the open pages. */
  moveClock: (to: string) => Promise<void>;
}

/** Every journey has a service of its own (`test.use({ scenario, startAt })`), and the app opens at "/". */
export const test = base.extend<Fixtures>({
  scenario: ['roads', { option: true }],
  startAt: [undefined, { option: true }],
  standin: async ({ scenario, startAt }, provide) => {
    const standin = await startStandin({ scenario, startAt, sessionsFile: sessionsFile() });
    await provide(standin);
    await standin.close();
  },
  baseURL: ({ standin }, provide) => provide(standin.url),
  moveClock: ({ standin, context }, provide) =>
    provide(async (to) => {
      const { ahead } = await standin.control.clock({ to });
      await context.addInitScript(shiftDate, ahead);
      await Promise.all(context.pages().map((page) => page.evaluate(shiftDate, ahead)));
    }),
  context: async ({ context, startAt, standin }, provide) => {
    if (startAt) await context.addInitScript(shiftDate, (await standin.control.clock({ to: startAt })).ahead);
    const faults: string[] = [];
    context.on('weberror', (fault) => faults.push(fault.error().stack ?? fault.error().message));
    context.on('console', (message) => {
      if (message.text().includes('Content Security Policy')) faults.push(message.text());
    });
    await context.route(
      (address) => address.hostname !== '127.0.0.1',
      (route) => route.abort(),
    );
    await provide(context);
    expect(faults, 'uncaught errors in the page').toEqual([]);
  },
});

export { expect };
