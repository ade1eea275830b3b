/*
 * Changes what a community puts on its TVs, which is web pages, menus and the calendar, as a
 * member of staff under "Comms". The openers go to one part of that page, and the changes of one
 * part share a reading, so that adding, renaming and deleting are all told by the same list. Those
 * lists are taken at once from what is on the page, which is why they first wait for the network
 * to fall silent.
 */
import type { Page } from '@playwright/test';

import { press } from '../press';
import type { Change } from './change';

const user = 'staff@example.com';

async function openPages(page: Page) {
  await page.getByText('Comms', { exact: true }).click();
  await page.getByRole('radio', { name: 'Web Pages' }).click();
}
/**
 * Gives name and state of each switch, such as "Weather true", so one list shows a page that is
 * added, renamed, switched off or deleted.
 */
const pages = async (page: Page) => {
  await page.getByText('Add a Webpage').waitFor();
  // `evaluateAll` doesn't wait for anything to match; without this pause a list that is still
  // loading would be read as empty.
  await page.waitForLoadState('networkidle');
  return page.getByRole('switch').evaluateAll((all) => all.map((one) => `${one.ariaLabel} ${one.ariaChecked}`));
};
/**
 * Takes the kind of menu and gives back the opener: `openMenus('PDF')` goes to "Comms" and then
 * presses "PDF".
 */
const openMenus = (kind: string) => async (page: Page) => {
  await page.getByText('Comms', { exact: true }).click();
  await press(page, kind);
};
/**
 * The labels of the buttons that begin with "View "; an empty list if there are no documents.
 */
const documents = async (page: Page) => {
  await page.waitForLoadState('networkidle');
  return page.getByRole('button', { name: /^View / }).evaluateAll((all) => all.map((one) => one.ariaLabel));
};
async function addUrl(page: Page) {
  await page.getByPlaceholder('Name New URL').fill('Specials');
  await page.getByPlaceholder('Type a New URL').fill('https://menu.example.com');
  await press(page, 'Add New URL');
}
const perCareSetting = (page: Page) => page.getByRole('switch', { name: 'Care Setting Specific Calendar' });
const shown = (page: Page) => page.getByRole('radio', { name: 'Activate URL' }).isChecked();

export const communications: Change[] = [
  {
    name: 'a web page is added for the TVs',
    user,
    request: 'POST /elder_care/facilities/add_web_fav',
    open: openPages,
    async make(page) {
      await page.getByText('Add a Webpage').click();
      await page.getByLabel('Webpage Name').fill('Weather');
      await page.getByLabel('URL', { exact: true }).fill('https://weather.example.com');
      await press(page, 'Add URL');
    },
    reading: pages,
  },
  {
    name: 'a web page is switched off',
    user,
    request: 'POST /elder_care/facilities/update_web_fav',
    open: openPages,
    // Names no switch, so exactly one may be on the page: Playwright refuses to click when several
    // match.
    make: (page) => page.getByRole('switch').click(),
    reading: pages,
  },
  {
    name: 'a web page is renamed',
    user,
    request: 'POST /elder_care/facilities/update_web_fav',
    open: openPages,
    async make(page) {
      await page.getByText('Edit', { exact: true }).click();
      await page.getByLabel('Webpage Name').fill('Library');
      await press(page, 'Save Changes');
    },
    reading: pages,
  },
  {
    name: 'a web page is deleted',
    user,
    request: 'DELETE /elder_care/facilities/delete_web_fav',
    open: openPages,
    async make(page) {
      await page.getByText('Edit', { exact: true }).click();
      await press(page, 'Delete Webpage');
      await press(page, 'Delete');
    },
    reading: pages,
  },
  {
    name: 'a menu is added',
    user,
    request: 'POST /elder_care/facilities/add_doc',
    open: openMenus('URL'),
    make: addUrl,
    reading: documents,
  },
  {
    name: 'another menu is shown',
    user,
    request: 'POST /elder_care/facilities/change_doc_active_status',
    open: openMenus('URL'),
    async make(page) {
      // There must be a second menu before another can be shown, so this one is added first, by
      // the same steps as in the change above.
      await addUrl(page);
      // "Specials" is the name that `addUrl` fills in; the two have to be changed together.
      await page.getByRole('radio', { name: /^Show Specials/ }).click();
    },
    reading: shown,
  },
  {
    name: 'a menu is archived',
    user,
    request: 'DELETE /elder_care/facilities/delete_doc',
    open: openMenus('PDF'),
    async make(page) {
      // The space at the end of the pattern asks for a name after "Archive", as the button of a
      // document has; the bare "Archive" is the confirmation.
      await press(page, /^Archive /);
      await press(page, 'Archive');
    },
    reading: documents,
  },
  {
    name: 'each care setting gets a calendar of its own',
    user,
    request: 'POST /elder_care/facilities/update_care_setting_calendar',
    async open(page) {
      await page.getByText('Comms', { exact: true }).click();
      await page.getByRole('radio', { name: 'Calendar' }).click();
    },
    make: (page) => perCareSetting(page).click(),
    reading: (page) => perCareSetting(page).isChecked(),
  },
];
