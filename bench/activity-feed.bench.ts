// A day on which a TV box told 5,000 events, 500 of them drawn, in a real browser.
import { expect } from '@playwright/test';

import { test } from '../journeys/fixture';
import { signIn } from '../journeys/signIn';
import { longestPause, report } from './measure';

const AIM = 50;
/** Until a day has come and is drawn. Looking for it meanwhile would itself hold up the page. */
const ARRIVAL = 2000;

test.use({ scenario: 'maple-court' });

test('activity feed', async ({ page }) => {
  await signIn(page, 'family@example.com');
  await page.getByText('OK', { exact: true }).click();
  await page.getByText('Bedroom Activity Feed').first().click();
  const previous = page.getByRole('button', { name: 'Previous day' });
  for (let day = 0; day < 3; day += 1) await previous.click();
  await page.waitForTimeout(ARRIVAL);

  const press = async (name: string) => {
    await page.getByRole('button', { name }).focus();
    return longestPause(page, async () => {
      await page.keyboard.press('Enter');
      await page.waitForTimeout(ARRIVAL);
    });
  };
  // The busy day is the one before.
  report('longest pause while the day arrives', await press('Previous day'), AIM);
  await expect(page.getByText(/^\d+ events occurred/)).toHaveCount(24);

  await page.mouse.move(200, 400);
  const scrolling = await longestPause(page, async () => {
    for (let turn = 0; turn < 60; turn += 1) {
      await page.mouse.wheel(0, turn < 30 ? 100 : -100);
      await page.waitForTimeout(16);
    }
  });
  report('longest pause while it scrolls', scrolling, AIM);
  report('longest pause when another day takes its place', await press('Previous day'), AIM);
  report('longest pause when it comes back', await press('Next day'), AIM);
});
