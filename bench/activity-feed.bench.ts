// A day on which a TV box told 5,000 events, 500 of them drawn, in a real browser.
import { expect } from '@playwright/test';

import { test } from '../journeys/fixture';
import { signIn } from '../journeys/signIn';
import { longestPause, report } from './measure';

const AIM = 50;

test.use({ scenario: 'maple-court' });

test('activity feed', async ({ page }) => {
  await signIn(page, 'family@example.com');
  await page.getByText('OK', { exact: true }).click();
  await page.getByText('Bedroom Activity Feed').first().click();
  const previous = page.getByRole('button', { name: 'Previous day' });
  for (let day = 0; day < 3; day += 1) await previous.click();
  await page.waitForLoadState('networkidle');

  // The busy day is the one before.
  const hours = page.getByText(/^\d+ events occurred/);
  const arrival = await longestPause(page, async () => {
    await previous.click();
    await expect(hours.first()).toBeVisible();
    await page.waitForTimeout(500);
  });
  report('longest pause while the day arrives', arrival, AIM);

  await hours.first().hover();
  const scrolling = await longestPause(page, async () => {
    for (let turn = 0; turn < 60; turn += 1) {
      await page.mouse.wheel(0, turn < 30 ? 100 : -100);
      await page.waitForTimeout(16);
    }
  });
  report('longest pause while it scrolls', scrolling, AIM);

  const change = await longestPause(page, async () => {
    await page.getByRole('button', { name: 'Next day' }).click();
    await page.waitForTimeout(500);
    await previous.click();
    await expect(hours.first()).toBeVisible();
    await page.waitForTimeout(500);
  });
  report('longest pause while the day changes and comes back', change, AIM);
});
