import { expect, test } from './fixture';
import { expectLive, signIn } from './signIn';

test('staff add a resident, who takes the place of another when the save succeeds', async ({ page, standin }) => {
  const name = 'Evangelinarosamundhartwel';
  await signIn(page, 'staff@example.com');
  await page.getByTestId('mobileAccountSettingBtn').click();
  await page.getByText('Community Settings').click();
  await page.getByRole('button', { name: 'Add Resident' }).click();
  await expect(page.getByText('25 Characters remaining')).toBeVisible();
  const add = page.getByRole('button', { name: 'Add Resident' }).last();
  await add.click();
  await expect(page.getByText('Resident Name is required')).toBeVisible();
  await page.getByLabel('Resident Name', { exact: true }).fill(name);

  await page.getByText('Select', { exact: true }).click();
  await page.getByText('101 - Ann Lee').click();
  await page.getByText('Replace Resident', { exact: true }).click();
  const refusal = { status: 422, body: { error: 'Not today.' }, times: 1 };
  await standin.control.fail({ path: '/elder_care/resident', method: 'POST', ...refusal });
  await add.click();
  await expect(page.getByText('Not today.')).toBeVisible();
  await page.getByText('OK', { exact: true }).click();

  await expectLive(standin);
  await add.click();
  await expect(page.getByText('This resident has been successfully added to the community.')).toBeVisible();
  await page.getByText('Continue', { exact: true }).click();
  await page.getByRole('button', { name: 'Back' }).last().click();
  await expect(page.getByTestId(/^card_/).first()).toContainText(`101${name}`);
  await expect(page.getByText('Residents with no Apartments (2)')).toBeVisible();

  // A name without a blank stays on the screen.
  await page
    .getByTestId(/^card_/)
    .first()
    .click();
  await expect(page.getByRole('button', { name: 'Video Call', exact: true })).toBeVisible();
  for (const press of ['Preferences and Settings', 'Edit']) {
    await page.getByRole('button', { name: press, exact: true }).last().click();
    const heading = page.getByRole('heading', { name });
    await expect
      .poll(async () => {
        const box = await heading.last().boundingBox();
        return box && box.x + box.width;
      })
      .toBeLessThanOrEqual(390);
  }

  await page.getByText('Delete Resident', { exact: true }).click();
  await page.getByLabel('Type DELETE').press('Escape');
  await expect(page.getByRole('dialog')).toHaveCount(0);
});

test('a contact is invited, and the invitation withdrawn', async ({ page, standin }) => {
  await signIn(page, 'staff@example.com');
  await page.getByText('Ann Lee').click();
  await page.getByText('2 Linked Accounts').click();
  await page.getByText('Invite Contact').click();
  await page.getByLabel('Email', { exact: true }).fill('carl@example.org');
  await standin.control.fail({ path: '/elder_care/residents/add_relative', delay: 500 });
  const send = page.getByRole('button', { name: 'Send Invite' });
  for (const key of ['Enter', 'Enter', 'Space']) await send.press(key);
  await expect(page.getByText('Invite Sent')).toBeVisible();
  expect((await standin.control.mailbox()).filter(({ to }) => to === 'carl@example.org')).toHaveLength(1);
  await page.getByText('Continue', { exact: true }).click();
  await page.getByText('carl@example.org').click();
  await expect(page.getByText('Pending Account Creation')).toBeVisible();
  await page.getByText('Cancel Invite').click();
  await page.getByText('Yes. Cancel invite').click();
  await expect(page.getByText('Account invite cancelled successfully.')).toBeVisible();
  await expect(page.getByText('Invite Contact')).toBeVisible();
  await expect(page.getByText('carl@example.org')).toBeHidden();
});

test('who adds a way for notifications gets what they see, though a colleague has just switched them all off', async ({
  page,
  browser,
  standin,
}) => {
  const colleague = await browser.newPage({ baseURL: standin.url });
  for (const phone of [page, colleague]) {
    await signIn(phone, 'staff@example.com');
    await phone.getByText('Ann Lee').first().click();
    await phone.getByText('Preferences and Settings').click();
    await phone.getByText('Notification Preferences').click();
  }
  for (const [phone, option, shown] of [
    [colleague, 'Enable Notifications', 'Disabled'],
    [page, 'Enable SMS', 'Enabled'],
  ] as const) {
    await phone.getByRole('checkbox', { name: option }).click();
    await phone.getByRole('button', { name: 'Done' }).click();
    await expect(phone.getByRole('button', { name: `Notification Preferences, ${shown}` })).toBeVisible();
  }
  await colleague.close();
});

test('an apartment chosen for one resident waits while staff look at another, whose form doesn’t take it', async ({
  page,
  standin,
}) => {
  const apartment = page.getByLabel('Apartment', { exact: true }).last();
  const openForm = async () => {
    for (const name of ['Preferences and Settings', 'Edit'])
      await page.getByRole('button', { name, exact: true }).last().click();
  };
  await signIn(page, 'staff@example.com');
  await expectLive(standin);
  await page.getByText('Ann Lee').click();
  await openForm();
  await page.getByText('Change', { exact: true }).click();
  await page.getByText('102 - Empty').click();
  await page.getByText('Move Resident', { exact: true }).click();
  await expect(apartment).toHaveValue('102 (0 rooms)');

  const payload = { facility_id: '1', resident_id: '202' };
  await standin.control.push({ user: 'staff@example.com', type: 'BATTERY_LEVEL_LOW', payload });
  await page.getByText('Continue', { exact: true }).click();
  await openForm();
  await expect(apartment).toHaveValue('None');
  for (const place of [/202\/prefs/, /202$/, /201\/edit/]) {
    await page.goBack();
    await expect(page).toHaveURL(place);
  }
  await expect(apartment).toHaveValue('102 (0 rooms)');
});
