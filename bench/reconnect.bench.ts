// What lost connections cost in a community of 2,000 apartments, in a real browser.
import type { Page } from '@playwright/test';

import { expect, test, type Standin } from '../journeys/fixture';
import { expectLive, signIn } from '../journeys/signIn';

const SECONDS = 3;
const MOST = 30;
const IN_A_MINUTE = 6;

const report = (name: string, count: number, aim: string) =>
  console.log(`${String(count).padStart(6)}     ${name} (aim: ${aim})`);

/** When the page asked the main server for something, and how often the app’s own limit held a request back. */
function watch(page: Page) {
  const seen = { asked: [] as number[], refused: 0 };
  page.on('request', (request) => {
    if (/\/(elder_care|clients)\//.test(request.url())) seen.asked.push(Date.now());
  });
  page.on('console', (message) => {
    if (message.text().includes('Rate limit exceeded')) seen.refused += 1;
  });
  return seen;
}

const mostAtOnce = (moments: readonly number[]) =>
  Math.max(...moments.map((start) => moments.filter((at) => at >= start && at < start + SECONDS * 1000).length));

async function reconnect(page: Page, { control }: Standin) {
  await control.closeSockets();
  await expectLive({ control });
  await page.waitForTimeout(60_000 / IN_A_MINUTE);
}

test.use({ scenario: 'big-court' });

test('reconnections', async ({ page, standin }) => {
  await signIn(page, 'staff@example.com');
  await page.getByText('Ann Lee').first().waitFor();
  await expectLive(standin);
  await page.waitForTimeout(5000);
  const seen = watch(page);
  await reconnect(page, standin);
  const most = mostAtOnce(seen.asked);
  report(`requests within ${SECONDS} s after a reconnection`, most, `at most ${MOST}`);
  expect(most).toBeLessThanOrEqual(MOST);

  for (let count = 1; count < IN_A_MINUTE; count += 1) await reconnect(page, standin);
  report(`requests refused by the app’s own limit in ${IN_A_MINUTE} reconnections in a minute`, seen.refused, 'none');
  expect(seen.refused).toBe(0);
});
