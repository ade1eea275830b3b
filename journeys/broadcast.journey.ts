import { expect, test } from './fixture';
import { countMedia, watchMedia } from './media';
import { signIn } from './signIn';

test.use({ scenario: 'maple-court', permissions: ['camera', 'microphone'] });

/** The TVs of the Book Club's Ann Lee, Irene Cole and Samuel Okoye, and one of a resident who isn't in it. */
const readers = ['501', '508', '512'];
const outsider = '503';

test('staff broadcast to a group, and a call that meanwhile finds them busy rings afterwards', async ({
  page,
  context,
  standin,
}) => {
  await watchMedia(context);
  await signIn(page, 'staff@example.com');
  await page.getByTestId('mobileAccountSettingBtn').click();
  await page.getByText('Start a Broadcast').click();
  await page.getByPlaceholder('Enter a headline.').fill('Good morning');
  await page.getByText('Select', { exact: true }).first().click();
  await page.getByRole('button', { name: 'Groups, 0 selected' }).click();
  await page.getByRole('checkbox', { name: 'Garden Friends' }).click();
  await page.getByRole('checkbox', { name: 'Book Club' }).click();
  await page.getByRole('button', { name: 'Done' }).last().click();
  await page.getByRole('button', { name: 'Done' }).last().click();
  await expect(page.getByText('1 Group:')).toBeVisible();
  await expect(page.getByText('Book Club')).toBeVisible();

  const tvs = await Promise.all(
    [...readers, outsider].map(async (box) => {
      const tv = await context.newPage();
      await tv.goto(`/tv?box=${box}`);
      return tv;
    }),
  );
  await page.bringToFront();
  await page.getByRole('button', { name: 'Broadcast Now' }).click();
  await expect(page.getByText('No of Viewers - 3')).toBeVisible();
  for (const tv of tvs.slice(0, 3)) {
    await expect
      .poll(() => tv.evaluate(() => document.querySelector('video')?.getVideoPlaybackQuality().totalVideoFrames))
      .toBeGreaterThan(5);
  }
  expect(await countMedia(page)).toBe(2);

  await standin.control.call({ resident: 'Grace Holt' });
  const reports = async () =>
    (await standin.control.requests()).map(({ fields }) => fields.video_call_status).filter(Boolean);
  await expect.poll(reports).toContain('busyonanothercall');
  // Colleagues can still answer.
  await expect(tvs[3]!.getByText('Calling Maple Court …')).toBeVisible();
  await tvs[0]!.getByRole('button', { name: 'Close' }).click();
  await expect(page.getByText('No of Viewers - 2')).toBeVisible();

  await page.getByRole('button', { name: 'End Broadcast' }).click();
  await expect(page.getByText('Residents with no Apartments')).toBeVisible();
  await expect(tvs[1]!.getByText('Irene Cole’s TV')).toBeVisible();
  expect(await countMedia(page)).toBe(0);
  await expect(page.getByText('Incoming Video Call from Grace Holt')).toBeVisible();
  expect(await reports()).toEqual(['started', 'ongoing', 'busyonanothercall', 'completed', 'ringing']);
});
