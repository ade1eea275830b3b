import { expect, test } from './fixture';
import { expectLive, signIn } from './signIn';

test.use({ scenario: 'maple-court' });

test('who has the service at home follows the daily check-in, the rooms and their plan', async ({ page, standin }) => {
  const { control } = standin;
  // The browser of this test may refuse notices, about which the owner of a check-in is told.
  await page.addLocatorHandler(page.getByText("Don't ask me again"), (button) => button.click());
  await signIn(page, 'home@example.com');
  await expect(page.getByText('Cleared', { exact: true })).toBeVisible();
  await expect(page.getByText('1 Person Present')).toBeVisible();
  await expect(page.getByText('TV powered on using the VelmoraTV remote.')).toBeVisible();

  await expectLive(standin);
  await control.checkIn({ resident: 'Joan Ellis', status: 'NOTIFIED', alertMinutesAgo: 95 });
  await expect(page.getByText(/^1 hr\s+35 mins\s+overdue$/)).toBeVisible();
  await page.getByText('More', { exact: true }).click();
  await expect(page.getByText(/^• Mom has not used the VelmoraTV remote since/)).toBeVisible();
  await control.checkIn({ resident: 'Joan Ellis', status: 'RESIDENT_ACKNOWLEDGED', photo: 'web_cam_off' });
  await page.getByText('Contact Support').click();
  await expect(page.getByText('Mom checked in but the TV webcam was disconnected.')).toBeVisible();
  await page.getByText('OK', { exact: true }).click();

  await control.plan({ user: 'home@example.com', state: 'cancelled' });
  await page.reload();
  await expect(page.getByText('We’re sorry to see you go.')).toBeVisible();
  await page.getByLabel('Close').click();
  await page.getByText('OK', { exact: true }).click();
  await page.reload();
  await expect(page.getByText('Cleared', { exact: true })).toBeVisible();
  await expect(page.getByText('We’re sorry to see you go.')).toBeHidden();

  const home = page.url();
  await control.nudge({ user: 'home@example.com', name: 'daily_checkin' });
  await page.goto('/org/3/manageServicePlan');
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await expect(page).toHaveURL(home);
  await page.getByText('Tell me more').click();
  await page.getByText('Setup', { exact: true }).click();
  await expect(page.getByText("Mom's Daily Check-In")).toBeVisible();

  // The invitation may be faster than the answer that there is one.
  await control.fail({ path: '/elder_care/residents/get_daily_checkin', delay: 1000 });
  await page.goto('/');
  await page.getByText('Set up Daily Check-In').click();
  await expect(page.getByText("Mom's Daily Check-In")).toBeVisible();
});
