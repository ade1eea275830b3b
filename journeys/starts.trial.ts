// Starts of the app in which each request in turn goes wrong. The page may say that something is missing, but nothing false.
import type { Page, Route } from '@playwright/test';

import { expect, test } from './fixture';
import { signIn } from './signIn';

/** What a whole page shows: each of it is there, or the page admits that something couldn't be loaded. */
const people = {
  'family@example.com': ['Mom', 'Message', 'Living Room', 'TV On', 'Wellness Check', 'Favorites', 'Contacts'],
  'staff@example.com': ['Ann Lee', '# Open wellness check', 'TV On', 'Library', 'Residents with no Apartments (#)'],
};
const admissions = /can’t be (loaded|shown)|Try Again|Logout|Error loading/;
const LATE = 20_000;
/** A page that is right ends its trial at once; only a wrong one waits that long. */
const PATIENCE = 30_000;
const AT_ONCE = 4;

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

/** What the page says, to eyes and to ears, and how often; without its numbers, since times go on. */
async function wordsOf(page: Page) {
  const words = await page.evaluate(() => [
    ...document.body.innerText.split('\n'),
    ...[...document.querySelectorAll('[aria-label]')].flatMap((one) => one.getAttribute('aria-label')!.split(/, |: /)),
  ]);
  const counts = new Map<string, number>();
  for (const word of words.map((text) => text.trim().replace(/\d+/g, '#')).filter(Boolean))
    counts.set(word, (counts.get(word) ?? 0) + 1);
  return counts;
}

async function wrongIn(page: Page, healthy: ReadonlyMap<string, number>, landmarks: readonly string[]) {
  const words = await wordsOf(page);
  const admits = [...words.keys()].some((word) => admissions.test(word));
  return [
    ...[...words].flatMap(([word, count]) =>
      count > (healthy.get(word) ?? 0) && !admissions.test(word) ? [`says "${word}"`] : [],
    ),
    ...(admits ? [] : landmarks.filter((mark) => !words.has(mark)).map((mark) => `lacks "${mark}" without a word`)),
  ];
}

for (const [person, landmarks] of Object.entries(people)) {
  test(person, async ({ page, browser }) => {
    const open = async (watch?: (fresh: Page) => unknown) => {
      const context = await browser.newContext({ storageState });
      const fresh = await context.newPage();
      await watch?.(fresh);
      await fresh.goto('/');
      return fresh;
    };
    await signIn(page, person);
    await expect(page.getByText(landmarks[0]!).first()).toBeVisible();
    const storageState = await page.context().storageState({ indexedDB: true });
    await page.close();

    const asked = new Set<string>();
    const sound = await open((fresh) =>
      fresh.on('request', (request) => {
        const { pathname } = new URL(request.url());
        if (['xhr', 'fetch'].includes(request.resourceType()) && !pathname.includes('socket.io')) asked.add(pathname);
      }),
    );
    await expect.poll(() => wrongIn(sound, new Map(), landmarks)).not.toContainEqual(expect.stringMatching(/^lacks/));
    await sound.waitForTimeout(5000);
    const healthy = await wordsOf(sound);
    await sound.context().close();

    const trials = [...asked].flatMap((path) => Object.entries(faults).map(([name, fault]) => ({ path, name, fault })));
    console.log(`${person}: ${asked.size} requests, ${trials.length} starts`);
    const failed: string[] = [];
    const work = async () => {
      for (let trial = trials.shift(); trial; trial = trials.shift()) {
        const { path, name, fault } = trial;
        const tried = await open((fresh) => fresh.route(({ pathname }) => pathname === path, fault));
        const end = Date.now() + PATIENCE + (name === 'comes late' ? LATE : 0);
        let wrong: string[];
        do {
          await tried.waitForTimeout(2000);
          wrong = await wrongIn(tried, healthy, landmarks);
        } while (wrong.length && Date.now() < end);
        if (wrong.length) failed.push(`${path} ${name}: the page ${wrong.join(', ')}`);
        if (wrong.length) console.log(failed.at(-1));
        await tried.unrouteAll({ behavior: 'ignoreErrors' });
        await tried.context().close();
      }
    };
    await Promise.all(Array.from({ length: AT_ONCE }, work));
    expect(failed).toEqual([]);
  });
}
