// The board of requests for help with 300 open ones, while 20 a second change, in a real browser.
import { expect } from '@playwright/test';

import { test } from '../journeys/fixture';
import { expectLive, signIn } from '../journeys/signIn';
import { longestPause, report } from './measure';

const AIM = 50;
const OPEN = 300;
const SECONDS = 10;
const EACH_SECOND = 20;

test('assist board', async ({ page, standin: { control } }) => {
  test.setTimeout(120_000);
  await control.addAssistTile({ name: 'Maintenance' });
  const ids: string[] = [];
  for (let count = 0; count < OPEN; count += 1)
    ids.push((await control.askForHelp({ resident: 'Ann Lee', tile: 'Maintenance' })).id);
  await signIn(page, 'staff@example.com');
  await page.getByRole('tab', { name: 'Assist' }).click();
  const tabs = page.getByRole('tab', { name: /\(\d+\)/ });
  await expect(tabs.nth(1)).toHaveText(`Unassigned (${OPEN})`);
  await tabs.nth(1).click();
  await expectLive({ control });

  const pause = await longestPause(page, async () => {
    for (let change = 0; change < SECONDS * EACH_SECOND; change += 1) {
      const id = ids[(change * 7) % OPEN]!;
      // A quarter comes from colleagues’ phones, without the record.
      if (change % 4 === 0) void control.takeRequest({ id, by: 'staff@example.com' });
      else void control.moveRequest({ id, status: `Step ${change}`, closed: change % 4 === 3 });
      await page.waitForTimeout(1000 / EACH_SECOND);
    }
  });
  report('longest pause while requests change', pause, AIM);

  // What a burst leaves open is read together.
  await page.waitForTimeout(7000);
  const shown = await tabs.allTextContents();
  await page.reload();
  await page.getByRole('tab', { name: 'Assist' }).click();
  await expect(tabs).toHaveText(shown);
});
