/*
 * Changes personal reminders and the staff's quick announcements. Reminders are opened from the
 * first page, and creating, renaming and deleting them share one reading, the labels of all
 * switches. Announcements are reached through the menu and read from the group that holds the
 * saved ones. A reading that lists the switches depends on "Garden Show", which therefore has to
 * outlast each change that uses it.
 */
import type { Page } from '@playwright/test';

import { button } from '../press';
import { answer, type Change } from './change';

const open = (page: Page) => page.getByText('Reminders', { exact: true }).click();
/**
 * Finds the reminder by its name, so it serves only for changes that leave the name alone; a
 * renamed one is read through `names`.
 */
const row = (page: Page) => page.getByRole('switch', { name: /Morning Medicine/ });
const edit = (page: Page) => page.getByRole('button', { name: 'Edit Morning Medicine' }).click();

async function names(page: Page) {
  // The labels are collected without waiting, so a reminder that stays as it is must be there
  // first.
  await page.getByRole('switch', { name: 'Garden Show' }).waitFor();
  return page.getByRole('switch').evaluateAll((all) => all.map((one) => one.getAttribute('aria-label')));
}

async function openAnnouncements(page: Page) {
  await button(page, 'Menu').click();
  await page.getByText('Make Announcement').click();
}
const saved = (page: Page) => page.getByRole('group', { name: 'Quick Announcements' }).innerText();

export const reminders: Change[] = [
  {
    name: 'a reminder is switched off',
    request: 'POST /elder_care/reminders/disable_reminder',
    open,
    make: (page) => row(page).click(),
    reading: (page) => row(page).isChecked(),
  },
  {
    name: 'somebody wants to hear of a reminder',
    request: 'POST /elder_care/reminders/update_notify_me',
    open,
    // Several reminders may have such a switch; `make` and `reading` both take the first, and must
    // keep doing so to speak of the same one.
    make: (page) => page.getByRole('switch', { name: 'Notify me' }).first().click(),
    reading: (page) => page.getByRole('switch', { name: 'Notify me' }).first().isChecked(),
  },
  {
    name: 'a reminder is created',
    request: 'POST /elder_care/reminders/add',
    open,
    async make(page) {
      await button(page, 'Create Personal Reminder').click();
      await button(page, 'Simple Reminder').click();
      await page.getByPlaceholder('Enter a headline.').fill('Water');
      await button(page, 'Next').click();
      await page.getByText('Change', { exact: true }).first().click();
      await page.getByText('Every Day', { exact: true }).click();
      // Three more steps are left as they are. With the "Next" after the headline, that makes four
      // before the reminder can be created.
      for (let steps = 0; steps < 3; steps++) await button(page, 'Next').click();
      await button(page, 'Create Reminder').click();
      // "Finish" is among the names that are pressed as a notice's, so this step answers by itself
      // through `answer`.
      await answer(page, 'Finish');
    },
    reading: names,
  },
  {
    name: 'a reminder is renamed',
    request: 'PUT /elder_care/reminders/update',
    open,
    async make(page) {
      await edit(page);
      // `fill` replaces the old headline. "Evening Medicine" no longer matches `row` or `edit`,
      // which look for "Morning Medicine".
      await page.getByPlaceholder('Enter a headline.').fill('Evening Medicine');
      await button(page, 'Save Changes').click();
    },
    reading: names,
  },
  {
    name: 'a reminder is deleted',
    request: 'DELETE /elder_care/reminders/remove',
    open,
    async make(page) {
      await edit(page);
      await page.getByText('Delete Reminder', { exact: true }).click();
      // The first click, on the text, opens the question; this one presses the button that
      // confirms it.
      await button(page, 'Delete Reminder').click();
    },
    reading: names,
  },
  {
    name: 'an announcement is saved under a name',
    user: 'staff@example.com',
    request: 'POST /elder_care/reminders/add',
    open: openAnnouncements,
    async make(page) {
      await button(page, 'New Announcement').click();
      await page.getByPlaceholder('Enter a headline.').fill('Lunch is ready');
      // Of all elements that read "Select", the last one is meant here; without `last` several
      // matches would make the click fail.
      await page.getByText('Select', { exact: true }).last().click();
      await page.getByText('All Residents', { exact: true }).click();
      await button(page, 'Done').click();
      await button(page, 'Create Quick Announcement').click();
      await page.getByLabel('Name').last().fill('Lunch');
      await page.getByTestId('splAnnShrtcutSave').click();
      // Leaves after the announcement has got its name, without sending it to anybody. The name
      // has a curly apostrophe, which is a different character from a straight one.
      await button(page, 'Don’t Send Announcement').click();
    },
    reading: saved,
  },
  {
    name: 'an announcement gets another name',
    user: 'staff@example.com',
    request: 'PUT /elder_care/reminders/update/v3',
    open: openAnnouncements,
    async make(page) {
      await page.getByText('Select', { exact: true }).click();
      await page.getByText('Edit', { exact: true }).click();
      await page.getByLabel('Name').last().fill('Alarm');
      await page.getByTestId('splAnnShrtcutSave').click();
      // The new name has been saved by the click before; this leaves the form, so that the group
      // of saved ones can be read.
      await button(page, 'Cancel').click();
    },
    reading: saved,
  },
];
