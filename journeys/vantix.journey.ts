import type { Page } from '@playwright/test';

import { expect, type Standin, test } from './fixture';
import { expectLive, signIn } from './signIn';

test.use({ scenario: 'maple-court', permissions: ['notifications', 'camera', 'microphone'] });

const home = /\/org\/3\/res\/214$/;
const box = '517';

/** What the TV box was asked to do. */
const commands = async ({ control }: Standin) =>
  (await control.requests())
    .filter(({ path }) => path === '/elder_care/control/commands')
    .map(({ fields }) => JSON.parse(String(fields.payload)) as { command: string; data: { op?: string } })
    .map(({ command, data }) => data.op ?? command);

const picture = (page: Page) => page.frameLocator('iframe').getByAltText('The TV');

async function watch(page: Page, name = 'Vantix') {
  await expect(page.getByText('1 Person Present')).toBeVisible({ timeout: 30_000 });
  await page.getByText(name, { exact: true }).first().click();
  // The service translates the page's scripts when they are first asked for.
  await expect(picture(page)).toBeVisible({ timeout: 30_000 });
}

test('a relative steers the TV, sees what it does, and is told what it does not do', async ({ page, standin }) => {
  test.slow();
  await signIn(page, 'home@example.com');
  await watch(page);
  await page.getByRole('button', { name: 'Volume Up' }).click();
  await expect(page.getByText("Turning Mom's volume up.")).toBeVisible();
  await page.getByRole('button', { name: 'TV Power' }).click();
  await expect(page.getByText('Turning TV Off')).toBeVisible();
  // The TV takes its time.
  await expect(page.getByText('Turning TV Off')).toHaveCount(0);
  await page.getByRole('button', { name: 'Home' }).click();
  await page.getByText('Continue', { exact: true }).click();
  await expect(page.getByLabel('The TV is on')).toBeVisible();
  expect(await commands(standin)).toEqual(['IncreaseVolume', 'Power', 'Mirun', 'active_source']);

  const field = page.getByRole('textbox', { name: 'Type Command' });
  await field.fill(' ');
  await field.press('Enter');
  await expect(field).toBeFocused();
  await page.getByRole('button', { name: 'Send', exact: true }).click();
  await expect(field).toBeFocused();
  await field.fill('7');
  await field.press('Enter');
  await expect(page.getByText('The "7" command was sent.')).toBeVisible();
  await expect(field).toHaveValue('');
  await expect(page.getByText('The "7" command was sent.')).toHaveCount(0);

  await standin.control.fail({ path: '/elder_care/control/commands', status: 422 });
  await page.getByRole('button', { name: 'Mute' }).click();
  await expect(page.getByText('Sending Mute.')).toHaveCount(0);
  await expect(page.getByText('Error!!!')).toHaveCount(0);
  await field.fill('Record');
  await field.press('Enter');
  await expect(page.getByText('Error sending command to control center.')).toBeVisible();
  await page.getByText('OK', { exact: true }).last().click();
  await expect(field).toHaveValue('Record');

  // The session closes once, however often one leaves.
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await page.goBack();
  await expect(page.getByText('How was your Vantix session?')).toBeVisible();
  await page.waitForTimeout(2500);
  await expect(page).toHaveURL(home);
});

test('a right that was withdrawn holds no longer, though the app is open', async ({ page, standin }) => {
  await signIn(page, 'home@example.com');
  await expect(page.getByText('1 Person Present')).toBeVisible({ timeout: 30_000 });
  const data = [{ control_tv: false, admin: false, resident: { id: '214', name: 'Joan Ellis' } }];
  await standin.control.fail({ path: '/elder_care/users/resident_relatives/v2', status: 200, body: { data } });
  const vantix = page.getByText('Vantix', { exact: true });
  await vantix.first().click();
  await expect(page.getByText('You can’t control Mom’s TV at the moment.')).toBeVisible();
  await page.getByText('OK', { exact: true }).click();
  await expect(page).toHaveURL(home);
  for (const gone of [vantix, page.getByText('Activity Feed'), page.getByText('1 Person Present')])
    await expect(gone).toHaveCount(0);

  // What is shared from elsewhere starts on the TV too.
  const show = [{ data: 'https://www.example.com/show', mimeType: 'text/plain' }];
  await page.goto(`/?share=${encodeURIComponent(JSON.stringify(show))}`);
  await expect(page.getByText('No residents found.')).toBeVisible();
});

test('who watches a TV when the right to it is withdrawn sees no more of it', async ({ page, standin }) => {
  await signIn(page, 'home@example.com');
  await watch(page);
  const data = [{ control_tv: false, admin: true, resident: { id: '214', name: 'Joan Ellis' } }];
  await standin.control.fail({ path: '/elder_care/users/resident_relatives/v2', status: 200, body: { data } });
  await putAway(page, true);
  await putAway(page, false);
  await expect(page.getByText('You can’t control Mom’s TV at the moment.')).toBeVisible();
  await expect(picture(page)).toHaveCount(0);
  await expect(page).toHaveURL(home);
});

for (const [right, list] of [
  ['manage_favs', 'Favorites'],
  ['daily_checkin', 'View History >'],
] as const)
  test(`"${list}" closes when the right to it was withdrawn`, async ({ page, standin }) => {
    await signIn(page, 'home@example.com');
    await page.getByText('More', { exact: true }).click();
    const data = [{ [right]: false, admin: true, resident: { id: '214', name: 'Joan Ellis' } }];
    await standin.control.fail({ path: '/elder_care/users/resident_relatives/v2', status: 200, body: { data } });
    const opener = page.getByText(list, { exact: true });
    await opener.click();
    await expect(opener).toHaveCount(0);
    await expect(page).toHaveURL(home);
  });

/** As when the phone is put away, or another tab is chosen. */
const putAway = (page: Page, away: boolean) =>
  page.evaluate(
    (state) => {
      Object.defineProperty(document, 'visibilityState', { configurable: true, value: state });
      document.dispatchEvent(new Event('visibilitychange'));
    },
    away ? 'hidden' : 'visible',
  );

test('one at a time steers a TV; whoever is late may take over, and the other one is told', async ({
  page,
  browser,
  standin,
}) => {
  test.slow();
  await signIn(page, 'home@example.com');
  await watch(page);
  // Nobody holds a TV from a pocket.
  await putAway(page, true);
  await expect(picture(page)).toHaveCount(0);
  await putAway(page, false);
  await expect(picture(page)).toBeVisible();
  const other = await (await browser.newContext({ baseURL: standin.url, permissions: ['notifications'] })).newPage();
  await signIn(other, 'home@example.com');
  await expect(other.getByText('AutoConnect Video Call', { exact: true })).toBeVisible();
  await other.getByText('Vantix', { exact: true }).first().click();
  await expect(other.getByText('Claire Ellis is currently using Vantix.')).toBeVisible();
  await other.getByText('Start new Vantix session').click();
  await expect(picture(other)).toBeVisible();
  await expect(page.getByText('Your Vantix session ended because Claire Ellis started a new')).toBeVisible();
  await page.getByText('OK', { exact: true }).click();
  await expect(page).toHaveURL(home);
  await other.context().close();
});

test('a session rests during a call, and the phone beside the TV is let go with the screen', async ({
  page,
  standin,
}) => {
  const { control } = standin;
  await signIn(page, 'home@example.com');
  await expectLive(standin);
  await watch(page, 'Control Phone');
  const rooms = async () => (await control.sockets()).flatMap((socket) => socket.rooms);
  await expect.poll(rooms).toContain(`vantix_${box}`);
  await control.call({ resident: 'Joan Ellis', to: 'home@example.com' });
  await page.getByTestId('acceptCallBtn').click();
  await expect(page.getByTestId('txtCall_title')).toHaveText('Mom');
  await page.getByTestId('callingScreen_endCallBtn').click();
  await page.getByRole('button', { name: 'Cancel' }).click();
  await expect(picture(page)).toBeVisible();
  await page.goBack();
  await expect(page).toHaveURL(home);
  await expect.poll(rooms).not.toContain(`vantix_${box}`);
});

test('the phone beside the TV is called, seen, and let go when the screen closes', async ({ page, standin }) => {
  const { control } = standin;
  await signIn(page, 'home@example.com');
  await expectLive(standin);
  await watch(page);
  await page.getByText('Control Phone', { exact: true }).last().click();
  await expect(page.getByText('RINGING...')).toBeVisible();
  await control.phoneAnswers({ resident: 'Joan Ellis', status: 'joined' });
  await expect(page.frameLocator('iframe').getByText('Connected')).toBeVisible();
  const rooms = async () => (await control.sockets()).flatMap((socket) => socket.rooms).join(' ');
  expect(await rooms()).toMatch(/resident_relative_channel_.* vantix_517/);
  // Another request would take the room of this session.
  await control.sharePhone({ resident: 'Joan Ellis', to: 'home@example.com' });
  await control.phoneAnswers({ resident: 'Joan Ellis', status: 'ended' });
  await expect(page).toHaveURL(home);
  await expect(page.getByText('Accept', { exact: true })).toHaveCount(0);
  await expect.poll(rooms).not.toMatch(/vantix_|resident_relative_channel_/);
});
