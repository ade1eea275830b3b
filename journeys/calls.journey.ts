import type { BrowserContext, Page } from '@playwright/test';

import { expect, test } from './fixture';
import { countMedia, watchMedia } from './media';
import { press } from './press';
import { expectLive, openMessages, signIn } from './signIn';

test.use({ permissions: ['camera', 'microphone'] });

test.beforeEach(({ context }) => watchMedia(context));
const expectCameraOff = (...pages: Page[]) =>
  Promise.all(pages.map((page) => expect.poll(() => countMedia(page)).toBe(0)));

/** Plays the resident. */
async function openTv(context: BrowserContext) {
  const tv = await context.newPage();
  await tv.goto('/tv');
  await expect(tv.getByText('Ann Lee’s TV')).toBeVisible();
  return tv;
}

/** The largest video of a page shows one picture after the other. */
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

async function callMother(page: Page) {
  await page.getByTestId('videoCallBtn').click();
  await expect(page.getByTestId('txtCall_title')).toHaveText('Mom');
  await expect(page.getByText('RINGING...')).toBeVisible();
}

/** Waits for a button, and tells whether a press in the moment of its appearance reaches it. */
const isReachedAtOnce = (page: Page, testId: string) =>
  page.evaluate(
    (selector) =>
      new Promise<boolean>((resolve) => {
        const observer = new MutationObserver(() => {
          const button = document.querySelector(selector);
          if (!button) return;
          observer.disconnect();
          const { x, y, width, height } = button.getBoundingClientRect();
          resolve(button.contains(document.elementFromPoint(x + width / 2, y + height / 2)));
        });
        observer.observe(document.body, { childList: true, subtree: true });
      }),
    `[data-testid=${testId}]`,
  );

test('a daughter calls her mother’s TV', async ({ page, context }) => {
  await signIn(page, 'family@example.com');
  const tv = await openTv(context);
  await callMother(page);
  await press(tv, 'Decline');
  await expect(page.getByText('Mom declined the call.')).toBeVisible();
  await press(page, 'OK');
  await expectCameraOff(page, tv);

  await callMother(page);
  await press(tv, 'Answer');
  await Promise.all([page, tv].map(expectMovingPicture));
  await page.getByLabel('Volume up').click();
  await expect(tv.getByText('Volume 11')).toBeVisible();
  await press(tv, 'Camera Off');
  await expect(page.getByText("Mom's camera is off.")).toBeVisible();
  await page.getByTestId('tvCameraBtn').click();
  await expect(page.getByText("Mom's camera is off.")).toBeHidden();

  // With the keyboard alone, after the controls have gone by a press below the picture.
  await page.mouse.click(100, 650);
  await expect(page.getByRole('button', { name: 'End Call' })).toBeHidden();
  await page.keyboard.press('Tab');
  await page.getByRole('button', { name: 'End Call' }).focus();
  await page.keyboard.press('Enter');
  await expect(tv.getByText('Ann Lee’s TV')).toBeVisible();
  await page.getByLabel('5 stars, Excellent').click();
  await press(page, 'Submit');
  await expect(page.getByTestId('videoCallBtn')).toBeVisible();
  await expectCameraOff(page, tv);
});

test('a mother calls: both phones of her daughter ring, and one answers', async ({
  page,
  context,
  browser,
  baseURL,
  standin,
}) => {
  const tablet = await (await browser.newContext({ baseURL })).newPage();
  for (const phone of [page, tablet]) {
    await signIn(phone, 'family@example.com');
    await expect(phone.getByTestId('videoCallBtn')).toBeVisible();
  }
  await expectLive(standin, 2);
  const tv = await openTv(context);
  const bell = (phone: Page) => phone.getByText('Incoming Video Call from Mom');

  // Who was reaching for something on the page doesn't decline the call.
  const declines = isReachedAtOnce(page, 'declineCallBtn');
  await press(tv, 'Call Emily Lee');
  expect(await declines).toBe(false);
  await Promise.all([page, tablet].map((phone) => expect(bell(phone)).toBeVisible()));
  await press(tv, 'Cancel');
  for (const phone of [page, tablet]) {
    await expect(bell(phone)).toBeHidden();
    await expect(phone.getByText('1 Missed Call')).toBeVisible();
  }
  await press(page, 'OK');
  await expect(page.getByTestId('videoCallBtn')).toHaveAccessibleName('Video Call');
  await press(tablet, 'OK');

  await press(tv, 'Call Emily Lee');
  await expect(bell(tablet)).toBeVisible();
  await page.getByTestId('acceptCallBtn').click();
  await expect(bell(tablet)).toBeHidden();
  await Promise.all([page, tv].map(expectMovingPicture));
  await press(tv, 'Camera Off');
  await page.getByTestId('tvCameraBtn').click();
  await expect(page.getByText('Waiting for Mom to respond')).toBeVisible();
  await press(tv, 'Not Now');
  await expect(page.getByText('Mom denied your request to turn on the VelmoraTV camera.')).toBeVisible();
  await press(page, 'OK');
  await press(tv, 'Hang Up');
  await expect(page.getByText('Mom ended the call.')).toBeVisible();
  await expectCameraOff(page, tv);
  await press(tv, 'Call Emily Lee');
  await page.getByTestId('declineCallBtn').click();
  await expect(bell(page)).toBeHidden();
  await expect(page.getByText('Mom ended the call.')).toBeHidden();

  // Neither the message nor the question about this call comes back after the next one.
  await press(tv, 'Call Emily Lee');
  await page.getByTestId('acceptCallBtn').click();
  await expectMovingPicture(page);
  await press(page, 'End Call');
  await press(page, 'Cancel');
  await expect(page.getByTestId('videoCallBtn')).toBeVisible();

  // The server tells of an answered call only to those who are on it.
  await openMessages(page);
  for (const name of ['Call', 'Video Call']) await press(page, name);
  await press(tv, 'Answer');
  await expectMovingPicture(page);
  await press(page, 'End Call');
  await press(page, 'Cancel');
  await expect(page.getByText(/^\d+ sec$/)).toHaveCount(3);
});

test('a call rings in spite of a lost connection and a reload, and the TV hears late that it was declined or has ended', async ({
  page,
  context,
  browser,
  baseURL,
  standin,
}) => {
  await signIn(page, 'family@example.com');
  await expect(page.getByTestId('videoCallBtn')).toBeVisible();
  await expectLive(standin);
  const tv = await openTv(await browser.newContext({ baseURL, permissions: ['camera', 'microphone'] }));
  const bell = page.getByText('Incoming Video Call from Mom');

  await context.setOffline(true);
  await expect.poll(() => page.evaluate(() => navigator.onLine)).toBe(false);
  await press(tv, 'Call Emily Lee');
  await expect(tv.getByText('Calling Emily Lee')).toBeVisible();
  await context.setOffline(false);
  await expect(bell).toBeVisible();
  await page.reload();
  await expect(bell).toBeVisible();

  await context.setOffline(true);
  await press(page, 'Decline');
  await expect(bell).toBeHidden();
  await expect(tv.getByText('Calling Emily Lee')).toBeVisible();
  await context.setOffline(false);
  await expect(tv.getByText('Ann Lee’s TV')).toBeVisible();

  await callMother(page);
  await context.setOffline(true);
  await press(page, 'End Call');
  await expect(page.getByTestId('videoCallBtn')).toBeVisible();
  await expect(tv.getByText('Emily Lee is calling')).toBeVisible();
  await context.setOffline(false);
  await expect(tv.getByText('Ann Lee’s TV')).toBeVisible();
});

test('a page whose files a new release takes away while it rings still takes the call', async ({
  page,
  context,
  standin,
}) => {
  await signIn(page, 'family@example.com');
  await expectLive(standin);
  const tv = await openTv(context);
  await press(tv, 'Call Emily Lee');
  await expect(page.getByTestId('acceptCallBtn')).toBeVisible();
  await page.waitForLoadState('networkidle');
  await page.route('**/_expo/static/js/**', (route) => route.fulfill({ status: 404 }));
  await page.getByTestId('acceptCallBtn').click();
  await Promise.all([page, tv].map(expectMovingPicture));
});

test('who leaves the page before a call begins has given it up', async ({ page, standin: { control } }) => {
  await signIn(page, 'family@example.com');
  await openMessages(page);
  await control.fail({ path: '/v2/get_session', delay: 2000 });
  await press(page, 'Call');
  await press(page, 'Video Call');
  const asked = async (path: string) => (await control.requests()).findLast((request) => request.path.includes(path));
  await expect.poll(() => asked('send_message')).toBeTruthy();
  await page.goBack();
  await expect(page.getByTestId('loadingView')).toBeHidden();
  await expect.poll(async () => (await asked('call_status'))?.fields).toMatchObject({ video_call_status: 'cancelled' });
  await expect(page.getByTestId('videoCallBtn')).toBeVisible();
});

async function talk(page: Page, tv: Page) {
  await callMother(page);
  await press(tv, 'Answer');
  await Promise.all([page, tv].map(expectMovingPicture));
}

test('a call outlives a short loss of the network', async ({ page, context, standin }) => {
  await signIn(page, 'family@example.com');
  const tv = await openTv(context);
  await talk(page, tv);
  await press(tv, 'No Network for 1 Second');
  await expect(page.getByTestId('txtCall_title')).toBeVisible();
  await Promise.all([page, tv].map(expectMovingPicture));

  const { chat_message_id = '' } =
    (await standin.control.requests()).findLast(({ path }) => path.includes('call_status'))?.fields ?? {};
  await standin.control.loseNetwork({ chat_message_id, side: 'app', seconds: 5 });
  await expect(page.getByText('Connection Lost')).toBeVisible();
  await expect(page.getByText('Connection Lost')).toBeHidden();
  await Promise.all([page, tv].map(expectMovingPicture));

  await press(tv, 'No Network for 3 Seconds');
  await expect(page.getByText('Mom got disconnected.')).toBeVisible();
  await press(page, 'OK');
  await press(page, 'Cancel');
  await expectCameraOff(page, tv);
});

test('staff who start on the board of requests call from there at once', async ({ page, standin: { control } }) => {
  await control.addAssistTile({ name: 'Maintenance', tasks: [], manager: 'staff@example.com' });
  await control.askForHelp({ resident: 'Ann Lee', tile: 'Maintenance', message: 'Sink drips' });
  await signIn(page, 'staff@example.com');
  await expect(page.getByText('Ann Lee')).toBeVisible();
  await page.goto('/org/1/assist');
  await page.getByRole('tab', { name: 'Unassigned (1)' }).click();
  await press(page, 'Call, Ann Lee, Maintenance');
  await expect(page.getByText('RINGING...')).toBeVisible();
});

test('a reload or a closed page ends the call, and nothing resumes it', async ({ page, context }) => {
  await signIn(page, 'family@example.com');
  const tv = await openTv(context);
  await talk(page, tv);
  await page.reload();
  await expect(page.getByTestId('videoCallBtn')).toBeVisible();
  await expect(tv.getByText('Ann Lee’s TV')).toBeVisible();
  await expectCameraOff(page, tv);

  await callMother(page);
  await page.close();
  await expect(tv.getByText('Ann Lee’s TV')).toBeVisible();
});
