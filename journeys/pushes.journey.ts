import type { Page } from '@playwright/test';

import { expect, test } from './fixture';
import { signIn } from './signIn';

/** The tap starts the app. */
const tap = (page: Page, push: { type: string; payload: object }) =>
  page.goto(`/?push=${encodeURIComponent(JSON.stringify(push))}`);

test('a push tapped while the app was closed opens its screen, with the home behind it, which shows the next', async ({
  page,
  standin,
}) => {
  await signIn(page, 'family@example.com');
  await expect(page.getByText('Ann Lee')).toBeVisible();
  const [, facility_id, resident_id] = /org\/(\d+)\/res\/(\d+)/.exec(page.url())!;
  await tap(page, { type: 'USER_FEEDBACK_NUDGE', payload: { facility_id, resident_id } });
  await expect(page).toHaveURL(/GeneralFeedback/);
  await page.goBack();
  await expect(page.getByText('Ann Lee')).toBeVisible();
  const user = 'family@example.com';
  await standin.control.push({ user, type: 'BATTERY_LEVEL_LOW', payload: { facility_id, resident_id } });
  await expect(page.getByText('Remote Batteries Low')).toBeVisible();
});

test.describe('in two communities', () => {
  test.use({ scenario: 'maple-court' });

  test('a call for help from the other one leads there', async ({ page, standin }) => {
    await signIn(page, 'manager@example.com');
    await expect(page.getByText('Ann Lee')).toBeVisible();
    await standin.control.askForHelp({ resident: 'Nora Lindqvist', tile: 'Housekeeping' });
    await tap(page, { type: 'NEW_ASSIST_REQUEST', payload: { facility_id: '2' } });
    await expect(page.getByText('Switch to Birch Terrace?')).toBeVisible();
    await page.getByRole('button', { name: 'Switch', exact: true }).click();
    await expect(page.getByText('Nora Lindqvist')).toBeVisible();
  });

  test('the chat of a group is still there after a reload', async ({ page, standin }) => {
    const text = 'When do we meet?';
    const { chat_room_id } = await standin.control.sayToGroup({ resident: 'Ann Lee', group: 'Book Club', text });
    await signIn(page, 'staff@example.com');
    await expect(page.getByText('Ann Lee')).toBeVisible();
    const payload = { facility_id: '1', chat_room_creator_type: 'Group', message: { chat_room_id } };
    await tap(page, { type: 'RECEIVE_NEW_CHAT_MESSAGE', payload });
    await expect(page.getByText(text)).toBeVisible();
    await page.reload();
    await expect(page.getByText(text)).toBeVisible();
  });
});

test('a chat whose push is tapped before the phone is connected again can be opened a moment later', async ({
  page,
  standin,
}) => {
  await signIn(page, 'family@example.com');
  await expect(page.getByText('Ann Lee')).toBeVisible();
  const { chat_room_id } = await standin.control.say({
    resident: 'Ann Lee',
    to: 'family@example.com',
    text: 'Call me',
  });
  await standin.control.fail({ path: '/elder_care/chat/get_chat_room', status: 503 });
  const [, facility_id, resident_id] = /org\/(\d+)\/res\/(\d+)/.exec(page.url())!;
  const message = { chat_room_id, chat_contact_id: `${resident_id}_resident` };
  const payload = { facility_id, chat_feature: true, chat_contact_type: 'chat_resident', message };
  await tap(page, { type: 'RECEIVE_NEW_CHAT_MESSAGE', payload });
  await expect(page.getByText('The messages can’t be loaded.')).toBeVisible();
  await standin.control.clearFaults();
  await page.getByText('Try Again').click();
  await expect(page.getByText('Call me')).toBeVisible();
});

test('a bug is reported from the sign-in page with the day’s log', async ({ page, standin }) => {
  await page.goto('/');
  await page.getByText('Get Started').click();
  const version = page.getByTestId('txtSignInVersion').last();
  for (let taps = 0; taps < 5; taps += 1) await version.click();
  for (let holds = 0; holds < 3; holds += 1) await version.click({ delay: 700 });
  await expect(page.getByText('APP-1 created. Relaunch app to submit it.')).toBeVisible();
  const letters = await standin.control.mailbox();
  expect(letters.map(({ subject }) => subject)).toEqual([
    'APP-1: App Bug',
    expect.stringMatching(/^APP-1: care_\d+_\d+\.log$/),
  ]);
});
