// Changes that somebody makes while a phone doesn't hear: its connection was lost, and it isn't in the socket's rooms yet.
import type { Page } from '@playwright/test';

import { changes } from './changes/all';
import { closeNotices } from './changes/change';
import { expect, type Standin, test } from './fixture';
import { press } from './press';
import { expectLive, signIn } from './signIn';

/** Phones that aren't told that they are in their rooms wait a little longer than this. */
const LATE = 1500;

test.use({ scenario: 'maple-court', actionTimeout: 15_000 });
test.describe.configure({ mode: 'parallel' });

/** From now on nobody hears anything, until the phones are let into their rooms again. */
async function cutOff({ control }: Standin, silent: boolean) {
  await control.fail({ path: 'room', delay: LATE, lost: silent });
  await control.closeSockets();
}

/** The changes whose pages are forms: what somebody works on stays as it was opened. */
const copies = new Set([
  'the user’s own name',
  'no more e-mails',
  'each care setting gets a calendar of its own',
  'a community space gets a number',
  'the remote of a community space shows favorites',
  'the community moves',
  'a remote keeps dark',
  'the remote’s guide key shows favorites',
  'another usage mode',
]);

const made = changes.filter(({ name, request }) => request.includes(' ') && !copies.has(name));
for (const [index, { name, user = 'family@example.com', request, prepare, open, make, reading }] of made.entries()) {
  const silent = index % 2 === 1;
  test(`${name} while another phone doesn’t hear${silent ? ', and the server never says when it does' : ''}`, async ({
    page,
    browser,
    standin,
  }) => {
    test.setTimeout(120_000);
    await prepare?.(standin);
    await signIn(page, user);
    await closeNotices(page);
    await open(page);
    const before = await reading(page);
    await expectLive(standin);
    const storageState = await page.context().storageState({ indexedDB: true });
    const openElsewhere = async () => {
      const other = await (await browser.newContext({ storageState })).newPage();
      await closeNotices(other);
      await other.goto('/');
      await open(other);
      return other;
    };

    const [path = '', method = ''] = request.split(' ').reverse();
    const maker = await openElsewhere();
    let sent = false;
    await maker.route(
      ({ pathname }) => pathname === path,
      async (route) => {
        if (!sent && route.request().method() === method) {
          sent = true;
          await cutOff(standin, silent);
        }
        await route.continue();
      },
    );
    await make(maker);
    await expect.poll(() => sent, 'the change goes out').toBe(true);

    const fresh = await openElsewhere();
    await expect(async () => {
      const held = await reading(fresh);
      expect(held, 'the server has made the change').not.toEqual(before);
      expect(await reading(page), 'the screen shows it').toEqual(held);
    }).toPass({ timeout: 40_000 });
  });
}

const openChat = async (page: Page) => {
  await closeNotices(page);
  await page.getByTestId('msgBtn').click();
  await page.getByRole('button', { name: /^Ann Lee/ }).click();
};
const openBoard = async (page: Page) => {
  await page.getByRole('tab', { name: 'Assist' }).click();
  await page.getByRole('tab', { name: /Unassigned/ }).click();
};

type Happening = [
  what: string,
  user: string,
  open: (page: Page) => Promise<unknown>,
  happen: (control: Standin['control']) => Promise<unknown>,
  shown: string | RegExp,
];
const happenings: Happening[] = [
  [
    'a call for help',
    'staff@example.com',
    openBoard,
    (control) => control.askForHelp({ resident: 'Grace Holt', tile: 'Housekeeping', message: 'The tap is running.' }),
    'The tap is running.',
  ],
  [
    'a message in an open chat',
    'family@example.com',
    openChat,
    (control) => control.say({ resident: 'Ann Lee', to: 'family@example.com', text: 'Are you there?' }),
    'Are you there?',
  ],
  [
    'a missed call',
    'family@example.com',
    (page) => page.getByTestId('msgBtn').waitFor(),
    async (control) => {
      const { chat_message_id } = await control.call({ resident: 'Ann Lee', to: 'family@example.com' });
      await control.callStatus({ chat_message_id, status: 'cancelled' });
    },
    /Missed Call/,
  ],
];
for (const [what, user, open, happen, shown] of happenings)
  for (const silent of [false, true])
    test(`${what} while the phone doesn’t hear${silent ? ', and the server never says when it does' : ''}`, async ({
      page,
      standin,
    }) => {
      await signIn(page, user);
      await open(page);
      await expectLive(standin);
      await cutOff(standin, silent);
      await happen(standin.control);
      await expect(page.getByText(shown).last()).toBeVisible({ timeout: 20_000 });
    });

const openTiles = async (page: Page) => {
  await page.getByTestId('mobileAccountSettingBtn').click();
  await page.getByText('Community Settings').click();
  await page.getByText('Assist Tiles').click();
};
/** What is typed and picked, and what the page then holds. */
const forms: [what: string, fill: (page: Page) => Promise<unknown>, holds: (page: Page) => Promise<unknown>][] = [
  [
    'a new tile',
    async (page) => {
      await openTiles(page);
      await press(page, 'Create Assist Tile');
      await page.getByRole('textbox', { name: 'Assist Tile Name' }).fill('Garden');
      await press(page, 'Add one');
      await page.getByRole('textbox', { name: 'Subcategory Name' }).fill('Roses');
      await press(page, 'Add Subcategory');
    },
    async (page) => [
      await page.getByRole('textbox', { name: 'Assist Tile Name' }).inputValue(),
      await page.getByText('Roses', { exact: true }).count(),
    ],
  ],
  [
    'a new event',
    async (page) => {
      await page.getByText('Events', { exact: true }).click();
      await page.getByText('New Event', { exact: true }).click();
      await page.getByPlaceholder('Enter Name').fill('Poetry Club');
    },
    (page) => page.getByPlaceholder('Enter Name').inputValue(),
  ],
  [
    'the members of a new group',
    async (page) => {
      await page.getByText('Groups', { exact: true }).click();
      await press(page, 'Create Public Group');
      await page.getByLabel('Group Name').fill('Choir');
    },
    (page) => page.getByLabel('Group Name').inputValue(),
  ],
];
for (const [what, fill, holds] of forms)
  test(`${what} stays as far as it was written when the phone hears again`, async ({ page, standin }) => {
    await signIn(page, 'staff@example.com');
    await fill(page);
    const before = await holds(page);
    await expectLive(standin);
    await cutOff(standin, false);
    await standin.control.addGroup({ name: 'Chess' });
    await expectLive(standin);
    await page.waitForTimeout(6000);
    expect(await holds(page)).toEqual(before);
  });
