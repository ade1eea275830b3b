import { expect, type Page } from '@playwright/test';

import type { Standin } from './fixture';

const CODE = '246810';

/** From the first page to the moment after the right code. */
export async function signIn(page: Page, address: string) {
  await page.goto('/');
  await page.getByText('Get Started').click();
  await page.getByRole('textbox').fill(address);
  await page.getByText('Continue', { exact: true }).click();
  await expect(page.getByTestId('otpInput')).toBeFocused();
  await page.keyboard.type(CODE);
}

/** Until the app has joined its socket rooms, what the service says there is lost. */
export const expectLive = ({ control }: Pick<Standin, 'control'>, devices = 1) =>
  expect
    .poll(
      async () =>
        (await control.sockets()).filter(({ rooms }) => rooms.some((room) => room.startsWith('user_'))).length,
      { timeout: 30_000 },
    )
    .toBe(devices);

/** From the resident's home. */
export async function openMessages(page: Page) {
  await page.getByTestId('msgBtn').click();
  await expect(page).toHaveURL(/\/chat/);
}
