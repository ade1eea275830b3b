import { expect, test } from './fixture';
import { signIn } from './signIn';

test.use({ scenario: 'maple-court', startAt: '2026-03-07T12:00', timezoneId: 'America/Los_Angeles' });

test('an event is planned from another time zone, and the TVs announce it at its time after the clocks have changed', async ({
  page,
  context,
  moveClock,
}) => {
  const pick = async (row: RegExp, time: string) => {
    await page.getByRole('button', { name: row }).click();
    await page.getByLabel('Date', { exact: true }).fill('2026-03-08');
    await page.getByLabel('Time', { exact: true }).fill(time);
    await page.getByRole('button', { name: 'Save' }).click();
  };
  const row = page.getByRole('button', { name: '08 Mar 3:00 PM, Summer Party for all' });
  await signIn(page, 'staff@example.com');
  await page.getByText('Events', { exact: true }).click();
  await page.getByText('New Event', { exact: true }).click();
  const create = page.getByRole('button', { name: 'Create' });
  await create.click();
  await expect(page.getByText('Name is required')).toBeVisible();
  await page.getByPlaceholder('Enter Name').fill('Summer Party for all');
  await create.click();
  await expect(page.getByText('Report date/time is required')).toBeVisible();
  await pick(/^Start/, '15:00');
  await expect(page.getByText('03-08-2026 03:10 PM')).toBeVisible();
  await pick(/^Announce/, '10:00');
  await expect(page.getByText('03-08-2026 10:10 AM')).toBeVisible();
  await page.getByText('Select Groups').click();
  await page.getByRole('checkbox', { name: 'Book Club' }).click();
  await page.getByRole('button', { name: 'Done' }).click();
  await expect(page.getByRole('button', { name: 'Groups, 1' })).toBeVisible();
  await create.click();
  await expect(page.getByText('Event added successfully')).toBeVisible();
  await page.getByRole('button', { name: 'Close' }).click();
  await expect(row).toContainText('Summer Party fo...');
  await page.getByRole('button', { name: 'Attendees' }).nth(1).click();
  await expect(page.getByText('No Attendees to Show')).toBeVisible();
  await page.getByRole('button', { name: 'Back' }).click();

  await row.click();
  await pick(/^Notification/, '10:30');
  await page.getByRole('button', { name: 'Done' }).click();
  await row.click();
  await expect(page.getByText('03-08-2026 10:00 AM')).toBeVisible();
  await expect(page.getByText('03-08-2026 10:30 AM')).toBeVisible();

  const tv = await context.newPage();
  await tv.goto('/tv?box=501');
  const card = tv.getByRole('heading', { name: 'Summer Party for all' });
  await expect(tv.getByRole('heading', { name: 'Messages' })).toBeVisible();
  await expect(card).toBeHidden();
  for (const time of ['10:00', '10:30']) {
    await moveClock(`2026-03-08T${time}`);
    await expect(card).toBeVisible();
    await tv.locator('section', { has: card }).getByRole('button', { name: 'Dismiss' }).click();
    await expect(card).toBeHidden();
  }
  await tv.close();

  await page.getByRole('button', { name: 'Remove' }).click();
  await expect(page.getByText('Are you sure you want to remove this event?')).toBeVisible();
  await page.getByRole('button', { name: 'OK' }).click();
  await expect(page.getByText('Event removed successfully.')).toBeVisible();
  await expect(row).toBeHidden();
});
