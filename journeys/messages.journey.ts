import type { BrowserContext, Page } from '@playwright/test';

import { expect, test } from './fixture';
import { expectLive, openMessages, signIn } from './signIn';

const field = (page: Page) => page.getByPlaceholder('Type your message...');

async function write(page: Page, text: string) {
  await field(page).fill(text);
  await page.getByRole('button', { name: 'Send', exact: true }).click();
}

/** Plays the resident. */
async function openTv(context: BrowserContext, name = 'Ann Lee, Living Room') {
  const tv = await context.newPage();
  await tv.goto('/tv');
  const link = tv.getByRole('link', { name });
  if (await link.isVisible()) await link.click();
  await expect(tv.getByText('Ann Lee’s TV')).toBeVisible();
  return tv;
}
const tvWrites = async (tv: Page, text: string) => {
  await tv.getByLabel(/^Write to/).fill(text);
  await tv.getByRole('button', { name: 'Send', exact: true }).click();
};

test('a daughter and her mother write to each other', async ({ page, context, standin }) => {
  test.slow();
  await signIn(page, 'family@example.com');
  await openMessages(page);
  await expect(page.getByText('No messages to show.')).toBeVisible();
  await expect(page.getByText('175 Characters remaining')).toBeVisible();
  const tv = await openTv(context);
  await page.bringToFront();

  await field(page).fill('Good morning');
  await expect(page.getByText('163 Characters remaining')).toBeVisible();
  await page.keyboard.press('Enter');
  await expect(field(page)).toHaveValue('');
  await expect(field(page)).toBeFocused();
  for (const text of ['Did you sleep well?', '100% sure?']) await write(page, text);
  await expect(page.getByText('100% sure?')).toHaveCount(1);
  await expect(page.getByText('Good morning', { exact: true })).toHaveCount(1);
  await expect(tv.getByText('Emily Lee: 100% sure?')).toBeVisible();

  await tvWrites(tv, 'Very well, dear.');
  await expect(page.getByText('Very well, dear.')).toBeVisible();
  const photo = { resident: 'Ann Lee', to: 'family@example.com', type: 'image' };
  const { chat_message_id: group_id } = await standin.control.say(photo);
  for (const label of ['2 photos', '3 photos']) {
    await standin.control.say({ ...photo, fields: { group_id } });
    await expect(page.getByLabel(label)).toBeVisible();
  }
  await field(page).fill('Half a');
  await page.getByRole('button', { name: 'Back' }).click();
  await expect(page.getByTestId('msgBtn')).toHaveAccessibleName('Message');
  await tvWrites(tv, 'Are you there?');
  await expect(page.getByTestId('msgBtn')).toHaveAccessibleName('Message, 1');
  await openMessages(page);
  await expect(page.getByText('Are you there?')).toBeVisible();
  await expect(field(page)).toHaveValue('Half a');

  const asked = { type: 'callback_request', fields: { assist_tile_name: 'Maintenance' } };
  await standin.control.say({ ...photo, ...asked });
  await page.getByText('Tap to resolve').click();
  await page.getByPlaceholder('Short Description').fill('Called her.');
  await page.getByRole('button', { name: 'Clear' }).click();
  await expect(page.getByText('RESOLVED')).toBeVisible();

  // What the server says it didn't get stays; what it got without a word leaves the field.
  await standin.control.fail({ path: 'speak_chat', status: 400, body: { msg: 'Please wait a moment.' }, times: 1 });
  await write(page, 'Yes!');
  await expect(page.getByText('Please wait a moment.')).toBeVisible();
  await page.getByRole('button', { name: 'Back' }).click();
  await openMessages(page);
  await expect(page.getByText('Please wait a moment.')).toBeVisible();
  await expect(field(page)).toHaveValue('Yes!');
  await standin.control.fail({ path: 'speak_chat', lost: true, times: 1 });
  await page.getByRole('button', { name: 'Send', exact: true }).click();
  // Who leaves and comes back meanwhile can't send it twice.
  await page.getByRole('button', { name: 'Back' }).click();
  await openMessages(page);
  await page.getByRole('button', { name: 'Send', exact: true }).click();
  await expect(field(page)).toHaveValue('', { timeout: 20_000 });
  await expect(page.getByText('Yes!', { exact: true })).toHaveCount(1);
  await page.reload();
  await expect(page.getByText('Yes!', { exact: true })).toHaveCount(1);
});

test('who wants to be called shows in open chats, until one of the staff clears it', async ({
  page,
  browser,
  standin: { control, url },
}) => {
  const colleague = await (await browser.newContext({ baseURL: url })).newPage();
  const both = [page, colleague];
  for (const one of both) {
    await signIn(one, 'staff@example.com');
    await one.getByTestId('card_201').getByText('Ann Lee').click();
    await openMessages(one);
    await expect(field(one)).toBeVisible();
  }
  await expectLive({ control }, 2);
  const clear = (one: Page) => one.getByRole('button', { name: 'Clear Notifications' });
  for (const one of both) await expect(clear(one)).toHaveCount(0);
  await control.say({ resident: 'Ann Lee', type: 'callback_request' });
  for (const one of both) await expect(clear(one)).toBeVisible();
  await clear(colleague).click();
  await colleague.getByPlaceholder('Short Description').fill('Called her.');
  await colleague.getByRole('button', { name: 'Clear', exact: true }).click();
  await expect(clear(page)).toHaveCount(0);
});

test.describe('three at once', () => {
  test.use({ scenario: 'maple-court' });

  test('brother, sister and mother see the same, also after one was offline', async ({
    page,
    context,
    browser,
    baseURL,
    standin,
  }) => {
    test.slow();
    const far = await browser.newContext({ baseURL });
    const brother = await far.newPage();
    for (const [phone, user] of [
      [page, 'family@example.com'],
      [brother, 'daniel@example.com'],
    ] as const) {
      await signIn(phone, user);
      const notice = phone.getByRole('button', { name: 'OK' });
      if (user === 'family@example.com') await notice.click();
      await openMessages(phone);
      await phone
        .getByRole('button', { name: /& Daniel Lee|& Ann Lee|Emily Lee/ })
        .first()
        .click();
      await expect(phone.getByText('Your apple pie, please.')).toBeVisible();
    }
    await expectLive(standin, 2);
    const tv = await openTv(context);
    await page.bringToFront();

    const said: string[] = [];
    const say = async (who: Page, text: string) => {
      said.push(text);
      await (who === tv ? tvWrites(tv, text) : write(who, text));
      await expect(who.getByText(text)).toBeVisible();
    };
    await say(page, 'Daniel, will you buy the apples?');
    await say(brother, 'I will.');
    await say(tv, 'Green ones!');

    await far.setOffline(true);
    await standin.control.closeSockets({ user: 'daniel@example.com' });
    for (let number = 1; number <= 12; number += 1) await say(number % 2 ? page : tv, `While he was away, ${number}`);
    await far.setOffline(false);
    await expect(brother.getByText('While he was away, 12')).toBeVisible({ timeout: 30_000 });
    await brother.getByText('Your apple pie, please.').scrollIntoViewIfNeeded();
    await say(brother, 'Here I am again.');
    // A thumb's width isn't reading.
    await brother.getByText('Here I am again.').hover();
    await brother.mouse.wheel(0, -50);
    await say(tv, 'Here I am, too.');

    for (const phone of [page, brother]) {
      await expect(phone.getByText('Here I am, too.')).toBeInViewport();
      const shown = await phone.getByText(/Daniel, will|I will\.|Green ones|While he was|Here I am/).allInnerTexts();
      expect(shown).toEqual(said);
    }
    await far.close();
  });
});
