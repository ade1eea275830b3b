/*
 * Changes a relative's chats and photos. The objects `photos` and `chat` each hold an opener and
 * the reading that belongs to it, and are spread into the changes that start there, which add only
 * what they do. Removing a resident stands apart, with a user and a reading of its own.
 */
import type { Page } from '@playwright/test';

import type { Change } from './change';
import { choosePhoto } from './photo';

const slideshow = (page: Page) => page.getByRole('checkbox', { name: 'Show on the TV' });
const photos = {
  open: (page: Page) => page.getByRole('button', { name: /^Photos and Videos/ }).click(),
  // One value per photo, such as "true", "false". A sent or deleted photo alters the length of the
  // list, and one that leaves the slideshow alters a value.
  reading: (page: Page) => slideshow(page).evaluateAll((boxes) => boxes.map((box) => box.getAttribute('aria-checked'))),
};

const chat = {
  async open(page: Page) {
    await page.getByTestId('msgBtn').click();
    await page.getByRole('button', { name: /^Ann Lee/ }).click();
  },
  // Counts the text that `make` writes, so it goes from 0 to 1, and a message that was sent twice
  // would show as 2.
  reading: (page: Page) => page.getByText('Here is the cake.').count(),
};

export const messaging: Change[] = [
  {
    ...chat,
    name: 'a message is written',
    request: 'speak_chat',
    async make(page) {
      await page.getByPlaceholder('Type your message...').fill('Here is the cake.');
      await page.getByRole('button', { name: 'Send', exact: true }).click();
    },
  },
  {
    ...photos,
    name: 'a photo is sent',
    request: 'POST /elder_care/chat/send_message',
    async make(page) {
      await page.getByRole('button', { name: 'Send Photos' }).click();
      // The click is handed over as a function, because `choosePhoto` has to be listening before
      // it happens.
      await choosePhoto(page, () => page.getByText(/^View all/).click());
      await page.getByRole('dialog').getByRole('button', { name: 'Send Photo' }).click();
    },
  },
  {
    name: 'a resident is removed',
    user: 'family2@example.com',
    request: 'POST /elder_care/clients/report',
    // Waits for the resident who stays, since "Grandma" is gone after the change.
    open: (page) => page.getByText('Uncle Henry').waitFor(),
    async make(page) {
      await page.getByText('Grandma').click();
      await page.getByTestId('msgBtn').click();
      await page.getByRole('button', { name: 'Report' }).first().click();
      await page.getByText('Remove User').click();
      await page.getByRole('button', { name: 'Done' }).click();
      await page.getByRole('button', { name: 'Remove' }).click();
    },
    reading: (page) => page.getByText('Grandma').count(),
  },
  {
    ...photos,
    name: 'a photo leaves the slideshow',
    request: 'POST /elder_care/chat/save_selected_photos_for_resident',
    make: (page) => slideshow(page).first().click(),
  },
  {
    ...photos,
    name: 'a photo is deleted',
    request: 'POST /elder_care/chat/delete_message',
    async make(page) {
      await page.getByRole('button', { name: 'Delete', exact: true }).first().click();
      await page.getByRole('dialog').getByRole('button', { name: 'Delete' }).click();
    },
  },
];
