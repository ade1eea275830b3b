import { expect, test } from './fixture';
import { expectLive, signIn } from './signIn';

test('a relative sees at home how things are, as they change', async ({ page, standin }) => {
  await signIn(page, 'family@example.com');
  const message = page.getByTestId('msgBtn');
  await expect(page.getByTestId('videoCallBtn')).toBeVisible();
  const livingRoom = page.getByText(/^(TV|Remote|Console) /).first();
  await expect(livingRoom).toHaveText('TV On');
  await expect(page.getByText('Preferences and Settings')).toBeHidden();

  await expectLive(standin);
  await standin.control.say({ resident: 'Ann Lee', to: 'family@example.com', text: 'Hello!' });
  await expect(message).toHaveAccessibleName('Message, 1');
  await message.click();
  await expect(page).toHaveURL(/chat/);
  await page.goBack();
  await expect(message).toBeVisible();

  await standin.control.box({ id: '501', power: 'off' });
  await expect(livingRoom).toHaveText('TV Off');
  await standin.control.box({ id: '501', online: false });
  await expect(livingRoom).toHaveText('TV Power State Unknown');
  for (const button of ['msgBtn', '501_controlTvBtn']) {
    await page.getByTestId(button).click();
    await expect(page.getByText("Mom's Console is offline")).toBeVisible();
    await page.getByText('OK', { exact: true }).click();
  }
});

test('pictures and texts that failed without a connection come when it is back', async ({ page, context }) => {
  const pictures = /\/(pictures|icons)\//;
  await page.route(pictures, (route) => route.abort());
  await signIn(page, 'family@example.com');
  await expect(page.getByTestId('msgBtn')).toBeVisible();
  await context.setOffline(true);
  await page.getByText('Got feedback?').click();
  await expect(page.getByText('Contact Support')).toBeVisible();
  await page.unroute(pictures);
  const come = [/\/pictures\/.*svg$/, /\/icons\/.*png$/].map((kind) => page.waitForResponse(kind));
  await context.setOffline(false);
  await expect(page.getByText('How can we help?')).toBeVisible();
  await Promise.all(come);
});

test('a press counts for what was touched, not for what comes under it meanwhile', async ({ page }) => {
  let answer = () => {};
  const late = new Promise<void>((resolve) => {
    answer = resolve;
  });
  await page.route('**/relatives/nudges?*', async (route) => {
    await late;
    await route.fulfill({ json: ['generic_nudge'] });
  });
  await signIn(page, 'family@example.com');
  await page.getByTestId('msgBtn').hover();
  await page.mouse.down();
  answer();
  await expect(page.getByText('Please check the TV')).toBeVisible();
  await page.mouse.up();
  await expect(page).toHaveURL(/chat/);

  await page.getByRole('button', { name: 'Call', exact: true }).click();
  const question = page.getByRole('dialog');
  await expect(question).toBeVisible();
  await page.mouse.down({ clickCount: 2 });
  await page.mouse.up({ clickCount: 2 });
  await question.getByRole('button', { name: 'Cancel' }).click();
  await expect(question).toBeHidden();
  // Browsers count quick presses on neighbors together, too.
  await page.getByRole('button', { name: 'Back', exact: true }).last().hover();
  await page.mouse.down({ clickCount: 2 });
  await page.mouse.up({ clickCount: 2 });
  await expect(page).not.toHaveURL(/chat/);
});

test.describe('on a phone', () => {
  test.use({ hasTouch: true });

  test('a touched field takes the words, though another has come under the finger', async ({ page }) => {
    await page.goto('/kit');
    await page.getByRole('button', { name: 'Forms', exact: true }).click();
    const field = page.getByRole('textbox', { name: 'Home Phone' });
    await field.scrollIntoViewIfNeeded();
    const { x, y, height } = (await field.boundingBox())!;
    const finger = await page.context().newCDPSession(page);
    const touch = (type: 'touchStart' | 'touchEnd', touchPoints: { x: number; y: number }[]) =>
      finger.send('Input.dispatchTouchEvent', { type, touchPoints });
    await touch('touchStart', [{ x: x + 20, y: y + height / 2 }]);
    await page.evaluate(() => (document.body.style.paddingTop = '90px'));
    await touch('touchEnd', []);
    await expect(field).toBeFocused();
  });
});

test.describe('with several residents', () => {
  test.use({ scenario: 'maple-court' });

  test('a late answer about one resident’s calls changes nothing at another’s home', async ({ page, standin }) => {
    await signIn(page, 'staff@example.com');
    await page.getByText('Grace Holt').click();
    await page.getByText('Preferences and Settings').click();
    await page.getByText('Video Call Preferences').click();
    await page.getByRole('switch').first().click();
    await standin.control.fail({ path: '/elder_care/resident', method: 'PUT', delay: 3000 });
    await page.getByRole('button', { name: 'Save Changes' }).click();
    for (const beneath of [/prefs/, /res\/203$/, /resident-db/]) {
      await page.goBack();
      await expect(page).toHaveURL(beneath);
    }
    await page.getByText('Henry Odell').click();
    await expect(page.getByTestId('videoCallBtn')).toBeVisible();
    await page.getByText('Continue', { exact: true }).click();
    await expect(page.getByTestId('videoCallBtn')).toBeVisible();
  });

  test('a chat that was asked for at one resident doesn’t open late at another’s home', async ({ page, standin }) => {
    await signIn(page, 'staff@example.com');
    await standin.control.fail({ path: '/elder_care/chat/get_recent_chats/v4', delay: 2000, times: 1 });
    await page.getByText('Henry Odell').click();
    await page.getByTestId('msgBtn').click();
    await page.goBack();
    await page.getByText('Grace Holt').click();
    await page.waitForTimeout(2500);
    await expect(page).toHaveURL(/res\/203$/);
  });

  for (const [how, fault] of Object.entries({ fails: { status: 500 }, 'never answers': { delay: 'never' as const } })) {
    test(`any one request of the home ${how}, and the rest works`, async ({ page, standin }) => {
      const { control } = standin;
      await signIn(page, 'family2@example.com');
      const card = page.getByText('Grandma').first();
      await expect(card).toBeVisible();
      await page.waitForLoadState('networkidle');
      const before = (await control.requests()).length;
      await card.click();
      await expect(page.getByText(/Linked Accounts/)).toBeVisible();
      await page.waitForLoadState('networkidle');
      const paths = new Set((await control.requests()).slice(before).map((request) => request.path));
      expect(paths.size).toBeGreaterThan(10);

      for (const path of paths) {
        await page.goBack();
        await control.fail({ path, ...fault });
        await card.click();
        await test.step(path, async () => {
          for (const part of [
            'Message',
            'Living Room',
            'Low Remote Battery',
            'Favorites',
            'Contacts',
            'Got feedback?',
          ]) {
            await expect(page.getByText(part, { exact: true }).last()).toBeVisible();
          }
          await expect(page.getByTestId('loadingView')).toBeHidden();
          await expect(page.getByText(/^0 Linked/)).toBeHidden();
          await page.getByText('Got feedback?').click();
          await page.getByRole('button', { name: 'Contact Support' }).waitFor();
          await page.keyboard.press('Escape');
        });
        await control.clearFaults();
      }
    });
  }
});
