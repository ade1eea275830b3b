import { expect, test } from './fixture';
import { expectLive, signIn } from './signIn';

test('staff sign in by code, follow a TV box live, and stay signed in until they log out', async ({
  page,
  standin,
}) => {
  await page.goto('/');
  await page.getByText('Get Started').click();
  await page.getByRole('textbox').fill('staff@example.com');
  await page.getByText('Continue', { exact: true }).click();
  await expect(page.getByText('We sent a one-time code to staff@example.com')).toBeVisible();
  await page.keyboard.type('000000');
  await expect(page.getByRole('alert')).toHaveText('That code doesn’t match. You have 4 more tries.');
  // As the phone fills it in.
  await page.keyboard.insertText('246810');

  await expect(page.getByText('Residents with no Apartments (1)')).toBeVisible();
  await expect(page.getByText('1 Open wellness check')).toBeVisible();
  await expect(page.getByLabel('Living Room: TV On')).toBeVisible();
  await expectLive(standin);
  await standin.control.box({ id: '501', online: false });
  await expect(page.getByLabel('Living Room: Offline')).toBeVisible();

  await page.getByPlaceholder('Search').fill('ann');
  await expect(page.getByText('Library')).toBeHidden();
  await expect(page.getByText('Ann Lee')).toBeVisible();

  await page.reload();
  await expect(page.getByText('Ann Lee')).toBeVisible();
  await page.getByLabel('Menu').click();
  await page.getByText('Log Out').click();
  await expect(page.getByText('Get Started')).toBeVisible();
  await page.reload();
  await expect(page.getByText('Get Started')).toBeVisible();
});

test('a relative signs in by mobile number and comes straight to their resident', async ({ page }) => {
  await signIn(page, '202-555-0147');
  await expect(page.getByText('Mom')).toBeVisible();
  await expect(page.getByText('Living Room', { exact: true })).toBeVisible();
  await page.reload();
  await expect(page.getByText('Mom')).toBeVisible();
  // The pages of the sign-in are gone.
  await page.goBack();
  await expect(page).toHaveURL('about:blank');
});

test('a second tab follows who signs out and in, and keeps nothing of the one before', async ({ page, context }) => {
  await signIn(page, 'staff@example.com');
  const other = await context.newPage();
  await other.goto('/');
  await expect(other.getByText('Residents with no Apartments (1)')).toBeVisible();

  await page.getByLabel('Menu').click();
  await page.getByText('Log Out').click();
  await expect(other.getByText('Get Started')).toBeVisible();
  await signIn(page, '202-555-0147');
  await expect(other.getByText('Mom')).toBeVisible();
  await expect(page.getByText('Mom')).toBeVisible();
});
