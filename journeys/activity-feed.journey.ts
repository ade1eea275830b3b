import type { Page } from '@playwright/test';

import { shiftDate } from '../standin/control/shiftDate';
import { expect, test } from './fixture';
import { button } from './press';
import { signIn } from './signIn';

const startAt = '2026-01-15T15:20';
test.use({ scenario: 'maple-court', startAt });

/** The resident has called in vain, which the first device tells. */
async function openRoom(page: Page, room: string, first = true) {
  await signIn(page, 'family@example.com');
  if (first) await button(page, 'OK').click();
  await page.getByText(`${room} Activity Feed`).first().click();
}

test('a family sets up the feed room by room, and only where the camera may look it shows who is there', async ({
  page,
  standin: { control },
}) => {
  await control.forgetFeed({ resident: 'Ann Lee' });
  await openRoom(page, 'Bedroom');
  for (const room of ['Living Room', 'Bedroom']) {
    await expect(page.getByRole('heading', { name: `${room} Activity Feed Setup` }).last()).toBeVisible();
    await button(page, 'Next').click();
    const vision = page.getByRole('switch', { name: 'Turn on VelmoraTV Vision' });
    await expect(vision).toBeChecked();
    if (room === 'Bedroom') await vision.click();
    await button(page, 'Next').click();
    await expect(page.getByRole('switch', { name: /^Photo when/ })).toBeChecked();
    await button(page, 'Next').click();
    await expect(page.getByRole('radio', { name: 'Only the first time each day' })).toBeChecked();
    await button(page, 'Next').click();
    await expect(page.getByRole('switch', { name: 'Daily summary by email' })).toBeChecked();
    await control.fail({ path: '/elder_care/rooms/email_setting', status: 500, times: 1 });
    await button(page, 'Finish').click();
    await expect(page.getByText('Some error occured, please try again')).toBeVisible();
    await button(page, 'Finish').click();
  }
  await expect(page.getByText('All done!')).toBeVisible();
  await button(page, 'Continue').click();
  await expect(page.getByRole('heading', { name: 'Bedroom Activity' })).toBeVisible();
  await button(page, 'Back').click();
  await expect(page.getByRole('img', { name: /^TV State:/ })).toHaveCount(2);
  await expect(page.getByRole('img', { name: /^Presence:/ })).toHaveCount(1);
});

test('a photo that one relative reports and deletes is gone when another looks again', async ({
  page,
  browser,
  baseURL,
  standin: { control },
}) => {
  await control.feedEvent({ resident: 'Ann Lee', type: 'user_presence', ago: 10, withPhoto: true });
  await control.feedEvent({ resident: 'Ann Lee', type: 'sneeze', ago: 20 });
  const far = await browser.newContext({ baseURL });
  await far.addInitScript(shiftDate, (await control.clock({ to: startAt })).ahead);
  const other = await far.newPage();
  const hour = '3 PM: 2 events occurred during this hour.';
  for (const relative of [page, other]) {
    await openRoom(relative, 'Living Room', relative === page);
    await expect(relative.getByText('Jan 15 (Today)')).toBeVisible();
    await button(relative, hour).click();
    await expect(relative.getByRole('heading', { name: 'Jan 15, 3 PM - 4 PM (EST)' })).toBeVisible();
    await expect(button(relative, 'Open the photo')).toBeVisible();
  }

  await button(page, 'Open the photo').click();
  await page.getByText('Report False Detection').click();
  await page.getByRole('checkbox', { name: /I agree/ }).click();
  await page.getByRole('checkbox', { name: 'It was a pet' }).click();
  await button(page, 'Submit False Detection Report').click();
  await button(page, 'Continue').click();
  await button(page, 'Previous photo').click();
  await expect(page.getByText('Reported as false detection').last()).toBeHidden();
  await button(page, 'Next photo').click();
  await expect(page.getByText('Reported as false detection').last()).toBeVisible();
  await button(page, 'Delete this photo').click();
  await button(page, 'Delete Photo').click();
  await expect(page.getByText('Photo was deleted successfully.')).toBeVisible();

  await button(other, 'Back').click();
  await button(other, hour).click();
  await other.getByText('This photo was deleted.').click();
  await expect(button(other, 'Previous photo')).toBeVisible();
  await expect(button(other, 'Next photo')).toBeHidden();
  for (const _ of ['photo', 'hour']) await button(other, 'Back').click();
  await other.getByRole('button', { name: /^2 PM: / }).click();
  await expect(other.getByText('02:34 PM (EST)').first()).toBeVisible();
  await expect(other.getByText('Sneezing')).toBeHidden();
  await far.close();
});

test('of a room’s settings only what was turned is saved, also when it is put back; one that couldn’t be read stays', async ({
  page,
  standin: { control },
}) => {
  await control.fail({ path: '/elder_care/rooms/get_email_setting', status: 500 });
  await openRoom(page, 'Living Room');
  await page.getByRole('button', { name: 'Menu' }).last().click();
  await page.getByText('Settings', { exact: true }).last().click();
  await page.getByRole('switch', { name: 'TV turned on' }).click();
  await page.getByRole('tab', { name: 'Notifications' }).click();
  await button(page, "Don't Exit").click();
  await button(page, 'Save Changes').click();
  await button(page, 'Continue').click();
  await page.getByRole('switch', { name: 'TV turned on' }).click();
  await button(page, 'Save Changes').click();
  await expect(page.getByText('Saved!')).toBeVisible();
  const saved = (await control.requests()).filter(({ method, path }) => method === 'POST' && /_settings?$/.test(path));
  expect(saved.map(({ fields }) => [fields.event_type, fields.enable])).toEqual([
    ['tv_on', 'false'],
    ['tv_on', 'true'],
  ]);
});

test('who turns notifications on in the settings and comes back is no longer warned', async ({ page, context }) => {
  await openRoom(page, 'Living Room');
  await page.getByRole('button', { name: 'Menu' }).last().click();
  await page.getByText('Settings', { exact: true }).last().click();
  const warning = page.getByLabel('This phone shows no notifications');
  await expect(warning).toBeVisible();
  await context.grantPermissions(['notifications']);
  await page.waitForFunction(() => Notification.permission === 'granted');
  await page.evaluate(() => {
    for (const value of ['hidden', 'visible']) {
      Object.defineProperty(document, 'visibilityState', { configurable: true, value });
      document.dispatchEvent(new Event('visibilitychange'));
    }
  });
  await expect(warning).toBeHidden();
});
