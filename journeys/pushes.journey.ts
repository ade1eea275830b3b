import { expect, test } from './fixture';
import { signIn } from './signIn';

test('a push tapped while the app was closed opens its screen, with the home behind it', async ({ page }) => {
  await signIn(page, 'family@example.com');
  await expect(page.getByText('Ann Lee')).toBeVisible();
  const [, facility_id, resident_id] = /org\/(\d+)\/res\/(\d+)/.exec(page.url())!;
  const push = { type: 'USER_FEEDBACK_NUDGE', payload: { facility_id, resident_id } };
  await page.goto(`/?push=${encodeURIComponent(JSON.stringify(push))}`);
  await expect(page).toHaveURL(/GeneralFeedback/);
  await page.goBack();
  await expect(page.getByText('Ann Lee')).toBeVisible();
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
