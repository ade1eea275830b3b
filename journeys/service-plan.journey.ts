import type { Page } from '@playwright/test';

import { expect, test, type Standin } from './fixture';
import { button, press } from './press';
import { signIn } from './signIn';

test.use({ scenario: 'maple-court' });

const user = 'home@example.com';

async function openPlan(page: Page) {
  await expect(page).toHaveURL(/org/);
  await page.goto(page.url().replace(/(org\/\d+).*/, '$1/manageServicePlan'));
  await expect(page.getByText('Your Payments')).toBeVisible();
}

const sent = async ({ control }: Standin, path: string) =>
  (await control.requests()).filter((request) => request.method === 'POST' && request.path.endsWith(path)).length;

test.beforeEach(async ({ page }) => {
  // The browser of these tests may refuse notices, about which the owner of a check-in is told.
  await page.addLocatorHandler(page.getByText("Don't ask me again"), (button) => button.click());
});

test('after a failed payment a new card puts things right', async ({ page, standin }) => {
  await standin.control.plan({ user, state: 'failed', days: -10 });
  await signIn(page, user);
  await expect(page.getByText(/^There was a problem billing your card ending in 9999 on/)).toBeVisible();
  await page.goto(page.url().replace(/(org\/\d+).*/, '$1/account/membership'));
  await page.getByRole('link', { name: /^Please update your billing information/ }).press('Enter');
  await expect(page.getByText('Total: $29.99 - FAILED')).toBeVisible();
  await expect(page.getByText('Change Service Plan')).toBeHidden();

  await press(page, 'Update Billing Info');
  await expect(page.getByText('Your card will be charged $29.99 immediately.')).toBeVisible();
  await page.getByLabel('Expiration Date').fill('12/31');
  await page.getByLabel('Security Code', { exact: true }).fill('8642');
  await page.getByLabel('Name on Card').fill('Zora Quill');
  await page.getByLabel('Billing Zip Code').fill('1234');
  await page.getByLabel('Name on Card').focus();
  await expect(page.getByText('Invalid Zip Code')).toBeVisible();
  await page.getByLabel('Billing Zip Code').fill('97531');
  const problem = /^There's a problem with the billing information/;
  for (const [digit, text] of [
    ['2', problem],
    ['3', 'Prepaid cards are not supported.'],
    ['4', problem],
  ] as const) {
    await page.getByLabel('Card Number').fill(digit.repeat(16));
    await press(page, 'Update Billing Info');
    await expect(page.getByText(text)).toBeVisible();
  }
  await page.getByLabel('Card Number').fill('1'.repeat(16));
  await button(page, 'Update Billing Info').dblclick();
  await expect(page.getByText('Your Billing Info was Updated')).toBeVisible();
  await expect(page.getByText('XXXX XXXX XXXX 1111')).toBeVisible();
  await press(page, 'OK');
  await expect(page.getByText('Total: $29.99 - PAID')).toBeVisible();
  await expect(page.getByText('Change Service Plan')).toBeVisible();
  expect(await sent(standin, 'create_user_card')).toBe(2);

  const kept = await page.evaluate(() => JSON.stringify([location.href, { ...localStorage }, { ...sessionStorage }]));
  expect(kept).not.toMatch(/1111|8642|Zora|97531|tok_local/);
});

test('a plan is changed, then paid for good, with one charge although its answer is lost', async ({
  page,
  standin,
}) => {
  const { control } = standin;
  await signIn(page, user);
  await openPlan(page);
  await page.getByText('Change Service Plan').click();
  await press(page, 'Change to Annual');
  await expect(page.getByText(/^Your card will be charged \$299 on/)).toBeVisible();
  await press(page, 'Continue');
  await expect(page.getByText(/^You switched from Monthly Billing .* to Annual Billing/)).toBeVisible();

  await page.getByText('Change Service Plan').click();
  await press(page, 'Change to All-In');
  await expect(page.getByText('Your card will be charged $449.00.')).toBeVisible();
  await press(page, 'Cancel');
  expect(await sent(standin, 'upgrade_to_all_in')).toBe(0);
  await press(page, 'Change to All-In');
  await control.fail({ path: '/account/details/v3', status: 500 });
  await press(page, 'Upgrade to All-In');
  await expect(page.getByText('Please try again later')).toBeVisible();
  await press(page, 'Ok');
  await control.clearFaults();
  const other = await page.context().newPage();
  await other.goto(page.url());
  await openPlan(other);
  await other.getByText('Change Service Plan').click();
  for (const device of [other, page]) {
    await press(device, 'Change to All-In');
    await expect(device.getByText('Your card will be charged $449.00.')).toBeVisible();
  }
  await control.fail({ path: '/api/subscription/upgrade_to_all_in', lost: true, times: 1 });
  await press(page, 'Upgrade to All-In');
  await expect(page.getByText('Your card will be charged $449.00 immediately.')).toBeVisible();
  await press(other, 'Upgrade to All-In');
  await expect(other.getByText('Your card will be charged $449.00.')).toHaveCount(0);
  await press(page, 'Continue');
  expect(await sent(standin, 'upgrade_to_all_in')).toBe(1);
});

test('who cancels the plan and then deletes the membership is signed out', async ({ page }) => {
  await signIn(page, user);
  await openPlan(page);
  await page.getByText('Cancel Service Plan').click();
  await press(page, 'Continue with cancellation');
  await page.getByText('It costs too much').click();
  await page.getByLabel('Additional Comments').fill('Too many channels');
  await press(page, 'Cancel Service Plan');
  const word = page.getByLabel('Type CANCEL PLAN to continue');
  await word.fill('cancel plan');
  await expect(button(page, 'Cancel Service Plan')).toBeDisabled();
  await word.fill('CANCEL PLAN');
  await press(page, 'Cancel Service Plan');
  await press(page, 'OK');
  await expect(page.getByText('We’re sorry to see you go.')).toBeVisible();
  await page.getByText('Delete Membership').click();
  await press(page, 'Delete monthly plan');
  await page.getByLabel('Type DELETE to continue').fill('DELETE');
  await press(page, 'Delete Membership');
  await press(page, 'OK');
  await expect(page.getByText('Get Started')).toBeVisible();
});
