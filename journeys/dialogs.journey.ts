import { expect, test } from './fixture';
import { expectLive, signIn } from './signIn';

test.use({ permissions: ['camera', 'microphone'] });

test('a notice of the home waits while one types on another page, and during a call', async ({
  page,
  context,
  standin,
}) => {
  const notice = page.getByText('Remote Batteries Very Low');
  const lowBattery = () => standin.control.box({ id: '501', battery: 5 });
  await signIn(page, 'family@example.com');
  await expect(page.getByTestId('videoCallBtn')).toBeVisible();
  await expect(page).toHaveTitle(/^Mom – /);
  await expectLive(standin);

  await page.getByLabel('Menu', { exact: true }).click();
  await page.getByText('Manage Account').click();
  await expect(page.getByRole('heading', { name: 'Manage My Account' })).toBeFocused();
  await expect(page).toHaveTitle(/^Manage My Account – /);
  const name = page.getByLabel('Last Name');
  await name.fill('');
  await name.pressSequentially('Lee-');
  await lowBattery();
  await page.waitForTimeout(1000);
  await page.keyboard.type('Jones');
  await expect(name).toHaveValue('Lee-Jones');
  await expect(notice).toBeHidden();

  // Who leaves by the browser's own button isn't asked any more.
  await page.getByLabel('Back', { exact: true }).click();
  await expect(page.getByText('Exit without saving?')).toBeVisible();
  await page.goBack();
  await expect(page.getByText('Exit without saving?')).toBeHidden();
  await expect(notice).toBeVisible();
  await page.getByRole('button', { name: 'Continue' }).press('Enter');
  await expect(page.getByLabel('Menu', { exact: true })).toBeFocused();

  const tv = await context.newPage();
  await tv.goto('/tv');
  await page.getByTestId('videoCallBtn').click();
  await tv.getByRole('button', { name: 'Answer', exact: true }).click();
  await expect(page.getByLabel('Volume up')).toBeVisible();
  await lowBattery();
  await page.waitForTimeout(1000);
  await page.getByRole('button', { name: 'End Call', exact: true }).click();
  await page.getByRole('button', { name: 'Cancel', exact: true }).click();
  await expect(notice).toBeVisible();
});
