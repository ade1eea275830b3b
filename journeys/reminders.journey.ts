import { expect, test } from './fixture';
import { signIn } from './signIn';

test.describe('from another time zone', () => {
  test.use({ startAt: '2026-03-06T12:00', timezoneId: 'America/Los_Angeles' });

  test('a daily reminder stands on the TV at its time, also after the clocks have changed', async ({
    page,
    context,
    moveClock,
  }) => {
    await signIn(page, 'family@example.com');
    await page.getByText('Reminders', { exact: true }).click();
    await expect(page.getByText('Mom has no personal reminders. Create one!')).toBeVisible();
    await page.getByRole('button', { name: 'Create Personal Reminder' }).click();
    await page.getByRole('button', { name: 'Simple Reminder' }).click();
    await page.getByPlaceholder('Enter a headline.').fill('Heart Pills');
    await page.getByRole('button', { name: 'Next' }).click();
    await page.getByRole('button', { name: 'Change Start Date and Time' }).click();
    // On towards the time: the year keeps its four digits.
    await page.getByLabel('Date', { exact: true }).pressSequentially('0307202609');
    await page.getByLabel('Time', { exact: true }).fill('09:00');
    await page.getByRole('button', { name: 'Save' }).click();
    await page.getByText('Change', { exact: true }).first().click();
    await page.getByText('Every Day', { exact: true }).click();
    await page.getByRole('button', { name: 'Next' }).click();
    await page.getByRole('checkbox', { name: 'Play chime' }).click();
    await page.getByRole('button', { name: 'Next' }).click();
    await page.getByRole('button', { name: 'Next' }).click();
    await page.getByRole('button', { name: 'Create Reminder' }).click();
    await page.getByRole('button', { name: 'Finish' }).click();
    await page.getByRole('button', { name: 'OK', exact: true }).click();
    await expect(page.getByText('Next: Mar 07, 2026 at 9:00 AM')).toBeVisible();
    await expect(page.getByRole('switch', { name: 'Notify me' })).toBeChecked();

    const tv = await context.newPage();
    await tv.goto('/tv?box=501');
    const card = tv.getByRole('heading', { name: 'Heart Pills' });
    await expect(tv.getByRole('heading', { name: 'Messages' })).toBeVisible();
    await expect(card).toBeHidden();
    for (const day of ['2026-03-07', '2026-03-08']) {
      await moveClock(`${day}T09:00`);
      await expect(card).toBeVisible();
      await tv.getByRole('button', { name: 'Dismiss' }).click();
      await expect(card).toBeHidden();
    }

    // The list is still the one of Friday.
    await page.getByRole('button', { name: 'Create Personal Reminder' }).click();
    await page.goBack();
    await expect(page.getByText('Next: Mar 09, 2026 at 9:00 AM')).toBeVisible();
  });
});

test('staff start a wellness check and see who hasn’t answered', async ({ page, standin }) => {
  await signIn(page, 'staff@example.com');
  await page.getByText('WC', { exact: true }).click();
  await page.getByRole('button', { name: 'Create Wellness Check' }).click();
  await page.getByPlaceholder('Enter a headline.').fill('All Well?');
  await page.getByText('Change', { exact: true }).first().click();
  await page.getByText('All Residents', { exact: true }).click();
  await page.getByRole('button', { name: 'Done' }).last().click();
  await page.getByText('Select', { exact: true }).click();
  await page.getByRole('checkbox', { name: 'All Admins' }).first().click();
  await page.getByRole('button', { name: 'Done' }).last().click();
  await page.getByRole('button', { name: 'Create Wellness Check' }).last().click();
  await expect(page.getByText('Wellness Check created successfully.')).toBeVisible();
  await page.getByRole('button', { name: 'OK', exact: true }).click();
  // Pressed twice, it starts once; that its answer gets lost, nobody notices.
  await standin.control.fail({ path: '/elder_care/reminders/schedule_now', lost: true, times: 1 });
  const start = page.getByRole('button', { name: 'Start Now' }).last();
  await start.dblclick();
  await expect(start).toBeFocused();
  await page.getByText('Home', { exact: true }).click();
  const open = page.getByText('Open Wellness Check', { exact: true });
  await expect(open).toBeVisible();
  await standin.control.wellnessCheck({ resident: 'Ann Lee', open: false });
  await expect(open).toBeHidden();
  const starts = (await standin.control.requests()).filter(({ path }) => path.endsWith('/schedule_now'));
  expect(starts).toHaveLength(1);
});

test.describe('among colleagues', () => {
  test.use({ scenario: 'maple-court' });

  test('what a colleague has changed meanwhile stays when a reminder is edited', async ({ page, browser, standin }) => {
    const colleague = await browser.newPage({ baseURL: standin.url });
    for (const [phone, address] of [
      [page, 'staff@example.com'],
      [colleague, 'tom@example.com'],
    ] as const) {
      await signIn(phone, address);
      await phone.getByText('Reminders', { exact: true }).click();
      await expect(phone.getByText('Chair Yoga')).toBeVisible();
    }
    const change = async (phone: typeof page, placeholder: string, text: string) => {
      await phone.getByRole('button', { name: 'Edit Chair Yoga' }).click();
      await phone.getByPlaceholder(placeholder).fill(text);
      await phone.getByRole('button', { name: 'Save Changes' }).click();
      await expect(phone.getByText('The changes you made were successfully saved.')).toBeVisible();
    };
    await change(colleague, 'Enter additional details', 'Today in the Library.');
    await change(page, 'Enter a headline.', 'Gentle Yoga');
    const saved = (await standin.control.requests()).filter(({ path }) => path.endsWith('/reminders/update'));
    expect(saved.at(-1)?.fields).toMatchObject({ label: 'Gentle Yoga', message: 'Today in the Library.' });
    await colleague.close();
  });

  test('an announcement goes out as the last question shows it, with what a colleague has changed meanwhile', async ({
    page,
    browser,
    standin,
  }) => {
    const colleague = await browser.newPage({ baseURL: standin.url });
    for (const [phone, address] of [
      [page, 'staff@example.com'],
      [colleague, 'tom@example.com'],
    ] as const) {
      await signIn(phone, address);
      await phone.getByRole('button', { name: 'Menu' }).click();
      await phone.getByText('Make Announcement').click();
      await phone.getByText('Select', { exact: true }).click();
      await expect(phone.getByPlaceholder('Make a selection')).toHaveValue('All Residents');
    }
    await colleague.getByPlaceholder('Enter the sub-text').fill('Use the stairs.');
    await colleague.getByRole('button', { name: 'Save Changes' }).click();
    await expect(colleague.getByText('Quick Announcements', { exact: true })).toBeVisible();
    await page.getByPlaceholder('Enter a headline.').fill('Practice');
    await page.getByRole('button', { name: 'Send Now' }).click();
    await expect(page.getByText('Title: Practice')).toBeVisible();
    await expect(page.getByText('Description: Use the stairs.')).toBeVisible();
    await page.getByRole('button', { name: 'Confirm' }).click();
    await expect(page.getByText('Quick Announcement sent successfully')).toBeVisible();
    const sent = (await standin.control.requests()).filter(({ path }) => path.endsWith('/reminders/update')).at(-1);
    expect(sent?.fields).toMatchObject({ label: 'Practice', message: 'Use the stairs.', schedule_now: 'true' });
    await colleague.close();
  });
});
