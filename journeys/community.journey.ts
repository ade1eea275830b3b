import type { Page } from '@playwright/test';

import { expect, type Standin, test } from './fixture';
import { expectLive, signIn } from './signIn';

const openCommunity = async (page: Page) => {
  await page.getByTestId('mobileAccountSettingBtn').click();
  await page.getByText('Community Settings').click();
  await expect(page.getByRole('button', { name: /^Community Accounts/ })).toBeVisible();
};

const saves = async ({ control }: Standin) =>
  (await control.requests())
    .filter(({ path }) => path === '/elder_care/facilities/update')
    .map(({ fields: { facility_id: _id, ...fields } }) => fields);

test('two administrators change the community at once, and both changes hold', async ({ page, browser, standin }) => {
  await standin.control.community({ dnd_start: null, dnd_end: null, email: null });
  const other = await (await browser.newContext({ baseURL: standin.url })).newPage();
  await signIn(page, 'staff@example.com');
  await signIn(other, 'staff@example.com');
  await openCommunity(page);
  await openCommunity(other);

  await page.getByText('Do Not Disturb (DND)').click();
  await expect(page).toHaveTitle(/^Do not disturb – /);
  for (const [field, time] of [
    ['Start Time', '21:00'],
    ['End Time', '07:00'],
  ] as const) {
    await page.getByLabel(field).click();
    await page.locator('input[type="time"]').fill(time);
    await page.getByText('Save', { exact: true }).last().click();
  }
  await page.getByText('Save', { exact: true }).click();
  await expect(page.getByText('9:00 PM to 7:00 AM')).toBeVisible();

  await other.getByText('Edit Community').click();
  await other.getByLabel('Address', { exact: true }).fill('20 Maple Street, Springfield');
  await other.getByText('Save Changes').click();
  await expect(other.getByText('The changes you made were successfully saved.')).toBeVisible();
  await other.getByText('Continue', { exact: true }).click();
  await expect(other.getByText('20 Maple Street, Springfield')).toBeVisible();
  await expect(other.getByText('9:00 PM to 7:00 AM')).toBeVisible();

  await page.reload();
  await expect(page.getByText('9:00 PM to 7:00 AM')).toBeVisible();
  await expect(page.getByText('20 Maple Street, Springfield')).toBeVisible();
  expect(await saves(standin)).toEqual([
    { dnd_start: '21:00', dnd_end: '07:00' },
    { address: '20 Maple Street, Springfield' },
  ]);
});

test('who only has the permission for the settings invites staff, but no administrators', async ({ page, standin }) => {
  const { control } = standin;
  await control.addStaff({ name: 'Sam Reed', email: 'sam@example.com' });
  await control.permit({ permission: 'facility_settings' });
  await signIn(page, 'sam@example.com');
  await expectLive(standin);
  await openCommunity(page);
  await page.getByRole('button', { name: /^Community Accounts/ }).click();
  await page.getByRole('button', { name: /^Admins/ }).click();
  await expect(page.getByText('Dana Price')).toBeVisible();
  await expect(page.getByText('Invite Admin')).toBeHidden();
  await page.getByRole('button', { name: 'Back' }).last().click();

  await page.getByRole('button', { name: /^Staff/ }).click();
  await page.getByText('Invite Staff').click();
  await page.getByLabel('Email', { exact: true }).fill('eve@example');
  await expect(page.getByText('Please enter a valid email')).toBeVisible();
  await page.getByLabel('Email', { exact: true }).fill('eve@example.com');
  await page.getByText('Send Invite').click();
  await expect(page.getByText('Invite Sent')).toBeVisible();
  await page.getByText('Continue', { exact: true }).click();
  await page
    .getByLabel(/^eve@example.com, Invited/)
    .getByText('Cancel Invite')
    .click();
  await control.fail({ path: '/elder_care/facilities/remove_admin', lost: true, times: 1 });
  await page.getByText('Yes. Cancel invite').click();
  await expect(page.getByText('Account invite cancelled successfully.')).toBeVisible();
  await expect(page.getByText('eve@example.com')).toBeHidden();

  // Without the permission the same address opens nothing, and asks for nothing that would be refused.
  await control.permit({ permission: 'facility_settings', allowed: false });
  await page.reload();
  await expect(page.getByText('Ann Lee')).toBeVisible();
  await expect(page).not.toHaveURL(/prefs/);
  expect((await control.requests()).filter(({ status }) => status === 403)).toEqual([]);
});

test('a new tile for residents’ requests says what it lacks, and is there for everybody once it is made', async ({
  page,
}) => {
  await signIn(page, 'staff@example.com');
  await openCommunity(page);
  await page.getByRole('button', { name: /^Assist Tiles/ }).click();
  await page.getByText('Create Assist Tile').click();
  await expect(page.getByRole('heading', { name: 'Create Assist Tile' })).toBeFocused();
  await page.getByText('Create', { exact: true }).click();
  await expect(page.getByText('Name is required')).toBeVisible();
  await expect(page.getByText('Message is required')).toBeVisible();
  await page.getByLabel('Assist Tile Name', { exact: true }).fill('Laundry');
  await page.getByLabel('Response Message', { exact: true }).fill('We are on our way.');
  await page.getByText('Add at least one').first().click();
  await expect(page.getByText('Assign at least one tile manager')).toBeVisible();
  await page.getByRole('checkbox', { name: /Dana Price/ }).click();
  await page.getByText('Assign Tile Manager(s)').click();
  await page.getByText('Create', { exact: true }).click();
  await expect(page.getByText('Assist Tile added successfully')).toBeVisible();
  await expect(page.getByText('Laundry')).toBeVisible();
});
