import { expect, test } from './fixture';
import { expectLive, signIn } from './signIn';

test('an account that is deleted on one device ends on the other', async ({ page, browser, standin }) => {
  const other = await (await browser.newContext({ baseURL: standin.url })).newPage();
  for (const device of [page, other]) await signIn(device, 'family@example.com');
  await expect(other.getByText('Mom')).toBeVisible();
  await expectLive(standin, 2);

  await page.getByLabel('Menu').click();
  await page.getByText('Manage Account').click();
  await page.getByText('Delete my account').click();
  await page.getByLabel('Type DELETE to continue').fill('delete');
  const confirm = page.getByRole('button', { name: 'Delete my account' }).last();
  await expect(confirm).toBeDisabled();
  await page.getByLabel('Type DELETE to continue').fill('DELETE');
  await confirm.click();
  await expect(page.getByText('You successfully deleted your account.')).toBeVisible();
  await expect(page.getByText('Get Started')).toBeVisible();

  await other.getByText('OK', { exact: true }).click();
  await expect(other.getByText('Get Started')).toBeVisible();
  await other.context().close();
});

test('a new picture and other changes to the account outlive a save that fails', async ({ page, standin }) => {
  await signIn(page, 'family@example.com');
  await page.getByLabel('Menu').click();
  await page.getByText('Manage Account').click();
  const name = page.getByRole('textbox', { name: 'First Name' });
  // With the old name again, there is nothing to save.
  await name.fill('Emmy');
  await name.fill('Emily');
  await page.getByText('Save Changes').click();
  await page.getByLabel('Menu').click();
  await page.getByText('Manage Account').click();
  await name.fill('');
  await page.getByText('Save Changes').click();
  await expect(page.getByText('First Name is required.')).toBeVisible();
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: 'Photos' }).click();
  await (await chooser).setFiles({ name: 'me.png', mimeType: 'image/png', buffer: await page.screenshot() });
  await name.fill('Emmy');
  // The same number as before: no code is sent.
  await page.getByRole('textbox', { name: 'Mobile Number' }).fill('(202) 555-0147');
  await standin.control.fail({ path: '/users/update_details', status: 503, times: 1 });
  await page.getByText('Save Changes').click();
  await expect(page.getByText('Unable to update profile. Please try again later.')).toBeVisible();
  await page.getByText('OK', { exact: true }).click();
  await expect(name).toHaveValue('Emmy');

  const sent = async (path: string) =>
    (await standin.control.requests()).filter((request) => request.path === path).map(({ fields }) => fields);
  const before = await sent('/users/update_profile_photo');
  await standin.control.fail({ path: '/users/update_details', delay: 1000 });
  await page.getByText('Save Changes').click();
  await page.goBack();
  await expect(page.getByText('You successfully edited your profile.')).toBeVisible();
  expect(await sent('/users/update_profile_photo')).toHaveLength(before.length + 1);
  // The last name may have been changed on another device.
  expect((await sent('/users/update_details')).at(-1)).toEqual({ first_name: 'Emmy' });
});

test('a sign-in link works once, and says so afterwards', async ({ page, standin }) => {
  await page.request.post('/clients/users/send_signin_link_otp', { multipart: { email: 'family@example.com' } });
  const letter = (await standin.control.mailbox()).at(-1)!;
  const link = /http\S+/.exec(letter.text)![0];
  await page.goto(link);
  await expect(page.getByText('Mom')).toBeVisible();
  await page.getByLabel('Menu').click();
  await page.getByText('Log Out').click();
  await expect(page.getByText('Get Started')).toBeVisible();
  await page.goto(link);
  await expect(page.getByRole('alert')).toContainText('This sign-in link has already been used');
  await expect(page.getByText('Continue', { exact: true })).toBeVisible();
});
