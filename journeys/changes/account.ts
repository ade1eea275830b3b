import type { Page } from '@playwright/test';

import type { Change } from './change';

const firstName = (page: Page) => page.getByRole('textbox', { name: 'First Name' });
async function openAccount(page: Page) {
  await page.getByLabel('Menu').click();
  await page.getByText('Manage Account').click();
  await firstName(page).waitFor();
}
const email = (page: Page) => page.getByRole('switch', { name: 'Email' });

export const account: Change[] = [
  {
    name: 'the user’s own name',
    request: 'POST /users/update_details',
    open: openAccount,
    async make(page) {
      await firstName(page).fill('Emmy');
      await page.getByText('Save Changes').click();
    },
    async reading(page) {
      if (!(await firstName(page).isVisible())) await openAccount(page);
      return firstName(page).inputValue();
    },
  },
  {
    name: 'no more e-mails',
    request: 'POST /users/update_details',
    async open(page) {
      await openAccount(page);
      await page.getByText('Notification Settings').click();
    },
    make: (page) => email(page).click(),
    reading: (page) => email(page).isChecked(),
  },
];
