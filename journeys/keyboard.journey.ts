import type { Page } from '@playwright/test';

import { expect, test } from './fixture';
import { signIn } from './signIn';

const open = async (page: Page, widgets: string) => {
  await page.goto('/kit');
  await page.getByRole('button', { name: widgets, exact: true }).click();
};
const press = async (page: Page, ...keys: string[]) => {
  for (const key of keys) await page.keyboard.press(key);
};

test('a question takes the focus, keeps it, and gives it back', async ({ page }) => {
  await open(page, 'Popups');
  const asks = page.getByRole('button', { name: 'A question' });
  await asks.focus();
  await press(page, 'Enter');
  await expect(page.getByRole('dialog', { name: /^Exit without saving\? The changes/ })).toBeFocused();
  await press(page, 'Tab');
  await expect(page.getByRole('button', { name: 'Exit', exact: true })).toBeFocused();
  await press(page, 'Escape');
  await expect(page.getByText('Cancelled or gone.')).toBeVisible();
  await expect(asks).toBeFocused();
});

test('menus and lists are chosen from with the arrow keys, and pressed with Space', async ({ page }) => {
  await open(page, 'Popups');
  await page.getByRole('button', { name: 'In the middle' }).click();
  await expect(page.getByRole('dialog')).toBeFocused();
  await press(page, 'ArrowDown', 'ArrowDown', 'Space');
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(page.getByText('Manage Community')).toBeVisible();

  await open(page, 'Fields');
  const care = page.getByRole('combobox', { name: /^Care Settings/ });
  await care.focus();
  await press(page, 'Space');
  await expect(page.getByRole('dialog')).toBeFocused();
  await press(page, 'ArrowDown', 'Enter');
  await expect(care).toHaveText('Assisted Living');
});

test('the focus can be seen on a row, within the card that clips it', async ({ page }) => {
  await open(page, 'Rows');
  const row = page.getByRole('button', { name: 'Assist Requests' }).first();
  const alone = await row.screenshot();
  await row.focus();
  await press(page, 'Tab', 'Shift+Tab');
  await expect(row).toBeFocused();
  expect((await row.screenshot()).equals(alone)).toBe(false);
});

test('a date is typed, but not one that has passed', async ({ page }) => {
  await open(page, 'Dates');
  await page.getByRole('button', { name: 'Date and Time' }).click();
  const date = page.getByLabel('Date', { exact: true });
  await date.focus();
  await press(page, ...'12252021');
  await page.getByRole('button', { name: 'Save' }).click();
  await expect(page.getByText('This time has passed.')).toBeVisible();
  await date.focus();
  await press(page, ...'12252031');
  await page.getByLabel('Time', { exact: true }).focus();
  await press(page, ...'0915a');
  await page.getByRole('button', { name: 'Save' }).click();
  await expect(page.getByText('December 25, 2031 9:15 AM')).toBeVisible();
});

test('the keyboard reaches nothing of a tab that was left', async ({ page }) => {
  await signIn(page, 'staff@example.com');
  const filters = page.getByRole('button', { name: 'Filters' });
  await expect(filters).toBeVisible();
  await page.getByRole('tab', { name: 'Groups' }).focus();
  await press(page, 'Enter');
  await expect(page.getByRole('button', { name: 'Create Public Group' })).toBeVisible();
  await expect(filters).toBeHidden();
  await expect(page.getByRole('main')).toHaveCount(1);
});
