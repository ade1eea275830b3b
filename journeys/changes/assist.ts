import type { Page } from '@playwright/test';

import { press } from '../press';
import type { Change } from './change';
import { choosePhoto } from './photo';

const board = {
  user: 'staff@example.com',
  open: (page: Page) => page.getByRole('tab', { name: 'Assist' }).click(),
  reading: (page: Page) => page.getByRole('tab', { name: /\(\d+\)/ }).allTextContents(),
};

const home = (name: string) => ({
  user: 'staff@example.com',
  open: (page: Page) => page.getByText(name, { exact: true }).click(),
});
const requestsOfHenry = {
  user: 'staff@example.com',
  async open(page: Page) {
    await home('Henry Odell').open(page);
    await press(page, /Assist Requests/);
  },
  reading: (page: Page) => page.getByText(/^Active Requests/).textContent(),
};

const notes = {
  user: 'staff@example.com',
  async open(page: Page) {
    await board.open(page);
    await page.getByRole('tab', { name: /^Assigned/ }).click();
    await press(page, /^Message/);
  },
  reading: (page: Page) => page.getByRole('button', { name: 'View Details' }).count(),
};

const tiles = {
  user: 'staff@example.com',
  async open(page: Page) {
    await page.getByTestId('mobileAccountSettingBtn').click();
    await page.getByText('Community Settings').click();
    await page.getByText('Assist Tiles').click();
  },
  reading: (page: Page) => page.getByRole('button', { name: /^Edit .* Edit >$|^Edit (?!Report)/ }).allTextContents(),
};
const tile = {
  user: 'staff@example.com',
  async open(page: Page) {
    await tiles.open(page);
    await press(page, 'Edit Housekeeping');
  },
  reading: (page: Page) =>
    page
      .getByRole('button', { name: /^Delete (?!.*\(|Assist)/ })
      .evaluateAll((buttons) => buttons.map((button) => button.getAttribute('aria-label'))),
};

export const assist: Change[] = [
  {
    ...board,
    name: 'a request is taken',
    request: 'POST /elder_care/facilities/assign_assist_request',
    async make(page) {
      await page.getByRole('tab', { name: /Unassigned/ }).click();
      await press(page, /^Assign to Self/);
    },
  },
  {
    ...board,
    name: 'a request is resolved',
    request: 'POST /elder_care/facilities/close_assist_request',
    async make(page) {
      await page.getByRole('tab', { name: /^Assigned/ }).click();
      await press(page, /^Mark as Resolved/);
      await page.getByPlaceholder('Short Description').fill('Done.');
      await press(page, 'Resolve');
    },
  },
  {
    ...notes,
    name: 'a note is written',
    request: 'speak_chat',
    async make(page) {
      await press(page, 'Note');
      await page.getByPlaceholder('Add Note').fill('New towels are there.');
      await press(page, 'Add Note');
    },
  },
  {
    ...notes,
    name: 'a note with a picture is written',
    request: 'POST /elder_care/chat/send_message',
    async make(page) {
      await press(page, 'Note');
      await page.getByPlaceholder('Add Note').fill('New towels are there.');
      await choosePhoto(page, () => press(page, 'Choose a picture'));
      await press(page, 'Add Note');
    },
  },
  {
    ...requestsOfHenry,
    name: 'a request is made for a resident',
    request: 'POST /elder_care/residents/new_assist_request/v2',
    async make(page) {
      await press(page, 'Create Request');
      for (const choice of ['Housekeeping', 'Laundry']) {
        await page.getByText(choice, { exact: true }).last().click();
        await page.getByRole('button', { name: 'Continue' }).last().click();
      }
      await page.getByRole('textbox', { name: 'Details' }).fill('Two shirts.');
      await page.getByRole('button', { name: 'Create Request' }).last().click();
    },
  },
  {
    ...home('Henry Odell'),
    name: 'requests for a call are cleared',
    request: 'POST /elder_care/chat/send_message',
    async make(page) {
      await page.getByTestId('msgBtn').click();
      await press(page, 'Clear Notifications');
      await page.getByPlaceholder('Short Description').fill('Called him.');
      await press(page, 'Clear');
    },
    reading: (page) => page.getByTestId('msgBtn').textContent(),
  },
  {
    ...home('Henry Odell'),
    name: 'a request in the resident’s own chat is resolved',
    request: 'POST /elder_care/chat/resolve_assist_request',
    prepare: ({ control }) =>
      control.say({ resident: 'Henry Odell', type: 'callback_request', fields: { assist_tile_name: 'Maintenance' } }),
    async open(page) {
      await home('Henry Odell').open(page);
      await page.getByTestId('msgBtn').click();
    },
    async make(page) {
      await page.getByText('Tap to resolve').click();
      await page.getByPlaceholder('Short Description').fill('Called him.');
      await press(page, 'Clear');
    },
    reading: (page) => page.getByText('RESOLVED').count(),
  },
  {
    ...tiles,
    name: 'a tile is moved',
    request: 'POST /elder_care/facilities/update_assist_tile_order',
    make: (page) => press(page, 'Move Housekeeping up'),
  },
  {
    ...tiles,
    name: 'a tile is renamed',
    request: 'PUT /elder_care/facilities/update_assist_tile',
    async make(page) {
      await press(page, 'Edit Housekeeping');
      await page.getByRole('textbox', { name: 'Assist Tile Name' }).fill('Cleaning');
      await press(page, 'Save Changes');
    },
  },
  {
    ...tiles,
    name: 'a tile is made',
    request: 'POST /elder_care/facilities/add_assist_tile',
    async make(page) {
      await press(page, 'Create Assist Tile');
      await page.getByRole('textbox', { name: 'Assist Tile Name' }).fill('Garden');
      await page.getByRole('textbox', { name: 'Response Message' }).fill('We are on our way.');
      await press(page, 'Add at least one');
      await page.getByText(/Tom Alvarez/).click();
      await press(page, 'Assign Tile Manager(s)');
      await press(page, 'Create');
    },
  },
  {
    ...tiles,
    name: 'a tile is deleted',
    request: 'DELETE /elder_care/facilities/remove_assist_tile',
    async make(page) {
      await press(page, 'Edit Dining');
      await press(page, 'Delete Assist Tile');
      await press(page, 'Delete');
    },
  },
  {
    ...tile,
    name: 'a subcategory is added',
    request: 'POST /elder_care/facilities/assist_tile/add_response',
    async make(page) {
      await press(page, 'Add Another');
      await page.getByRole('textbox', { name: 'Subcategory Name' }).fill('Windows');
      await press(page, 'Add Subcategory');
    },
  },
  {
    ...tile,
    name: 'a subcategory is renamed',
    request: 'POST /elder_care/facilities/assist_tile/update_response',
    async make(page) {
      await press(page, 'Edit Laundry');
      await page.getByRole('textbox', { name: 'Subcategory Name' }).fill('Shirts');
      await press(page, 'Edit Tile Subcategory');
    },
  },
  {
    ...tile,
    name: 'a subcategory is moved',
    request: 'POST /elder_care/facilities/assist_tile/update_response_order',
    make: (page) => press(page, 'Move Laundry up'),
  },
  {
    ...tile,
    name: 'a subcategory is deleted',
    request: 'DELETE /elder_care/facilities/assist_tile/delete_response',
    async make(page) {
      await press(page, 'Delete Laundry');
      await press(page, 'Delete');
    },
  },
];
