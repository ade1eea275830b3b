// The dashboard of 2,000 apartments, a TV box in each, in a real browser, with every answer 50 ms late.
import type { Page } from '@playwright/test';

import { test, type Standin } from '../journeys/fixture';
import { signIn } from '../journeys/signIn';

const EVENTS = 5000;
const SECONDS = 5;
const SEARCH_PAUSE = 500;
/** Apartment 101 leads the list. */
const FIRST = 'Ann Lee';

const report = (name: string, value: number, aim?: number) =>
  console.log(`${value.toFixed(0).padStart(6)} ms  ${name}${aim ? ` (aim: under ${aim})` : ''}`);

/** Notes in the page when the first card is painted, and how long the page ever kept others waiting. */
function watchPage(name: string) {
  const notes = { firstCard: 0, longestPause: 0 };
  Object.assign(window, { notes });
  const look = () => {
    const [card] = document.querySelectorAll('[data-testid^="card_"]');
    if (card?.textContent?.includes(name)) setTimeout(() => (notes.firstCard = performance.now()));
    else requestAnimationFrame(look);
  };
  look();
  let last = performance.now();
  const tick = new MessageChannel();
  tick.port1.onmessage = () => {
    const now = performance.now();
    notes.longestPause = Math.max(notes.longestPause, now - last);
    last = now;
    setTimeout(() => tick.port2.postMessage(0));
  };
  tick.port2.postMessage(0);
}
type Notes = { notes: { firstCard: number; longestPause: number } };
const notesOf = (page: Page) => page.evaluate(() => (window as unknown as Notes).notes);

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

async function timeOfFirstCard(page: Page, address: string) {
  await page.goto(address);
  await page.waitForFunction(() => (window as unknown as Notes).notes.firstCard > 0);
  return (await notesOf(page)).firstCard;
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
  await timeOfFirstCard(page, '/');
  await page.addInitScript(beBarePage, { lists, name: FIRST });

  const app: number[] = [];
  const bare: number[] = [];
  for (let round = 0; round < ROUNDS; round += 1) {
    bare.push(await timeOfFirstCard(page, '/standin'));
    app.push(await timeOfFirstCard(page, '/'));
  }
  report('from opening a bare page that asks for the same lists to the first name', median(bare));
  report('from opening the app, signed in, to the first card', median(app));
  console.log(`${(median(app) / median(bare)).toFixed(1).padStart(6)} times as long as the bare page (aim: 3)`);
}

/** Boxes report in bursts, each several times. Afterwards the page must have asked for every one of them. */
async function measureEvents(page: Page, { control }: Standin, boxes: string[]) {
  await page.evaluate(() => void ((window as unknown as Notes).notes.longestPause = 0));
  const asked = new Set<string>();
  page.on('response', (response) => {
    const ids = new URL(response.url()).searchParams.get('switch_ids');
    if (ids && response.ok()) for (const id of ids.split(',')) asked.add(id);
  });
  const started = performance.now();
  const orders: Promise<unknown>[] = [];
  while (orders.length < EVENTS) {
    const due = Math.min(EVENTS, ((performance.now() - started) / 1000 / SECONDS) * EVENTS);
    while (orders.length < due)
      orders.push(control.box({ id: boxes[orders.length % boxes.length]!, state: { current_state: 6 } }));
    await new Promise((resolve) => setTimeout(resolve, 5));
  }
  await Promise.all(orders);
  const took = (performance.now() - started) / 1000;
  await page.waitForTimeout(1000);
  report(
    `longest pause while ${EVENTS} state events came in ${took.toFixed(1)} s`,
    (await notesOf(page)).longestPause,
    50,
  );
  const lost = boxes.filter((id) => !asked.has(id)).length;
  if (lost) throw new Error(`The page missed the news of ${lost} TV boxes.`);
}

/** From the last key to the painted list, without the pause that the search waits for. */
async function measureSearch(page: Page) {
  await page.getByPlaceholder('Search').focus();
  await page.evaluate(() => {
    addEventListener('input', () => {
      const typed = performance.now();
      const look = () => {
        const cards = [...document.querySelectorAll('[data-testid^="card_"]')];
        const found = cards.length > 0 && cards.every((card) => card.textContent?.includes('Ada Adams'));
        if (found) setTimeout(() => Object.assign(window, { filtered: performance.now() - typed }));
        else requestAnimationFrame(look);
      };
      if ((document.activeElement as HTMLInputElement).value === 'ada adams') look();
    });
  });
  await page.keyboard.type('ada adams', { delay: 60 });
  const filtered = await page.waitForFunction(() => (window as unknown as { filtered?: number }).filtered);
  report(
    'from the end of the search pause to the filtered list',
    Number(await filtered.jsonValue()) - SEARCH_PAUSE,
    50,
  );
}

test.use({ scenario: 'big-court', viewport: { width: 820, height: 1180 } });

test('dashboard', async ({ page, standin }) => {
  await signIn(page, 'staff@example.com');
  await page.getByText(FIRST).waitFor();
  await standin.control.fail({ path: '*', delay: 50 });
  await page.addInitScript(watchPage, FIRST);
  // Read at once: the browser forgets it with the next page.
  const placements = page
    .waitForResponse((response) => response.url().includes('/get_rooms_switches'))
    .then((response): Promise<{ switch_ids: string[] }[]> => response.json());
  await measureOpening(page);
  const boxes = (await placements).flatMap(({ switch_ids }) => switch_ids);
  await page.waitForTimeout(3000);
  await measureEvents(page, standin, boxes);
  await measureSearch(page);
});
