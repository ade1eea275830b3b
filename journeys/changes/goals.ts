/*
 * Sets how often a relative wants to be in touch, once by adding a goal and once by editing one.
 * Both changes start under "Stay in Touch" and are read from the lines there that begin with
 * "Every ".
 */
import type { Page } from '@playwright/test';

import { button } from '../press';
import { answer, type Change } from './change';

const open = (page: Page) => page.getByText('Stay in Touch', { exact: true }).click();
const reading = (page: Page) => page.getByText(/^Every /).allInnerTexts();

export const goals: Change[] = [
  {
    name: 'a relative wants to write more often',
    request: 'POST /elder_care/stay_in_touch/add',
    open,
    async make(page) {
      await button(page, 'Set reminder').click();
      await button(page, 'Continue').click();
      // A question's button, but named like a notice's, so it goes through `answer` and not
      // through a plain click.
      await answer(page, 'Continue');
    },
    reading,
  },
  {
    name: 'a relative wants to call more often',
    request: 'PUT /elder_care/stay_in_touch/update',
    open,
    async make(page) {
      await button(page, 'Edit').click();
      await page.getByText('Every day', { exact: true }).click();
      await button(page, 'Save Changes').click();
    },
    reading,
  },
];
