// Changes whose answers get lost on the way: the server has made them, and the app can't know. It may say so, but nothing false.
import type { Page } from '@playwright/test';

import { changes } from './changes/all';
import { closeNotices } from './changes/change';
import { expect, test } from './fixture';
import { signIn } from './signIn';

const admissions = /No Answer Came|(may|might) (not )?(be|have)\b/;
const accusations = /\b(fail|error|unable|could ?n[o’']t|can[’']t|went wrong)/i;
/** What can't be had without a connection may be called so. */
const isAboutReading = (text: string) => /load|found|^Error!!!$/i.test(text);

/** So long the app waits for the chat's word. */
const RECEIPT = 16_000;
const OFFLINE = 3000;

/** Everything that was said since, also in popups that went by. */
async function listen(page: Page) {
  await page.evaluate(() => {
    const heard = ((globalThis as { heard?: Set<string> }).heard = new Set<string>());
    const write = () => document.body.innerText.split('\n').forEach((line) => heard.add(line));
    new MutationObserver(write).observe(document.body, { childList: true, characterData: true, subtree: true });
  });
  return async () => page.evaluate(() => [...((globalThis as { heard?: Set<string> }).heard ?? [])]);
}

/** The server makes the change, and before its answer is there the phone loses its connection. */
async function dropConnection(page: Page, method: string, path: string) {
  const context = page.context();
  let dropped = false;
  await page.route(
    ({ pathname }) => pathname === path,
    async (route) => {
      if (dropped || route.request().method() !== method) return route.fallback();
      dropped = true;
      await route.fetch();
      await context.setOffline(true);
      await route.abort('connectionfailed');
      return undefined;
    },
  );
}

test.use({ scenario: 'maple-court', actionTimeout: 15_000 });
test.describe.configure({ mode: 'parallel' });

for (const { name, user = 'family@example.com', request, prepare, open, make, reading } of changes)
  for (const lost of ['its answer', 'both answers', ...(request.includes(' ') ? ['the connection'] : [])])
    test(`${name}, and ${lost} got lost`, async ({ page, browser, standin }) => {
      test.setTimeout(120_000);
      await prepare?.(standin);
      await signIn(page, user);
      await closeNotices(page);
      await open(page);
      const before = await reading(page);
      const heard = await listen(page);

      const [path = '', method = ''] = request.split(' ').reverse();
      const sent = async () =>
        (await standin.control.requests()).filter((one) => one.method === method && one.path === path).length;
      const earlier = await sent();
      if (lost === 'the connection') await dropConnection(page, method, path);
      else await standin.control.fail({ method, path, lost: true, times: lost === 'its answer' ? 1 : 2 });
      await make(page).catch(async (fault: unknown) => {
        // A form whose change is uncertain doesn't lead on.
        if (lost !== 'the connection' || (await sent()) === earlier) throw fault;
      });
      if (lost === 'the connection') {
        await page.waitForTimeout(OFFLINE);
        await page.context().setOffline(false);
      }
      if (method) await expect.poll(sent, 'the change goes out').toBeGreaterThan(earlier);
      else await page.waitForTimeout(RECEIPT);

      const fresh = await (
        await browser.newContext({ storageState: await page.context().storageState({ indexedDB: true }) })
      ).newPage();
      await closeNotices(fresh);
      await fresh.goto('/');
      await open(fresh);
      await expect.poll(() => reading(fresh), 'the server has made the change').not.toEqual(before);
      const held = await reading(fresh);
      await expect
        .poll(async () => ((await heard()).some((text) => admissions.test(text)) ? held : reading(page)), {
          message: 'the screen says what the server holds, or that it doesn’t know',
          timeout: 30_000,
        })
        .toEqual(held);
      const wrong = (await heard()).filter((text) => accusations.test(text));
      expect(lost === 'the connection' ? wrong.filter((text) => !isAboutReading(text)) : wrong).toEqual([]);
      await fresh.context().close();
    });
