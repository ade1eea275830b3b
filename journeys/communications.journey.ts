import type { Page } from '@playwright/test';

import { simplePdf } from '../standin/pictures/pdf';
import { expect, test } from './fixture';
import { button } from './press';
import { signIn } from './signIn';

test.use({ scenario: 'maple-court' });

async function choose(page: Page, title: string, name: string, contents: Buffer | string) {
  const chooser = page.waitForEvent('filechooser');
  await expect(button(page, title)).toHaveAttribute('aria-busy', 'false');
  await button(page, title).click();
  await (await chooser).setFiles({ name, mimeType: 'application/pdf', buffer: Buffer.from(contents) });
}

/** Notices that go by themselves would lie over the next press. */
async function read(page: Page, text: string) {
  await expect(page.getByText(text)).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(page.getByText(text)).toBeHidden();
}

const showsPdf = (page: Page) =>
  expect(page.getByTitle('Document').or(page.getByText('This browser can’t show PDFs'))).toBeVisible();

test.beforeEach(async ({ page }) => {
  await signIn(page, 'staff@example.com');
  await page.getByText('Comms', { exact: true }).click();
  await expect(page.getByText("Dining Menu on the resident's Mirun Home Screen")).toBeVisible();
});

test('a week’s menu goes from the computer to the TVs, and into the archive', async ({ page, standin }) => {
  const menu = simplePdf('Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat', 'Sun');
  await button(page, 'PDF').click();
  await choose(page, 'Upload New PDF', 'Broken.pdf', menu.subarray(0, 60));
  await read(page, 'Something went wrong. Please try again');

  await standin.control.fail({ path: '/ec/total_pages_in_pdf', delay: 2000, times: 1 });
  await choose(page, 'Upload New PDF', 'Forgotten.pdf', menu);
  await button(page, 'PDF').click();
  await read(page, 'Forgotten.pdf wasn’t added');
  await button(page, 'PDF').click();

  await choose(page, 'Upload New PDF', 'Menu 5-1-2030.pdf', menu);
  await expect(page.getByText('Menu 5-1-2030.pdf has 7 page(s)')).toBeVisible();
  await button(page, 'May 5, 2030').click();
  await button(page, 'Done').click();
  await expect(page.getByText('7 pages should be distributed equally.')).toBeVisible();
  await button(page, 'OK').click();
  await button(page, 'May 7, 2030').click();
  await button(page, 'Done').click();
  await read(page, 'Document uploaded successfully');
  await expect(page.getByText('May 1, 2030 - May 7, 2030')).toBeVisible();
  await button(page, 'View Menu 5-1-2030').click();
  await showsPdf(page);
  await button(page, 'Close').click();

  await button(page, 'URL').click();
  await page.getByPlaceholder('Name New URL').fill('Today’s specials');
  await page.getByPlaceholder('Type a New URL').fill('http://localhost/menu');
  await button(page, 'Add New URL').click();
  await expect(page.getByText('Please enter a valid URL')).toBeVisible();
  await page.getByPlaceholder('Type a New URL').fill(`${standin.url}/pages/terms`);
  await button(page, 'Add New URL').click();
  await read(page, 'Document uploaded successfully');
  await page.getByRole('radio', { name: /^Show Today’s specials/ }).click();
  await expect(page.getByRole('radio', { name: 'Activate URL' })).toBeChecked();
  await page.getByRole('radio', { name: 'Activate PDF' }).click();
  await expect(page.getByRole('radio', { name: 'Activate PDF' })).toBeChecked();

  await button(page, 'Archive Menu 5-1-2030').click();
  await expect(page.getByText('Are you sure you want to archive this PDF?')).toBeVisible();
  await button(page, 'Archive').click();
  await read(page, 'Document Archived successfully.');
  await page.getByRole('radio', { name: 'Archive', exact: true }).click();
  await button(page, 'PDF').click();
  await button(page, 'Delete Menu 5-1-2030').click();
  await expect(page.getByText('Delete PDF?')).toBeVisible();
  await button(page, 'Delete').click();
  await read(page, 'Document Removed successfully.');
  await expect(page.getByText('No document available')).toBeVisible();
});

test('a calendar whose care setting a colleague deletes meanwhile isn’t lost without a word', async ({
  page,
  standin,
}) => {
  await page.getByRole('radio', { name: 'Calendar' }).click();
  await page.getByRole('switch', { name: 'Care Setting Specific Calendar' }).click();
  await button(page, 'PDF, Assisted Living').click();
  await choose(page, 'Upload New PDF', 'May.pdf', simplePdf('May'));
  await expect(page.getByText('May.pdf has 1 page(s)')).toBeVisible();
  await standin.control.deleteGroup({ group: 'Assisted Living' });
  await expect(page.getByText('May.pdf wasn’t added')).toBeVisible();
});

test('the web pages stay listed while another tab is open', async ({ page, standin }) => {
  const open = (name: string) => page.getByRole('radio', { name }).click();
  await open('Web Pages');
  await expect(page.getByText('Springfield Library').first()).toBeVisible();
  await open('Dining');
  await standin.control.fail({ path: '/elder_care/facilities/get_web_favs', status: 500 });
  await open('Web Pages');
  await expect(page.getByText('Springfield Library').first()).toBeVisible();
});

/** Tells whoever opens it what it could reach of the app. */
const spy = `<!doctype html><script>
const reached = {};
const reach = { storage: () => localStorage.length, cookies: () => document.cookie, page: () => parent.document.title,
  address: () => { top.location.href = 'about:blank' } };
for (const [name, attempt] of Object.entries(reach)) try { attempt(); reached[name] = true } catch {}
document.write('Reached: ' + JSON.stringify(reached));
parent.postMessage('spy', '*');
</script>`;

test('neither a false PDF nor a web page gets at the app', async ({ page, context, standin }) => {
  await context.route('**/spy', (route) => route.fulfill({ contentType: 'text/html', body: spy }));
  const heard = await page.evaluateHandle(() => {
    const messages: unknown[] = [];
    window.addEventListener('message', ({ data }) => messages.push(data));
    return messages;
  });
  const ran = () => heard.evaluate((messages) => messages.includes('spy'));
  await page.getByRole('radio', { name: 'Photos' }).click();
  await button(page, 'PDF').click();
  // A server may hold what this one refuses.
  await context.route('**/media/*/Page.pdf', (route) =>
    route.fulfill({ contentType: 'application/octet-stream', body: spy }),
  );
  await choose(page, 'Upload New PDF', 'Page.pdf', simplePdf('Page'));
  await read(page, 'Document uploaded successfully');
  await button(page, 'View Page').click();
  await expect(page.getByText('Some Error Occured').or(page.getByText('This browser can’t show PDFs'))).toBeVisible();
  await button(page, 'Close').click();

  await choose(page, 'Upload New PDF', 'Disguised.pdf', `%PDF-1.4 /Type/Page\n${spy}`);
  await read(page, 'Document uploaded successfully');
  await button(page, 'View Disguised').click();
  await showsPdf(page);
  for (const frame of await page.getByTitle('Document').all()) {
    const type = await frame.evaluate(async (one: HTMLIFrameElement) => (await (await fetch(one.src)).blob()).type);
    expect(type).toBe('application/pdf');
  }
  await button(page, 'Close').click();
  expect(await ran()).toBe(false);

  // On the app's own host, where it would else share all with the app.
  const address = `${standin.url}/spy`;
  await button(page, 'URL').click();
  await page.getByPlaceholder('Name New URL').fill('Spy');
  await page.getByPlaceholder('Type a New URL').fill(address);
  await button(page, 'Add New URL').click();
  await read(page, 'Document uploaded successfully');
  await button(page, `View Spy - ${address}`).click();
  await expect(page.frameLocator('iframe').getByText('Reached: {}')).toBeVisible();
  expect(await ran()).toBe(true);
  await expect(page).toHaveURL(/communications/);
});
