// 1,500 channels to choose favorites from, in a real browser: scrolled to the last one, ticked and searched.
import { test } from '../journeys/fixture';
import { signIn } from '../journeys/signIn';
import { longestPause, report } from './measure';

const CHANNELS = 1500;
const FIRST_LATER = 100;
const LAST = FIRST_LATER + CHANNELS - 12 - 1;

test('favorites', async ({ page, standin }) => {
  await standin.control.channels({ count: CHANNELS });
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
  const ticking = await longestPause(page, async () => {
    for (let row = 0; row < 5; row += 1) await rows.nth(row).click();
  });
  report('longest pause while five of them were ticked', ticking, 50);
  const searching = await longestPause(page, async () => {
    await page.getByPlaceholder('Search').fill('nature 1');
    await page.getByText('100 - Nature 100-NA100').waitFor();
  });
  report('longest pause while one was searched for', searching, 50);
});
