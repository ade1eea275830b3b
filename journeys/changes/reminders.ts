import type { Page } from '@playwright/test';

import type { Change } from './change';

const open = (page: Page) => page.getByText('Reminders', { exact: true }).click();
const row = (page: Page) => page.getByRole('switch', { name: /Morning Medicine/ });

export const reminders: Change[] = [
  {
    name: 'a reminder is switched off',
    request: 'POST /elder_care/reminders/disable_reminder',
    open,
    make: (page) => row(page).click(),
    reading: (page) => row(page).isChecked(),
  },
];
