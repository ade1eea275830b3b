// Starts of the app in which each request in turn goes wrong. The page may say that something is missing, but nothing false.
import type { Browser, Page, Route } from '@playwright/test';

import { expect, test } from './fixture';
import { signIn } from './signIn';

/** What a whole page shows: each of it is there, or the page admits that something couldn't be loaded. */
const people = {
  'family@example.com': ['Mom', 'Message', 'Living Room', 'TV On', 'Wellness Check', 'Favorites', 'Contacts'],
  'family2@example.com': ['Grandma', 'Henry Odell', 'Living Room'],
  'staff@example.com': ['Ann Lee', 'Open wellness check', 'Living Room: TV On', 'Library', 'Residents with no Apart'],
};
const admissions = /can’t be (loaded|shown)|Try Again|Logout|Error loading/;
const LATE = 20_000;
const AT_ONCE = 4;
/** A page that is right ends its trial; only a wrong one waits that long. */
const PATIENCE = 30_000;

/** Every list, however deep, begins with nothing. */
const withGaps = (value: unknown): unknown => {
  if (Array.isArray(value)) return [null, ...value.map(withGaps)];
  if (value === null || typeof value !== 'object') return value;
  return Object.fromEntries(Object.entries(value).map(([key, inner]) => [key, withGaps(inner)]));
};

const faults: Record<string, (route: Route) => Promise<void>> = {
  'answers 500': (route) => route.fulfill({ status: 500, json: { error: 'Internal error' } }),
  'answers without data': (route) => route.fulfill({ json: { data: null } }),
  'has gaps in its lists': async (route) => {
    const response = await route.fetch();
    const text = await response.text();
    await route.fulfill({ response, body: text && JSON.stringify(withGaps(JSON.parse(text))) });
  },
  'comes late': async (route) => {
    await new Promise((resolve) => setTimeout(resolve, LATE));
    await route.continue();
  },
};

const isAnswer = (type: string, address: string) => ['xhr', 'fetch'].includes(type) && !address.includes('socket.io');

/** All that can be seen or heard, one thing a line, without the numbers: times go on. */
const linesOf = async (page: Page) =>
  (await page.locator('body').ariaSnapshot())
    .split('\n')
    .map((line) =>
      line
        .replace(/\[[^\]]*\]/g, '')
        .replace(/^[\s-]+|:?\s*$/g, '')
        .replace(/\d+/g, '#'),
    )
    .filter(Boolean);

async function faultsOf(page: Page, healthy: ReadonlySet<string>, landmarks: readonly string[]) {
  const lines = await linesOf(page);
  const text = lines.join('\n');
  const found = lines.filter((line) => !healthy.has(line) && !admissions.test(line)).map((line) => `says ${line}`);
  if (await page.getByTestId('loadingView').first().isVisible()) found.push('is covered');
  if (!admissions.test(text))
    found.push(...landmarks.filter((mark) => !text.includes(mark)).map((mark) => `lacks ${mark} without a word`));
  return found;
}

async function start(browser: Browser, storageState: object, prepare?: (page: Page) => unknown) {
  const context = await browser.newContext({ storageState: storageState as never });
  const page = await context.newPage();
  await prepare?.(page);
  await page.goto('/');
  return page;
}

for (const [person, landmarks] of Object.entries(people)) {
  test(person, async ({ page, browser }) => {
    await signIn(page, person);
    for (const mark of landmarks) await expect(page.getByText(mark.split(':')[0]!).first()).toBeVisible();
    await page.waitForLoadState('networkidle');
    const state = await page.context().storageState({ indexedDB: true });
    await page.close();

    const asked = new Set<string>();
    const sound = await start(browser, state, async (fresh) => {
      fresh.on('request', (request) => {
        if (isAnswer(request.resourceType(), request.url())) asked.add(new URL(request.url()).pathname);
      });
    });
    await expect.poll(() => faultsOf(sound, new Set(), landmarks)).not.toContainEqual(expect.stringMatching(/^lacks/));
    await sound.waitForTimeout(5000);
    const healthy = new Set(await linesOf(sound));
    await sound.context().close();

    const trials = [...asked].flatMap((path) => Object.keys(faults).map((fault) => ({ path, fault })));
    console.log(`${person}: ${asked.size} requests, ${trials.length} starts`);
    const report: string[] = [];
    const work = async () => {
      for (let trial = trials.shift(); trial; trial = trials.shift()) {
        const { path, fault } = trial;
        const tried = await start(browser, state, (fresh) =>
          fresh.route((address) => address.pathname === path, faults[fault]!),
        );
        let found: string[] = [];
        for (const until = Date.now() + (fault === 'comes late' ? LATE : 0) + PATIENCE; Date.now() < until;) {
          await tried.waitForTimeout(2000);
          found = await faultsOf(tried, healthy, landmarks);
          if (!found.length) break;
        }
        if (found.length) {
          report.push(`${path} ${fault}`);
          console.log(`${path} ${fault}: the page ${found.join('; ')}`);
        }
        await tried.context().close();
      }
    };
    await Promise.all(Array.from({ length: AT_ONCE }, work));
    expect(report.sort()).toEqual([]);
  });
}
