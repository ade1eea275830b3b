import type { Page } from '@playwright/test';

import { expect, test } from './fixture';
import { press } from './press';
import { expectLive, signIn } from './signIn';

const title = (page: Page, text: string) => page.getByText(text, { exact: true }).last();

test('a daughter chooses favorites, and none is lost when a request fails', async ({ page, standin }) => {
  const { control } = standin;
  await control.favorites({ resident: 'Ann Lee', channels: ['4:HMTV', '5:GONE'] });
  await signIn(page, 'family@example.com');
  await expect(page.getByText(/Linked Accounts/)).toBeVisible();
  await page.waitForLoadState('networkidle');
  await page.getByText('Favorites', { exact: true }).click();
  await expect(page.getByText('4 - HMTV')).toBeVisible();

  await control.fail({ path: '/elder_care/residents/get_fav_channels', status: 500 });
  await press(page, 'Manage TV Favorites');
  await expect(page.getByText('Error!!!')).toBeVisible();
  await press(page, 'OK');
  await control.clearFaults();

  await press(page, 'Manage TV Favorites');
  await expect(page.getByRole('checkbox', { name: /^4 - / })).toBeChecked();
  // With the blank that phones add.
  await page.getByPlaceholder('Search').fill('discover ');
  await page.getByRole('checkbox', { name: /^7 - / }).click();
  await press(page, 'Save Changes');
  await press(page, 'Continue');
  await expect(page.getByText('7 - WDOC')).toBeVisible();
  await expect(page.getByText('4 - HMTV')).toBeVisible();
  await page.goBack();
  await expect(page.getByTestId('videoCallBtn')).toBeVisible();
});

test('a TV box says when it can’t be reached, moves to another room, and goes', async ({ page, standin }) => {
  await signIn(page, 'family@example.com');
  await expectLive(standin);
  await page.getByTestId('settBtn').click();
  await standin.control.box({ id: '501', online: false });
  await expect(page.getByText('Console Offline')).toBeVisible();
  await press(page, 'Restart Console');
  await press(page, 'OK');
  await expect(page.getByText('Error sending command to control center.')).toBeVisible();
  await press(page, 'OK');

  await page.getByRole('tab', { name: 'Settings' }).click();
  await page.getByRole('combobox', { name: /Room Name/ }).click();
  await title(page, 'Kitchen').click();
  await press(page, 'Save Changes');
  await press(page, 'Continue');
  const kitchen = page.getByRole('button', { name: 'Settings of Kitchen' });
  await kitchen.click();
  await press(page, 'Remove from Room');
  await press(page, 'OK');
  await expect(page.getByTestId('videoCallBtn')).toBeVisible();
  await expect(kitchen).toHaveCount(0);
  await page.goto('/org/1/rooms/301/cc-details?switch_id=501');
  await expect(title(page, 'Apartment Details')).toBeVisible();
});

test('saved settings are left without a question, and who loses the TV box meanwhile is told', async ({
  page,
  standin,
}) => {
  await signIn(page, 'staff@example.com');
  await page.getByText('Ann Lee').first().click();
  await page.getByRole('button', { name: 'Settings of Living Room' }).click();
  await page.getByRole('tab', { name: 'Settings' }).click();
  await page.getByRole('radio', { name: 'Always off' }).click();
  await press(page, 'Save Changes');
  await expect(page.getByText('Saved!')).toBeVisible();
  await page.keyboard.press('Escape');
  await page.getByRole('tab', { name: 'Details' }).click();
  await expect(page.getByText('Restart Console')).toBeVisible();

  const payload = { room_id: '301', switch_id: '501' };
  await standin.control.emit({ type: 'REMOVE_SWITCH_FROM_ROOM', payload });
  await expect(page.getByText('This Console is no longer in Ann Lee’s apartment.')).toBeVisible();
});

test('who has installed a TV box chooses the usage mode on the way home', async ({ page, standin }) => {
  const { control } = standin;
  await control.usageMode({ resident: 'Ann Lee', ask: 2 });
  await signIn(page, 'new@example.com');
  await expect(page.getByText('Good job installing VelmoraTV!')).toBeVisible();
  await press(page, 'Continue');
  await page.getByText('Choose a Usage Mode').click();
  await page.getByRole('radio', { name: 'Simplified with the VelmoraTV remote' }).click();
  await press(page, 'Configure');
  await expect(page.getByText('There’s more than one source device')).toBeVisible();

  await control.sourceDevices({ box: '501', devices: [{ device_name: 'Cable box', category: 'STB' }] });
  await control.favorites({ resident: 'Ann Lee', channels: ['7:WDOC'] });
  await press(page, 'Refresh Page');
  await press(page, 'Continue');
  await press(page, 'Configure');
  await press(page, 'Add a picture later');
  await press(page, 'Skip mobile number');
  for (const step of ['Welcome!', 'relationship to you?', 'by another name?', 'Your Profile is Complete']) {
    await expect(page.getByText(step)).toBeVisible();
    await press(page, 'Continue');
  }
  await expect(page.getByTestId('autoCnctBtn')).toBeVisible();
});

test.describe('at Maple Court', () => {
  test.use({ scenario: 'maple-court' });

  test('who may not change a usage mode is told so once, and is back home', async ({ page }) => {
    await signIn(page, 'daniel@example.com');
    await expect(page.getByTestId('msgBtn')).toBeVisible();
    await page.goto('/org/1/usage-mode/select-screen?resident_id=201');
    await expect(page.getByText('You can only adjust usage settings')).toBeVisible();
    await press(page, 'OK');
    await expect(page.getByText('You can only adjust usage settings')).toBeHidden();
    await expect(page.getByTestId('msgBtn')).toBeVisible();
  });

  test('a link of the set-up leads home, too, once that is over', async ({ page, standin }) => {
    await standin.control.usageMode({ resident: 'Ann Lee', mode: 'PASSIVE' });
    await signIn(page, 'family@example.com');
    await expect(page.getByText('Ann Lee')).toBeVisible();
    await page.goto('/org/1/usage-mode/select-screen?resident_id=201&ctx=intro');
    await page.getByRole('radio').first().click();
    await press(page, 'Change Usage Mode');
    await press(page, 'Continue');
    await expect(page.getByTestId('msgBtn')).toBeVisible();
  });
});
