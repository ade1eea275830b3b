/*
 * Lets staff manage groups, care settings and events. Changes to groups and to events each have a
 * list as their reading, to which their forms lead back, while a care setting is read from the
 * sentence about residents who have none. The patterns for events cover the names before and after
 * a change, so that a new name shows as a different text and not as a missing event.
 */
import type { Page } from '@playwright/test';

import { button } from '../press';
import { answer, type Change } from './change';

const user = 'staff@example.com';
const openGroups = (page: Page) => page.getByText('Groups', { exact: true }).click();
async function groupsShown(page: Page) {
  const list = page.getByRole('group', { name: 'Groups' });
  // Waits for whichever of the two appears. Once the last group is gone, the sentence is the
  // reading, and nothing waits in vain for a list.
  const text = await list.or(page.getByText('This community has no public groups.')).innerText();
  // How many messages are unread comes later.
  return text.replace(/^\d+$/gm, '').trim();
}
/**
 * Edits the first group in the list, whichever that is.
 */
const edit = (page: Page) => page.getByText('Edit', { exact: true }).first().click();

const openEvents = (page: Page) => page.getByText('Events', { exact: true }).click();
/**
 * "Book Club" is the event that is renamed or removed, and "Poetry Club" the name that a new or
 * renamed one gets.
 */
const event = (page: Page) => page.getByRole('button', { name: /(Book|Poetry) Club/ });

/**
 * 86,400,000 milliseconds are 24 hours, and the first ten characters of the ISO text are the day,
 * as the date field wants it. The day is counted in UTC.
 */
const tomorrow = () => new Date(Date.now() + 86_400_000).toISOString().slice(0, 10);
async function eventsShown(page: Page) {
  // An event that no change here touches shows that the list has loaded; the texts below are read
  // without waiting, and an empty list then truly means that no club is planned.
  await page.getByRole('button', { name: /Walk in the Rose/ }).waitFor();
  return event(page).allInnerTexts();
}

export const groups: Change[] = [
  {
    name: 'a group is created',
    user,
    request: 'POST /elder_care/groups/add',
    open: openGroups,
    async make(page) {
      await button(page, 'Create Public Group').click();
      await page.getByLabel('Group Name').fill('Choir');
      await button(page, 'Create Group').click();
    },
    reading: groupsShown,
  },
  {
    name: 'a group is renamed',
    user,
    request: 'PUT /elder_care/groups/update',
    open: openGroups,
    async make(page) {
      await edit(page);
      await page.getByLabel('Group Name').fill('Poetry Club');
      // Holds the mouse button down for a second. The click counts only on release, so whatever
      // the press sets off, such as the name field losing focus, comes before it.
      await button(page, 'Save Changes').click({ delay: 1000 });
    },
    reading: groupsShown,
  },
  {
    name: 'everybody leaves a group',
    user,
    request: 'POST /elder_care/groups/remove_all_members',
    open: openGroups,
    async make(page) {
      await edit(page);
      await page.getByText('Select', { exact: true }).click();
      // Empties the choice of members; "Done" only closes that choice, and the form still has to
      // be saved.
      await button(page, 'Unselect All').click();
      await button(page, 'Done').click();
      await button(page, 'Save Changes').click();
    },
    reading: groupsShown,
  },
  {
    name: 'a group is deleted',
    user,
    request: 'DELETE /elder_care/groups/remove',
    open: openGroups,
    async make(page) {
      await edit(page);
      await button(page, 'Delete Group').click();
      // The button that opened the dialog has the same name, so the search is limited to the
      // dialog.
      await page.getByRole('dialog').getByRole('button', { name: 'Delete Group' }).click();
    },
    reading: groupsShown,
  },
  {
    name: 'a resident gets a care setting',
    user,
    request: 'POST /elder_care/groups/add_members',
    async open(page) {
      await openGroups(page);
      await page.getByRole('tab', { name: 'Care Settings' }).click();
    },
    async make(page) {
      await page.getByText('Assign', { exact: true }).click();
      await page
        .getByRole('combobox', { name: /^Care Setting, / })
        .first()
        .click();
      await page.getByRole('radio', { name: 'Assisted Living' }).click();
      await button(page, 'Save Changes').click();
    },
    // An empty list once the sentence is gone, as when nobody is left without a care setting.
    reading: (page) => page.getByText(/have not been assigned a care setting/).allInnerTexts(),
  },
  {
    name: 'an event is planned',
    user,
    request: 'POST /elder_care/reminders/add',
    open: openEvents,
    async make(page) {
      await page.getByText('New Event', { exact: true }).click();
      await page.getByPlaceholder('Enter Name').fill('Poetry Club');
      // Both rows open the same kind of date and time form, so one loop fills them. With tomorrow
      // as the day of both, the announcement at 10:00 comes five hours before the start at 15:00.
      for (const [row, time] of [
        [/^Start/, '15:00'],
        [/^Announce/, '10:00'],
      ] as const) {
        await page.getByRole('button', { name: row }).click();
        await page.getByLabel('Date', { exact: true }).fill(tomorrow());
        await page.getByLabel('Time', { exact: true }).fill(time);
        await page.getByRole('button', { name: 'Save' }).click();
      }
      await page.getByText('Select Groups').click();
      await page.getByRole('checkbox', { name: 'Book Club' }).click();
      await button(page, 'Done').click();
      await button(page, 'Create').click();
    },
    reading: eventsShown,
  },
  {
    name: 'an event is renamed',
    user,
    request: 'PUT /elder_care/reminders/update',
    open: openEvents,
    async make(page) {
      await event(page).click();
      await page.getByPlaceholder('Enter Name').fill('Poetry Club');
      await button(page, 'Done').click();
    },
    reading: eventsShown,
  },
  {
    name: 'an event is removed',
    user,
    request: 'DELETE /elder_care/reminders/remove',
    open: openEvents,
    async make(page) {
      await event(page).click();
      await button(page, 'Remove').click();
      // "OK" is also the name of a notice's button, so the question is answered through `answer`.
      await answer(page, 'OK');
    },
    reading: eventsShown,
  },
];
