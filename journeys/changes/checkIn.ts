import type { Page } from '@playwright/test';

import { button } from '../press';
import type { Change } from './change';

const resident = 'Joan Ellis';
const user = 'home@example.com';
/**
 * Anchored at both ends, so that only the title with its state matches, such as "Daily Check-In
 * (ON)", and not the button "Edit the Daily Check-In".
 */
const row = (page: Page) => page.getByText(/^Daily Check-In \((ON|OFF)\)$/);
const atHome = (page: Page) => row(page).waitFor();
const openSummary = (page: Page) => row(page).click();

async function openEdit(page: Page) {
  await openSummary(page);
  await button(page, 'Edit the Daily Check-In').click();
}
const ben = (page: Page) => page.getByRole('checkbox', { name: 'Ben Ellis' }).last();

export const checkIn: Change[] = [
  {
    name: 'the Daily Check-In is set up',
    user,
    request: 'POST /elder_care/reminders/add',
    // Takes away a check-in that is already there, since the steps below begin at "Setup".
    prepare: ({ control }) => control.removeCheckIn({ resident }),
    open: (page) => page.getByText('Stay in Touch').waitFor(),
    async make(page) {
      await page.getByText('Setup', { exact: true }).click();
      // The pairs stand in the order of the form's steps, because each pass ends with "Next":
      // 07:00 for the start, then 11:00 for the alert.
      for (const [field, time] of [
        [/^Start time, /, '07:00'],
        [/^Alert time, /, '11:00'],
      ] as const) {
        await page.getByLabel(field).last().click();
        await page.locator('input[type="time"]').fill(time);
        await page.getByText('Save', { exact: true }).last().click();
        await button(page, 'Next').click();
      }
      for (let step = 0; step < 3; step += 1) await button(page, 'Next').click();
      await button(page, 'Create Daily Check-In').click();
    },
    // Doesn't wait, and gives an empty list while there is no such row, so a missing check-in is a
    // reading and no failure.
    reading: (page) => row(page).allInnerTexts(),
  },
  {
    name: 'the alert of the Daily Check-In moves',
    user,
    request: 'PUT /elder_care/reminders/update',
    open: openSummary,
    async make(page) {
      await button(page, 'Edit the Daily Check-In').click();
      await page
        .getByLabel(/^Alert Time, /)
        .last()
        .click();
      await page.locator('input[type="time"]').fill('11:45');
      await page.getByText('Save', { exact: true }).click();
      await button(page, 'Save Changes').click();
      // The alert time is read from the summary, which has to be opened again after saving.
      await openSummary(page);
    },
    reading: (page) => page.getByText(/^Alert Time: /).innerText(),
  },
  {
    name: 'a relative may clear the Daily Check-In no more',
    user,
    request: 'POST /elder_care/residents/relatives/update_permissions',
    open: openEdit,
    async make(page) {
      await ben(page).click();
      await button(page, 'Save Changes').click();
      await openEdit(page);
    },
    reading: (page) => ben(page).isChecked(),
  },
  {
    name: 'the Daily Check-In is switched off',
    user,
    request: 'POST /elder_care/reminders/disable_reminder',
    open: atHome,
    async make(page) {
      await openSummary(page);
      await page.getByRole('switch', { name: 'Daily Check-In' }).last().click();
      await button(page, "Don't leave feedback").click();
    },
    reading: (page) => row(page).innerText(),
  },
  {
    name: 'today’s Daily Check-In is cleared',
    user,
    request: 'POST /elder_care/residents/ack_latest_wellness_check',
    prepare: ({ control }) => control.checkIn({ resident, status: 'NOTIFIED', alertMinutesAgo: 30 }),
    open: atHome,
    async make(page) {
      await page.getByText('More', { exact: true }).click();
      await button(page, 'Clear Daily Check-In').click();
      await page.getByText('Mom is fine', { exact: true }).click();
      // The same name as two steps before: the first press leads to the reasons, this one confirms
      // the chosen one.
      await button(page, 'Clear Daily Check-In').click();
    },
    reading: (page) => page.getByText('Cleared', { exact: true }).isVisible(),
  },
];
