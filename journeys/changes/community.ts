/*
 * Changes a community as its staff do: its apartments and shared spaces, its TV provider, its
 * address and its staff accounts. Changes to apartments start on the dashboard, end wherever their
 * form leaves them and are read after going back to the dashboard. The others are read on the page
 * where they were made, or on the one to which saving leads. The card of Ann Lee tells that the
 * dashboard is shown, so no change here may remove or rename her.
 */
import type { Page } from '@playwright/test';

import { press } from '../press';
import type { Change } from './change';

const user = 'staff@example.com';
/**
 * A string matches anywhere in the card and regardless of case, so a number given here must not be
 * part of another card's text.
 */
const card = (page: Page, text: string | RegExp) => page.getByTestId(/^card_/).filter({ hasText: text });

/**
 * The dashboard is the first page, so opening it is only waiting for a card that it is known to
 * have.
 */
const openDashboard = (page: Page) => card(page, 'Ann Lee').waitFor();
async function openSettings(page: Page) {
  await page.getByTestId('mobileAccountSettingBtn').click();
  await page.getByText('Community Settings').click();
}
async function openStaff(page: Page) {
  await openSettings(page);
  await press(page, /^Community Accounts/);
  await press(page, /^Staff/);
}
/** What the dashboard says of an apartment, from wherever the page is. */
const apartments = (number: string | RegExp) => async (page: Page) => {
  // `isVisible` answers at once, so each round looks and then presses "Back" if the card isn't
  // there. On the dashboard itself nothing is pressed; two pages deep, "Back" is pressed twice.
  while (!(await card(page, 'Ann Lee').isVisible())) await press(page, 'Back');
  // An empty list if no card has the number, which is how a deleted apartment reads.
  return card(page, number).allInnerTexts();
};
async function accounts(page: Page) {
  // `allInnerTexts` doesn't wait, so an account that no change here touches shows first that the
  // list has loaded.
  await page.getByText('ruth@example.com').waitFor();
  // The pattern stops after the dot to take in both example.com and example.org, the latter being
  // where the invited colleague has an address.
  return page.getByText(/@example\./).allInnerTexts();
}

async function openSpace(page: Page) {
  await page.getByPlaceholder('Search').fill('Library');
  await card(page, 'Library').click();
}
const guide = (page: Page) => page.getByRole('switch', { name: /Roku Favorites/ });

const cable = (page: Page) => page.getByRole('radio', { name: 'Springfield Cable' });
async function openProviders(page: Page) {
  await page.getByText('TV Service Provider').click();
  // Waits for the choices to be drawn, so that what follows finds the radio button there.
  await cable(page).waitFor();
}

export const community: Change[] = [
  {
    name: 'an apartment is added',
    user,
    request: 'POST /elder_care/rooms/add',
    open: openDashboard,
    async make(page) {
      await openSettings(page);
      await press(page, 'Add Apartment');
      await page.getByLabel('Apartment Number').fill('120');
      await press(page, 'Add');
    },
    reading: apartments('120'),
  },
  {
    name: 'a resident is added and moves in',
    user,
    request: 'POST /elder_care/resident',
    open: openDashboard,
    async make(page) {
      await openSettings(page);
      await press(page, 'Add Resident');
      await page.getByLabel('Resident Name', { exact: true }).fill('Zoe Marsh');
      await page.getByText('Select', { exact: true }).click();
      // Apartment 109 is also the one that the reading looks up; both numbers have to stay the
      // same.
      await page.getByText(/^109/).last().click();
      await page.getByRole('combobox', { name: /^Care Settings/ }).click();
      await page.getByRole('radio', { name: 'Assisted Living' }).click();
      await press(page, 'Add Resident');
    },
    reading: apartments('109'),
  },
  {
    name: 'an apartment gets another number',
    user,
    request: 'PUT /elder_care/rooms/update',
    open: openDashboard,
    async make(page) {
      await card(page, '109').click();
      await press(page, 'Edit');
      // Goes from 109 to 119, and the reading's pattern `1[01]9` fits both. With "109" alone, a
      // new number would look like a deleted apartment.
      await page.getByLabel('Apartment Number or Name').fill('119');
      await press(page, 'Save Changes');
    },
    reading: apartments(/1[01]9/),
  },
  {
    name: 'an apartment is deleted',
    user,
    request: 'DELETE /elder_care/rooms/remove',
    open: openDashboard,
    async make(page) {
      await card(page, '109').click();
      await press(page, 'Edit');
      await press(page, 'Delete Apartment');
      await press(page, 'Delete');
    },
    reading: apartments('109'),
  },
  {
    name: 'a community space gets a number',
    user,
    request: 'PUT /elder_care/rooms/update',
    async open(page) {
      await openSpace(page);
      await press(page, 'Edit');
    },
    // Filling the field is the whole change: no button is pressed, and the reading takes the value
    // from the same field.
    make: (page) => page.getByLabel('Number').fill('L1'),
    reading: (page) => page.getByLabel('Number').inputValue(),
  },
  {
    name: 'the remote of a community space shows favorites',
    user,
    request: 'PUT /elder_care/rooms/update',
    async open(page) {
      await openSpace(page);
      await page.getByText('Favorites', { exact: true }).last().click();
    },
    make: (page) => guide(page).click(),
    reading: (page) => guide(page).isChecked(),
  },
  {
    name: 'the community’s TV provider',
    user,
    request: 'POST /elder_care/facilities/update_lineup',
    async open(page) {
      await openSettings(page);
      await openProviders(page);
    },
    async make(page) {
      await cable(page).click();
      await press(page, 'Save Changes');
    },
    async reading(page) {
      // The choice may be closed or still open when this is read; it is opened only if the radio
      // button can't be seen, as another click might find nothing to open.
      if (!(await cable(page).isVisible())) await openProviders(page);
      return cable(page).isChecked();
    },
  },
  {
    name: 'the community moves',
    user,
    request: 'PUT /elder_care/facilities/update',
    open: openSettings,
    async make(page) {
      await page.getByText('Edit Community').click();
      await page.getByLabel('Address', { exact: true }).fill('20 Elm Street');
      await press(page, 'Save Changes');
    },
    // Both the old and the new address must contain " Street" for this to find them, as "20 Elm
    // Street" does.
    reading: (page) =>
      page
        .getByText(/ Street/)
        .last()
        .innerText(),
  },
  {
    name: 'a colleague is invited',
    user,
    request: 'POST /elder_care/facilities/add_admin',
    open: openStaff,
    async make(page) {
      await press(page, 'Invite Staff');
      await page.getByLabel('Email', { exact: true }).fill('eve@example.org');
      await press(page, 'Send Invite');
    },
    reading: accounts,
  },
  {
    name: 'a colleague’s account is removed',
    user,
    request: 'POST /elder_care/facilities/remove_admin',
    open: openStaff,
    async make(page) {
      await page
        .getByLabel(/^Tom Alvarez/)
        .getByText('Remove')
        .click();
      // Limited to the dialog, because the list behind it has a "Remove" of its own.
      await page.getByRole('dialog').getByText('Remove', { exact: true }).click();
    },
    reading: accounts,
  },
];
