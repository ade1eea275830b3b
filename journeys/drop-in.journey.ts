import { expect, test } from './fixture';
import { expectLive, signIn } from './signIn';

test.use({ scenario: 'maple-court', permissions: ['notifications', 'camera', 'microphone'] });

const home = '/org/3/res/214';

test('a relative looks into the room, and no link opens what the home does not offer', async ({ page, standin }) => {
  const { control } = standin;
  // Pressed before the app knows whether the TV is online.
  await control.fail({ path: '/elder_care/rooms/get_switches_online_status', delay: 3000, times: 1 });
  await signIn(page, 'home@example.com');
  // What comes above it moves the button.
  for (const text of ['Cleared', 'AutoConnect Video Call'])
    await expect(page.getByText(text, { exact: true })).toBeVisible();
  await page.getByText('Drop In', { exact: true }).first().click();
  await expect(page.frameLocator('iframe').locator('img')).toBeVisible();
  await control.liveView({ box: '517', message: { type: 'forceHangUp', reason: 'entered_setup' } });
  await expect(page.getByText('You can Drop In again once the TV is out of the Settings menu.')).toBeVisible();
  await page.getByText('OK', { exact: true }).click();
  await expect(page).toHaveURL(new RegExp(`${home}$`));

  const looks: string[] = [];
  page.on('request', (request) => /webrtc/.test(request.url()) && looks.push(request.url()));
  await test.step('the right was withdrawn while the app was open', async () => {
    const data = [{ drop_in: false, resident: { id: '214', name: 'Joan Ellis' } }];
    await control.fail({ path: '/elder_care/users/resident_relatives/v2', status: 200, body: { data } });
    const buttons = page.getByText('Drop In', { exact: true });
    await buttons.first().click();
    await expect(page.getByText('You can’t drop in on Mom at the moment.')).toBeVisible();
    await page.getByText('OK', { exact: true }).click();
    await expect(buttons).toHaveCount(0);
    await expect(page).toHaveURL(new RegExp(`${home}$`));
    await control.clearFaults();
  });
  const refusals = [
    { box: '501', why: 'it stands with a neighbor' },
    { box: '517', why: 'it is too old', change: { state: { release_version: '8.0.0' } } },
    { box: '517', why: 'it is offline', change: { state: { release_version: '10.0.0' }, online: false } },
  ];
  for (const { box, why, change } of refusals) {
    await test.step(why, async () => {
      if (change) await control.box({ id: box, ...change });
      await page.goto(`${home}/drop-in/${box}`);
      await expect(page).toHaveURL(new RegExp(`${home}$`));
      await expect(page.getByText('Living Room', { exact: true })).toBeVisible();
    });
  }
  expect(looks).toEqual([]);
});

test('a call from the TV ends the look through its camera first', async ({ page, standin }) => {
  await signIn(page, 'home@example.com');
  await expect(page.getByText('AutoConnect Video Call', { exact: true })).toBeVisible();
  await expectLive(standin);
  await page.getByText('Drop In', { exact: true }).first().click();
  await expect(page.frameLocator('iframe').locator('img')).toBeVisible();
  await standin.control.call({ resident: 'Joan Ellis', to: 'home@example.com' });
  await page.getByTestId('acceptCallBtn').click();
  await expect(page.getByTestId('txtCall_title')).toHaveText('Mom');
  await expect(page.locator('iframe')).toHaveCount(0);
  await page.getByTestId('callingScreen_endCallBtn').click();
  await page.getByRole('button', { name: 'Cancel' }).click();
  await expect(page).toHaveURL(new RegExp(`${home}$`));
});
