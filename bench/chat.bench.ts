// A chat with 5,000 messages in a real browser, with every answer 50 ms late.
import type { Page } from '@playwright/test';

import { test, type Standin } from '../journeys/fixture';
import { expectLive, openMessages, signIn } from '../journeys/signIn';
import { longestPause, report, whenPainted } from './measure';

const MESSAGES = 5000;
const READ = 1000;
const ARRIVING = 200;
const SECONDS = 2;
const PHOTO = 4_000_000;

const shows = (text: string) =>
  [...document.querySelectorAll('[data-testid="chatList"] [dir]')].some(({ textContent }) => textContent === text);

async function measureOpening(page: Page) {
  const painted = whenPainted(page, shows, `Message ${MESSAGES}`);
  await openMessages(page);
  const shown = await painted;
  const answered = await page.evaluate(() => {
    const pages = performance.getEntriesByType('resource').filter(({ name }) => name.includes('/get_messages'));
    return (pages[0] as PerformanceResourceTiming).responseEnd;
  });
  report('from the first page’s answer to the last message', shown - answered, 150);
}

/** To the top, again and again; the pauses are the page's own, not the server's. */
async function measureReading(page: Page) {
  const readUp = () =>
    page.evaluate(async (rows) => {
      const list = document.querySelector('[data-testid="chatList"]')!;
      while (list.firstElementChild!.childElementCount < rows) {
        list.scrollTop = -list.scrollHeight;
        await new Promise(requestAnimationFrame);
      }
    }, READ);
  report(`longest pause while scrolling up through ${READ} messages`, await longestPause(page, readUp), 50);
}

async function measureArriving(page: Page, { control }: Standin) {
  const pause = await longestPause(page, async () => {
    const started = performance.now();
    for (let number = 1; number <= ARRIVING; number += 1) {
      void control.say({ resident: 'Ann Lee', to: 'family@example.com', text: `New ${number}` });
      const due = started + (number / ARRIVING) * SECONDS * 1000;
      await new Promise((resolve) => setTimeout(resolve, due - performance.now()));
    }
    await whenPainted(page, shows, `New ${ARRIVING}`);
  });
  report(`longest pause while ${ARRIVING} messages came in ${SECONDS} s`, pause, 50);
  const there = await page.getByText(/^New \d+$/).count();
  if (there !== ARRIVING) throw new Error(`${there} of ${ARRIVING} messages are shown.`);
}

/** Noise, which no camera's format makes small. */
const drawPhoto = (page: Page) =>
  page.evaluate(async (size) => {
    const canvas = Object.assign(document.createElement('canvas'), { width: 2400, height: 1800 });
    const pen = canvas.getContext('2d')!;
    const image = pen.createImageData(canvas.width, canvas.height);
    for (let at = 0; at < image.data.length; at += 65_536)
      crypto.getRandomValues(image.data.subarray(at, Math.min(at + 65_536, image.data.length)));
    pen.putImageData(image, 0, 0);
    const at = async (quality: number) =>
      new Promise<Blob>((done) => canvas.toBlob((blob) => done(blob!), 'image/jpeg', quality));
    let photo = await at(0.5);
    for (let quality = 0.55; photo.size < size && quality <= 1; quality += 0.05) photo = await at(quality);
    return Array.from(new Uint8Array(await photo.arrayBuffer()));
  }, PHOTO);

async function measurePhoto(page: Page) {
  const photo = Buffer.from(await drawPhoto(page));
  const tv = await page.context().newPage();
  await tv.goto('/tv');
  await tv.getByText('Ann Lee’s TV').waitFor();
  await page.bringToFront();
  await page.getByRole('button', { name: 'Photos', exact: true }).click();
  const chooser = page.waitForEvent('filechooser');
  await page.getByText('View all photos >').click();
  await (await chooser).setFiles({ name: 'playground.jpg', mimeType: 'image/jpeg', buffer: photo });
  const send = page.getByRole('button', { name: 'Send Photo', exact: true });
  await send.waitFor();
  const onTv = tv.waitForFunction(() =>
    [...document.querySelectorAll('section img')].some((image) => (image as HTMLImageElement).naturalWidth > 2000),
  );
  const started = performance.now();
  await send.click();
  await onTv;
  const megabytes = (photo.length / 1e6).toFixed(1);
  report(`from “Send Photo” to a photo of ${megabytes} MB on the TV`, performance.now() - started, 1000);
}

test.use({ viewport: { width: 390, height: 844 } });

test('chat', async ({ page, standin }) => {
  await standin.control.fillChat({ resident: 'Ann Lee', to: 'family@example.com', count: MESSAGES });
  await signIn(page, 'family@example.com');
  await page.getByTestId('msgBtn').waitFor();
  await expectLive(standin);
  await page.waitForTimeout(3000);
  await standin.control.fail({ path: '*', delay: 50 });
  await measureOpening(page);
  await measureReading(page);
  await measureArriving(page, standin);
  await standin.control.clearFaults();
  await measurePhoto(page);
});
