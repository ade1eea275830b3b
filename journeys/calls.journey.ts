import type { BrowserContext, Page } from '@playwright/test';

import { expect, test } from './fixture';
import { signIn } from './signIn';

test.use({
  permissions: ['camera', 'microphone'],
  launchOptions: {
    executablePath: process.env.CHROMIUM,
    args: ['--use-fake-ui-for-media-stream', '--use-fake-device-for-media-stream'],
  },
});

/** Plays the resident. */
async function openTv(context: BrowserContext) {
  const tv = await context.newPage();
  await tv.goto('/tv');
  await expect(tv.getByText('Ann Lee’s TV')).toBeVisible();
  return tv;
}

/** The largest video of the page shows one picture after the other. */
async function expectMovingPicture(page: Page) {
  const frames = () =>
    page.evaluate(() => {
      const [largest] = [...document.querySelectorAll('video')].sort((a, b) => b.clientWidth - a.clientWidth);
      return largest && largest.videoWidth > 0 ? largest.getVideoPlaybackQuality().totalVideoFrames : 0;
    });
  await expect.poll(frames).toBeGreaterThan(0);
  const before = await frames();
  await expect.poll(frames).toBeGreaterThan(before + 5);
}

test('a daughter calls her mother’s TV', async ({ page, context }) => {
  await signIn(page, 'family@example.com');
  const tv = await openTv(context);
  await page.getByTestId('videoCallBtn').click();
  await expect(page.getByTestId('txtCall_title')).toHaveText('Mom');
  await expect(page.getByText('RINGING...')).toBeVisible();
  await tv.getByRole('button', { name: 'Answer' }).click();
  await expectMovingPicture(page);
  await expectMovingPicture(tv);
});
