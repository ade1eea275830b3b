// 1,500 channels to choose favorites from, in a real browser: scrolled to the last one, ticked and searched.
import { test } from '../journeys/fixture';
import { signIn } from '../journeys/signIn';
import { longestPause, report, timeToAnswer } from './measure';

const CHANNELS = 1500;
const FIRST_LATER = 100;
const LAST = FIRST_LATER + CHANNELS - 12 - 1;

test('favorites', async ({ page, standin }) => {
  await standin.control.channels({ count: CHANNELS });
  // Providers send finished pictures; the service's drawings would take longer than the list.
  await page.route('**/pictures/logo-*', (route) => route.fulfill({ path: 'src/assets/pictures/unknown_hdmi.png' }));
  await signIn(page, 'family@example.com');
  await page.getByText(/Linked Accounts/).waitFor();
  await page.waitForLoadState('networkidle');
  await page.getByText('Favorites', { exact: true }).click();
  await page.getByText('Manage TV Favorites').click();
  const rows = page.getByRole('checkbox');
  await rows.first().waitFor();
  await page.mouse.move(200, 500);

  const scrolling = await longestPause(page, async () => {
    const last = page.getByText(`${LAST} - `);
    while (!(await last.isVisible())) {
      await page.mouse.wheel(0, 450);
      await page.waitForTimeout(30);
    }
  });
  report(`longest pause while ${CHANNELS} channels were scrolled through`, scrolling, 50);
  const ticked = '[role=checkbox][aria-checked=true]';
  const isMore = ([selector, before]: [string, number]) => document.querySelectorAll(selector).length > before;
  let slowest = 0;
  for (let row = 0; row < 5; row += 1) {
    const before = await page.locator(ticked).count();
    slowest = Math.max(slowest, await timeToAnswer(page, () => rows.nth(row).click(), isMore, [ticked, before]));
  }
  report('from a press on one of them to its painted tick, at worst', slowest, 50);
  const searching = await longestPause(page, async () => {
    await page.getByPlaceholder('Search').fill('nature 1');
    await page.getByText('100 - Nature 100-NA100').waitFor();
  });
  report('longest pause while one was searched for', searching, 50);
});
