/*
 * Changes a resident's contacts, their rights and the resident's own profile, by staff except for
 * the nickname, which a relative sets. Nearly all paths begin at the resident's name on the first
 * page and go on to the linked accounts or the preferences. Most readings come from `says`, which
 * waits for a landmark and then tells whether a text is there. So the landmark of a change must be
 * something that the change leaves in place.
 */
import type { Page } from '@playwright/test';

import type { Change } from './change';

const staff = { user: 'staff@example.com' };
/**
 * The "e" is optional, so the resident is still found after the change that corrects "Ann Lee" to
 * "Anne Lee".
 */
const home = (page: Page) =>
  page
    .getByText(/^Anne? Lee$/)
    .first()
    .click();

async function openContacts(page: Page) {
  await home(page);
  await page.getByText(/Linked Accounts/).click();
}
/**
 * Goes one page further than `openContacts`, for changes that are made and read on the page of a
 * single contact.
 */
async function openContact(page: Page, email: string) {
  await openContacts(page);
  await page.getByText(email).click();
}
async function openPreferences(page: Page) {
  await home(page);
  await page.getByText('Preferences and Settings').click();
}
const save = (page: Page) => page.getByText('Save Changes').click();
/** Whether the page has a text, once it shows another that always stands there. */
const says = (text: string, landmark: string) => async (page: Page) => {
  // Counting doesn't wait, so without the landmark a page that is still loading would read as one
  // that lacks the text.
  await page.getByText(landmark).filter({ visible: true }).first().waitFor();
  // Only what is visible counts, so a text in a hidden part of the page doesn't. The match is
  // exact: "Anne Lee" isn't found in a longer sentence.
  return (await page.getByText(text, { exact: true }).filter({ visible: true }).count()) > 0;
};
/**
 * The landmark is the address of a contact whom no change here invites or removes.
 */
const isContact = (email: string) => says(email, 'new@example.com');

const daniel = 'daniel@example.com';
const invited = 'nora@example.com';
const vantix = (page: Page) => page.getByRole('switch', { name: 'Vantix' });

export const residents: Change[] = [
  {
    ...staff,
    name: 'a contact is invited',
    request: 'POST /elder_care/residents/add_relative',
    open: openContacts,
    async make(page) {
      await page.getByText('Invite Contact').click();
      await page.getByLabel('Email', { exact: true }).fill('carl@example.org');
      await page.getByText('Send Invite').click();
    },
    reading: isContact('carl@example.org'),
  },
  {
    ...staff,
    name: 'an invitation is withdrawn',
    request: 'POST /elder_care/residents/relatives/remove_invite',
    open: openContacts,
    async make(page) {
      await page.getByText(invited).click();
      await page.getByText('Cancel Invite').click();
      // Cancelling asks back first, and only this answer withdraws the invitation.
      await page.getByText('Yes. Cancel invite').click();
    },
    reading: isContact(invited),
  },
  {
    ...staff,
    name: 'a contact gets a right',
    request: 'POST /elder_care/residents/relatives/update_permissions',
    open: (page) => openContact(page, daniel),
    make: (page) => vantix(page).click(),
    reading: (page) => vantix(page).isChecked(),
  },
  {
    ...staff,
    name: 'a contact becomes an administrator',
    request: 'POST /elder_care/residents/relatives/update_admin',
    open: (page) => openContact(page, daniel),
    // The reading looks for "Revoke Admin Permissions", the opposite of what is pressed here,
    // which shows that the contact now has the role.
    make: (page) => page.getByText('Make Admin').click(),
    reading: says('Revoke Admin Permissions', 'permissions for Ann Lee'),
  },
  {
    ...staff,
    name: 'a contact is removed',
    request: 'DELETE /elder_care/residents/remove_relative',
    open: openContacts,
    async make(page) {
      await page.getByText(daniel).click();
      await page.getByText('Delete Link').click();
      // The word has to be typed out before the deletion can be confirmed.
      await page.getByLabel('Type DELETE to continue').fill('DELETE');
      await page.getByRole('button', { name: 'Delete linked contact' }).click();
    },
    reading: isContact(daniel),
  },
  {
    ...staff,
    name: 'a resident gets no notices any more',
    request: 'PUT /elder_care/resident',
    open: openPreferences,
    async make(page) {
      await page.getByText('Notification Preferences').click();
      // Clicks the box once, which turns it over; it has to be ticked beforehand for the reading
      // to find "Disabled".
      await page.getByRole('checkbox', { name: 'Enable Notifications' }).click();
      await page.getByRole('button', { name: 'Done' }).click();
    },
    reading: says('Disabled', 'Notification Preferences'),
  },
  {
    ...staff,
    name: 'a resident’s name is corrected',
    request: 'PUT /elder_care/resident',
    open: openPreferences,
    async make(page) {
      await page.getByRole('button', { name: 'Edit' }).click();
      // `exact` keeps out other text fields that merely have "Name" in their label.
      await page.getByRole('textbox', { name: 'Name', exact: true }).fill('Anne Lee');
      await save(page);
    },
    reading: says('Anne Lee', 'Notification Preferences'),
  },
  {
    ...staff,
    name: 'a resident is deleted',
    request: 'DELETE /elder_care/resident',
    open: (page) => page.getByText('Ann Lee').first().waitFor(),
    async make(page) {
      // Deletes another resident than the rest of the list works on, because "Ann Lee" is the
      // landmark by which the first page is recognised afterwards.
      await page.getByText('Grace Holt').click();
      await page.getByText('Preferences and Settings').click();
      // The home has such a button, too.
      await page.getByText('Notification Preferences').waitFor();
      await page.getByRole('button', { name: 'Edit' }).click();
      await page.getByText('Delete Resident', { exact: true }).click();
      await page.getByLabel('Type DELETE').fill('DELETE');
      // Without `exact` the name would also fit "Delete Resident", as role names match in part by
      // default.
      await page.getByRole('button', { name: 'Delete', exact: true }).click();
    },
    reading: says('Grace Holt', 'Ann Lee'),
  },
  {
    name: 'a relative’s name for the resident',
    request: 'POST /elder_care/residents/relatives/update_nick_name',
    open: (page) => page.getByText('Stay in Touch').waitFor(),
    async make(page) {
      // Takes the first "Edit" on the page, so this depends on the order in which the page shows
      // its buttons.
      await page.getByRole('button', { name: 'Edit' }).first().click();
      await page.getByRole('textbox', { name: 'Nickname' }).fill('Mumsy');
      await save(page);
    },
    reading: says('Mumsy', 'Stay in Touch'),
  },
];
