import { expect, type Page } from '@playwright/test';

const CODE = '246810';

/** From the first page to the moment after the right code. */
export async function signIn(page: Page, address: string) {
  await page.goto('/');
  await page.getByText('Get Started').click();
  await page.getByRole('textbox').fill(address);
  await page.getByText('Continue', { exact: true }).click();
  await expect(page.getByText('We sent a one-time code to')).toBeVisible();
  await page.keyboard.type(CODE);
}
