import type { Page } from '@playwright/test';

import { expect, test } from './fixture';
import { button } from './press';
import { expectLive, signIn } from './signIn';

const back = (page: Page) => button(page, 'Back').click();
const card = (page: Page, name: string) => page.getByTestId(/^card_/).filter({ hasText: name });

test('an apartment is added, gets its resident though a colleague has just filled it, and an empty one is deleted', async ({
  page,
  browser,
  standin,
}) => {
  await standin.control.addAssistTile({ name: 'Maintenance', tied_to: 'Apartment' });
  await standin.control.askForHelp({ resident: 'Ann Lee', tile: 'Maintenance' });
  await signIn(page, 'staff@example.com');
  await expect(card(page, 'Ann Lee')).toBeVisible();
  await expectLive(standin);

  await page.getByTestId('mobileAccountSettingBtn').click();
  await page.getByText('Community Settings').click();
  await button(page, 'Add Apartment').click();
  await page.getByLabel('Apartment Number').fill('103');
  await button(page, 'Add').click();
  await expect(page.getByText('This apartment has been successfully added.')).toBeVisible();
  await button(page, 'Continue').click();
  await back(page);

  await card(page, '103').click();
  await expect(page.getByText('Apartment Details')).toBeVisible();
  await button(page, 'Edit').click();
  await expect(page.getByText('Apartment Empty')).toBeVisible();
  await page.getByText('Select a resident').click();
  await page.getByText('Ann Lee').last().click();
  await expect(page.getByText('Ann Lee will be moved from Apartment 101 to Apartment 103.')).toBeVisible();
  await button(page, 'Move Resident').click();
  await expect(page.getByText('Apartment Occupied')).toBeVisible();
  const colleague = await (await browser.newContext({ baseURL: standin.url })).newPage();
  await signIn(colleague, 'staff@example.com');
  await card(colleague, '103').click();
  await button(colleague, 'Edit').click();
  await colleague.getByText('Select a resident').click();
  await colleague.getByText('Bob Hart').last().click();
  await button(colleague, 'Save Changes').click();
  await expect(colleague.getByText('Saved!')).toBeVisible();
  await button(page, 'Save Changes').click();
  await expect(page.getByText('will remove Bob Hart from apartment 103')).toBeVisible();
  await button(page, 'Replace Resident').click();
  await expect(page.getByText('The changes you made were successfully saved.')).toBeVisible();
  await button(page, 'Continue').click();
  // What Ann asked for is about the apartment that she has left.
  await expect(button(page, /Assist Requests/)).toHaveText('Assist Requests');

  await button(page, 'Edit').click();
  const number = page.getByLabel('Apartment Number or Name');
  await number.fill('104');
  const room_id = /rooms\/(\d+)/.exec(page.url())?.[1];
  await standin.control.emit({ type: 'UPDATE_ROOM', payload: { id: room_id, room_id, number: '105' } });
  await expect(page.getByText('105', { exact: true }).first()).toBeAttached();
  await expect(number).toHaveValue('104');
  await back(page);
  await expect(page.getByText('Exit without saving?')).toBeVisible();
  await button(page, 'Cancel').click();
  await button(page, 'Delete Apartment').click();
  await button(page, 'Delete').click();
  await expect(page.getByText('Ann Lee still lives there.')).toBeVisible();
  await page.keyboard.press('Escape');
  await back(page);
  await button(page, 'Exit').click();
  await back(page);

  await card(page, '102').click();
  await button(page, 'Edit').click();
  await button(page, 'Delete Apartment').click();
  await button(page, 'Delete').click();
  await expect(page.getByText('Deleted Successfully')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(card(page, '102')).toHaveCount(0);

  // Not those of the apartment that was open before.
  const asked = page.waitForRequest(/get_residents\?/);
  await card(page, 'Library').click();
  const room = new URL((await asked).url()).searchParams.get('room_id');
  await expect(page).toHaveURL(new RegExp(`/rooms/${room}$`));
});

test('what somebody else changes of a community space stays, although its form is open here', async ({
  page,
  browser,
  standin,
}) => {
  const lastSave = async () =>
    (await standin.control.requests()).filter(({ path }) => path === '/elder_care/rooms/update').at(-1)?.fields;
  const other = await (await browser.newContext({ baseURL: standin.url })).newPage();
  await signIn(other, 'staff@example.com');
  await signIn(page, 'staff@example.com');
  await expectLive(standin, 2);
  await card(page, 'Library').click();
  await button(page, 'Edit').click();
  await page.getByLabel('Number').fill('L1');
  await expect.poll(lastSave).toMatchObject({ number: 'L1' });

  await card(other, 'Library').click();
  await button(other, 'Edit').click();
  await other.getByLabel('Name', { exact: true }).fill('Reading Room');
  await other.getByText('Notification Preferences').click();
  await other.getByText('Enable TV Turn On').click();
  await expect(page.getByText('Disabled', { exact: true })).toBeVisible();

  await page.getByLabel('Phone').fill('2025550123');
  await button(page, 'Done').click();
  await expect.poll(lastSave).toMatchObject({ phone_number: '2025550123' });
  await page.reload();
  await expect(page.getByRole('heading', { name: 'Reading Room' })).toBeVisible();
  await button(page, 'Edit').click();
  await expect(page.getByText('Disabled', { exact: true })).toBeVisible();
});

test.describe('in two communities', () => {
  test.use({ scenario: 'maple-court' });

  test('an apartment stands where it was added, although another community is selected by the answer', async ({
    page,
    browser,
    standin,
  }) => {
    const colleague = await (await browser.newContext({ baseURL: standin.url })).newPage();
    await signIn(colleague, 'staff@example.com');
    await expect(card(colleague, 'Ann Lee')).toBeVisible();
    await signIn(page, 'manager@example.com');
    await expectLive(standin, 2);
    await page.getByTestId('mobileAccountSettingBtn').click();
    await page.getByText('Community Settings').click();
    await button(page, 'Add Apartment').click();
    await page.getByLabel('Apartment Number').fill('777');
    await standin.control.fail({ path: '/elder_care/rooms/add', delay: 4000, times: 1 });
    await page.keyboard.press('Enter');

    await page.goBack();
    await button(page, 'Back').click();
    await page.getByTestId('mobileAccountSettingBtn').click();
    await page.getByText('Switch Community').click();
    await page.getByText('Birch Terrace').click();
    await expect(card(page, 'Nora Lindqvist')).toBeVisible();
    await expect(card(colleague, '777')).toHaveCount(0);
    await expect(page.getByText('This apartment has been successfully added.')).toBeVisible();
    await button(page, 'Continue').click();
    await expect(card(colleague, '777')).toBeVisible();
    await expect(card(page, '777')).toHaveCount(0);
  });
});
