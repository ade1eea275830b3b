import type { FileChooser, Page } from '@playwright/test';

import { PHOTO } from './changes/photo';
import { expect, test } from './fixture';
import { expectLive, signIn } from './signIn';

const photos = (count: number) =>
  Array.from({ length: count }, (_, index) => ({ name: `${index + 1}.png`, mimeType: 'image/png', buffer: PHOTO }));

async function openGallery(page: Page, tab: 'Photos' | 'Videos') {
  await page.getByRole('button', { name: /^Photos and Videos/ }).click();
  await page.getByRole('tab', { name: tab }).click();
}

async function choose(page: Page, files: Parameters<FileChooser['setFiles']>[0]) {
  const chooser = page.waitForEvent('filechooser');
  await page.getByText(/^View all/).click();
  await (await chooser).setFiles(files);
}

test('photos go on their way when their screen is left, and what failed is told once', async ({
  page,
  context,
  standin,
}) => {
  await signIn(page, 'family@example.com');
  await openGallery(page, 'Photos');
  await page.getByRole('button', { name: 'Send Photos' }).click();
  await choose(page, photos(12));
  await expect(page.getByText('Only 10 photos may be uploaded at a time.')).toBeVisible();
  await page.getByRole('button', { name: 'Continue' }).click();
  const dialog = page.getByRole('dialog', { name: 'Send Photos' });
  await dialog.getByRole('button', { name: 'Remove 3.png' }).click();
  await standin.control.fail({ path: '/elder_care/chat/send_message', status: 500, delay: 500, times: 2 });
  // Without a connection they wait for it.
  await context.setOffline(true);
  await dialog.getByRole('button', { name: 'Send Photos' }).click();
  await expect(page.getByRole('progressbar', { name: 'Sending' })).toHaveCount(9);

  await page.goBack();
  await context.setOffline(false);
  await expect(page.getByText('2 photos failed to send. Common reasons for this are:')).toHaveCount(1);
  await page.getByRole('button', { name: 'Continue' }).click();
  await openGallery(page, 'Photos');
  const slideshow = page.getByRole('checkbox', { name: 'Show on the TV' });
  await expect(slideshow).toHaveCount(7);

  const path = '/elder_care/chat/save_selected_photos_for_resident';
  await standin.control.fail({ path, delay: 500, times: 1 });
  for (const isShown of [false, true]) {
    await slideshow.first().click();
    await expect(slideshow.first()).toBeChecked({ checked: isShown });
  }
  const choices = async () =>
    (await standin.control.requests()).flatMap((one) => (one.path === path ? Object.keys(one.fields).at(-1) : []));
  await expect.poll(choices).toEqual(['unselect_photo_ids', 'select_photo_ids']);
});

test('who closes the page while photos are on their way is asked first, and then reads what wasn’t sent', async ({
  page,
  context,
  standin,
}) => {
  await signIn(page, 'family@example.com');
  await openGallery(page, 'Photos');
  await page.getByRole('button', { name: 'Send Photos' }).click();
  await choose(page, photos(3));
  await standin.control.fail({ path: '/elder_care/chat/send_message', delay: 'never', times: 1 });
  await page.getByRole('dialog').getByRole('button', { name: 'Send Photos' }).click();
  await expect(page.getByRole('progressbar', { name: 'Sending' })).toHaveCount(3);
  const next = await context.newPage();
  const lost = next.getByText('1 photo for Mom may not have arrived.');
  await next.goto('/');
  await expect(next.getByTestId('videoCallBtn')).toBeVisible();
  await expect(lost).toBeHidden();

  const question = page.waitForEvent('dialog');
  await page.close({ runBeforeUnload: true });
  await (await question).accept();
  await next.reload();
  await expect(lost).toBeVisible();
  await expect(next.getByText('2 photos for Mom weren’t sent before the app was closed.')).toBeVisible();
});

test('a shared photo that can’t be read is not sent, and the sheet says why', async ({ page }) => {
  await signIn(page, 'family@example.com');
  await expect(page.getByText('Ann Lee')).toBeVisible();
  const photo = { data: 'blob:http://127.0.0.1/gone', mimeType: 'image/png' };
  await page.goto(`/?share=${encodeURIComponent(JSON.stringify([photo]))}`);
  await expect(page.getByText('What was shared can’t be opened.')).toBeVisible();
});

test('a video too large for a TV is made smaller before it goes out', async ({ page, context }) => {
  test.slow();
  await signIn(page, 'family@example.com');
  await openGallery(page, 'Videos');
  await page.getByRole('button', { name: 'Send Video' }).click();
  await choose(page, 'journeys/files/large.mp4');
  const dialog = page.getByRole('dialog', { name: 'Send Video' });
  const send = dialog.getByRole('button', { name: 'Send Video' });
  await send.click();
  await expect(dialog.getByText('Processing Videos...')).toBeVisible();
  await dialog.getByRole('button', { name: 'Cancel' }).click();
  await choose(page, 'journeys/files/large.mp4');
  // What makes it smaller can't be loaded.
  await context.setOffline(true);
  await send.click();
  await page.getByRole('dialog', { name: 'Upload Failure' }).getByRole('button').click();
  await context.setOffline(false);
  await page.getByRole('button', { name: 'Send Video' }).click();
  await choose(page, 'journeys/files/large.mp4');

  const sent = page.waitForRequest(/chat\/send_message/);
  await send.click();
  const body = (await sent).postDataBuffer()!;
  expect(body.toString('latin1')).toContain('filename="output.mp4"');
  // The track's description gives its size.
  const size = body.lastIndexOf('avc1') + 28;
  expect([body.readUInt16BE(size), body.readUInt16BE(size + 2)]).toEqual([1920, 1080]);
});

test.describe('on a tablet', () => {
  test.use({ viewport: { width: 820, height: 1180 }, permissions: ['camera', 'microphone'] });

  test('a gallery keeps its place when a photo comes during a call', async ({ page, standin }) => {
    const url = '/pictures/photo-dog.svg';
    const media = { url, thumbnail_url: url, duration: 0 };
    const sendPhoto = () =>
      standin.control.say({ resident: 'Ann Lee', to: 'family@example.com', type: 'image', fields: { media } });
    for (let count = 0; count < 40; count++) await sendPhoto();
    await signIn(page, 'family@example.com');
    await openGallery(page, 'Photos');
    await expectLive(standin);
    const oldest = page.getByRole('checkbox', { name: 'Show on the TV' }).nth(39);
    await oldest.scrollIntoViewIfNeeded();
    await standin.control.call({ resident: 'Ann Lee', to: 'family@example.com' });
    await page.getByTestId('acceptCallBtn').click();
    await expect(oldest).toBeHidden();
    await sendPhoto();
    await page.getByRole('button', { name: 'End Call' }).click();
    await page.getByRole('button', { name: 'Cancel' }).click();
    await expect(oldest).toBeInViewport();
  });
});
