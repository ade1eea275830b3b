import type { Page } from '@playwright/test';

import { expect, test } from './fixture';
import { expectLive, signIn } from './signIn';

test.use({ scenario: 'maple-court', startAt: '2026-03-10T11:30' });

const resident = 'Joan Ellis';
/** Screens below the one on top stay in the page. */
const top = (page: Page, text: string) => page.getByText(text, { exact: true }).last();

/** The browser of this test may refuse notices, about which the owner of a check-in is told. */
const dontAsk = () => localStorage.setItem('dont_ask_notif_permission', 'true');

async function pickTime(page: Page, field: string, time: string) {
  await page
    .getByLabel(new RegExp(`^${field}, `))
    .last()
    .click();
  await page.locator('input[type="time"]').fill(time);
  await top(page, 'Save').click();
}

test('a relative sets up the daily check-in for others, who didn’t load at first, and switches it off', async ({
  page,
  standin,
}) => {
  await standin.control.removeCheckIn({ resident });
  await standin.control.fail({ path: '/elder_care/residents/get_relatives', status: 500 });
  await page.addInitScript(dontAsk);
  await signIn(page, 'home@example.com');
  await page.getByText('Setup', { exact: true }).click();
  await top(page, 'Next').click();
  await expect(page.getByText('Please set a time.')).toBeVisible();
  await pickTime(page, 'Start time', '07:00');
  await top(page, 'Next').click();
  await pickTime(page, 'Alert time', '06:59');
  await top(page, 'Next').click();
  await expect(page.getByText('Alert Time should be set after the Start Time.')).toBeVisible();
  await pickTime(page, 'Alert time', '11:00');
  await top(page, 'Next').click();
  await expect(top(page, 'Without a photo')).toBeVisible();
  await top(page, 'Next').click();
  await expect(page.getByText('The contacts can’t be loaded.')).toBeVisible();
  await standin.control.clearFaults();
  await top(page, 'Try Again').click();
  await top(page, 'Ben Ellis').click();
  await top(page, 'Next').click();
  await expect(top(page, '30 minutes')).toBeVisible();
  await top(page, 'Next').click();
  await pickTime(page, 'Alert Time', '06:59');
  await top(page, 'Create Daily Check-In').click();
  await expect(top(page, 'Alert Time should be set after the Start Time.')).toBeInViewport();
  await pickTime(page, 'Alert Time', '11:00');
  await top(page, 'Create Daily Check-In').click();
  await expect(page.getByText('You successfully set up the daily check-in.')).toBeVisible();
  await top(page, 'OK').click();

  // Nobody may think that it goes on when only the answer was lost.
  await page.getByText('Daily Check-In (ON)').click();
  await standin.control.fail({ path: '/elder_care/reminders/disable_reminder', lost: true, times: 1 });
  await page.getByRole('switch', { name: 'Daily Check-In' }).last().click();
  await top(page, "Don't leave feedback").click();
  await expect(page.getByText('Daily Check-In (OFF)')).toBeVisible();
});

test('what one relative clears the other sees at once, and yesterday’s page clears nothing today', async ({
  page,
  browser,
  standin,
  moveClock,
}) => {
  const { control } = standin;
  const clear = (phone: Page) => phone.getByRole('button', { name: 'Clear Daily Check-In' }).last().click();
  const bensPhone = await browser.newContext({ baseURL: standin.url });
  const ben = await bensPhone.newPage();
  await control.checkIn({ resident, status: 'NOTIFIED', alertMinutesAgo: 30 });
  for (const [phone, email] of [
    [page, 'home@example.com'],
    [ben, 'ben@example.com'],
  ] as const) {
    await phone.addInitScript(dontAsk);
    await signIn(phone, email);
    await phone.getByText('More', { exact: true }).click();
  }
  await expectLive(standin, 2);
  await clear(page);
  await top(page, 'Mom is fine').click();
  await clear(ben);
  await top(ben, 'Other').click();
  await ben.getByLabel('Your reason').fill('She called');
  await clear(ben);
  await expect(ben.getByText('You successfully cleared the daily check-in.')).toBeVisible();
  await clear(page);
  await expect(page.getByText('Ben Ellis has already answered it.')).toBeVisible();
  await top(page, 'OK').click();

  await moveClock('2026-03-11T07:30');
  await control.checkIn({ resident, status: 'FIRST_ALERT_NOTIFIED' });
  await clear(page);
  await expect(page.getByText('Nothing was cleared. Please look at the new one first.')).toBeVisible();
  await top(page, 'OK').click();
  await expect(page.getByText('Pending...')).toBeVisible();
  await page.getByText('View History >').click();
  await expect(page.getByText('Note: Other:She called.')).toBeVisible();
  await bensPhone.close();
});
