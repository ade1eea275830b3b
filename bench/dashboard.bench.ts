// The dashboard of 2,000 apartments, a TV box in each, in a real browser, with every answer 50 ms late.
import type { Page } from '@playwright/test';

import { test, type Standin } from '../journeys/fixture';
import { signIn } from '../journeys/signIn';
import { longestPause, report, timeToAnswer, timeToOpen } from './measure';

const EVENTS = 5000;
const SECONDS = 5;
const SEARCH_PAUSE = 500;
/** Apartment 101 leads the list. */
const FIRST = 'Ann Lee';

const firstCardShows = (name: string) =>
  Boolean(document.querySelector('[data-testid^="card_"]')?.textContent?.includes(name));

const allCardsShow = (name: string) => {
  const cards = [...document.querySelectorAll('[data-testid^="card_"]')];
  return cards.length > 0 && cards.every((card) => card.textContent?.includes(name));
};

type List = { url: string; headers: Record<string, string> };

/** The least that a page can do for the first card: ask for the residents and rooms, and show one. */
function beBarePage({ lists, name }: { lists: List[]; name: string }) {
  if (location.pathname !== '/standin') return;
  const answers = Promise.all(lists.map(async ({ url, headers }) => (await fetch(url, { headers })).json()));
  void answers.then((found: { residents?: { name: string }[] }[]) => {
    const resident = found.flatMap(({ residents = [] }) => residents).find((each) => each.name === name);
    document.body.innerHTML = `<p data-testid="card_1">${resident?.name}</p>`;
  });
}

const ROUNDS = 5;
const median = (values: number[]) => values.sort((one, other) => one - other)[Math.floor(values.length / 2)]!;

async function measureOpening(page: Page) {
  const lists: List[] = [];
  page.on('request', (request) => {
    const url = request.url();
    if (/\/elder_care\/(residents|rooms\/all)\?/.test(url) && lists.length < 2)
      lists.push({ url, headers: request.headers() });
  });
  await timeToOpen(page, '/', firstCardShows, FIRST);
  await page.addInitScript(beBarePage, { lists, name: FIRST });

  const app: number[] = [];
  const bare: number[] = [];
  for (let round = 0; round < ROUNDS; round += 1) {
    bare.push(await timeToOpen(page, '/standin', firstCardShows, FIRST));
    app.push(await timeToOpen(page, '/', firstCardShows, FIRST));
  }
  report('from opening a bare page that asks for the same lists to the first name', median(bare));
  report('from opening the app, signed in, to the first card', median(app));
  console.log(`${(median(app) / median(bare)).toFixed(1).padStart(6)} times as long as the bare page (aim: 3)`);
}

/** Boxes report in bursts, each several times. Afterwards the page must have asked for every one of them. */
async function measureEvents(page: Page, { control }: Standin, boxes: string[]) {
  const asked = new Set<string>();
  page.on('response', (response) => {
    const ids = new URL(response.url()).searchParams.get('switch_ids');
    if (ids && response.ok()) for (const id of ids.split(',')) asked.add(id);
  });
  const started = performance.now();
  let took = 0;
  const pause = await longestPause(page, async () => {
    const orders: Promise<unknown>[] = [];
    while (orders.length < EVENTS) {
      const due = Math.min(EVENTS, ((performance.now() - started) / 1000 / SECONDS) * EVENTS);
      while (orders.length < due)
        orders.push(control.box({ id: boxes[orders.length % boxes.length]!, state: { current_state: 6 } }));
      await new Promise((resolve) => setTimeout(resolve, 5));
    }
    await Promise.all(orders);
    took = (performance.now() - started) / 1000;
    await page.waitForTimeout(1000);
  });
  report(`longest pause while ${EVENTS} state events came in ${took.toFixed(1)} s`, pause, 50);
  const lost = boxes.filter((id) => !asked.has(id)).length;
  if (lost) throw new Error(`The page missed the news of ${lost} TV boxes.`);
}

/** Without the pause that the search waits for. */
async function measureSearch(page: Page) {
  await page.getByPlaceholder('Search').focus();
  const type = () => page.keyboard.type('ada adams', { delay: 60 });
  const answered = await timeToAnswer(page, type, allCardsShow, 'Ada Adams');
  report('from the end of the search pause to the filtered list', answered - SEARCH_PAUSE, 50);
}

test.use({ scenario: 'big-court', viewport: { width: 820, height: 1180 } });

test('dashboard', async ({ page, standin }) => {
  const placements = page.waitForResponse((response) => response.url().includes('/get_rooms_switches'));
  await signIn(page, 'staff@example.com');
  await page.getByText(FIRST).waitFor();
  // The browser forgets it with the next page.
  const boxes = ((await (await placements).json()) as { switch_ids: string[] }[]).flatMap((room) => room.switch_ids);
  await standin.control.fail({ path: '*', delay: 50 });
  await measureOpening(page);
  await page.waitForTimeout(3000);
  await measureEvents(page, standin, boxes);
  await measureSearch(page);
});
