import type { Page } from '@playwright/test';

import { press } from '../press';
import { answer, type Change } from './change';

const box = (page: Page, room = 'Living Room') => page.getByRole('button', { name: `Settings of ${room}` });
async function openSettings(page: Page) {
  await box(page).click();
  await page.getByRole('tab', { name: 'Settings' }).click();
}
async function backlight(page: Page) {
  if (!(await page.getByRole('tab', { name: 'Settings' }).isVisible())) await openSettings(page);
  return page.getByRole('radio', { name: 'Always off' }).isChecked();
}
async function boxes(page: Page) {
  await box(page, 'Bedroom').waitFor();
  const rooms = page.getByRole('button', { name: /^Settings of / });
  return rooms.evaluateAll((all) => all.map((one) => one.ariaLabel).sort());
}

const openFavorites = (page: Page) => page.getByText('Favorites', { exact: true }).click();
const guide = (page: Page) => page.getByRole('switch', { name: /TV Favorites/ });
async function favorites(page: Page) {
  await page.getByText('4 - HMTV').waitFor();
  return page.getByText(/^\d+ - [A-Z]+$/).allInnerTexts();
}

const mode = (page: Page) => page.getByRole('radio', { name: /^Interactive/ });
async function openModes(page: Page) {
  await page.getByTestId('mobileAccountSettingBtn').click();
  await page.getByText('Usage Mode').click();
  await mode(page).waitFor();
}

export const tvBox: Change[] = [
  {
    name: 'a remote keeps dark',
    request: 'POST /elder_care/rooms/sub_room_hub_settings',
    open: openSettings,
    async make(page) {
      await page.getByRole('radio', { name: 'Always off' }).click();
      await press(page, 'Save Changes');
    },
    reading: backlight,
  },
  {
    name: 'a TV box moves to another room',
    request: 'POST /elder_care/rooms/update_switch_sub_room',
    open: (page) => box(page, 'Bedroom').waitFor(),
    async make(page) {
      await openSettings(page);
      await page.getByRole('combobox', { name: /Room Name/ }).click();
      await page.getByText('Kitchen', { exact: true }).last().click();
      await press(page, 'Save Changes');
    },
    reading: boxes,
  },
  {
    name: 'a TV box leaves its apartment',
    request: 'POST /elder_care/rooms/remove_switch',
    open: (page) => box(page, 'Bedroom').waitFor(),
    async make(page) {
      await box(page).click();
      await press(page, 'Remove from Room');
      await answer(page, 'OK');
    },
    reading: boxes,
  },
  {
    name: 'the remote’s guide key shows favorites',
    request: 'POST /elder_care/resident/permissions',
    open: openFavorites,
    make: (page) => guide(page).click(),
    reading: (page) => guide(page).isChecked(),
  },
  {
    name: 'a channel is a favorite no more',
    request: 'POST /elder_care/residents/save_favs',
    open: openFavorites,
    async make(page) {
      await press(page, 'Manage TV Favorites');
      await page.getByRole('checkbox', { name: /^13 - / }).click();
      await press(page, 'Save Changes');
    },
    reading: favorites,
  },
  {
    name: 'another usage mode',
    request: 'POST /elder_care/residents/update_usage_mode',
    prepare: ({ control }) => control.usageMode({ resident: 'Ann Lee', mode: 'PASSIVE' }),
    open: openModes,
    async make(page) {
      await mode(page).click();
      await press(page, 'Change Usage Mode');
    },
    async reading(page) {
      if (!(await mode(page).isVisible())) await openModes(page);
      return mode(page).isChecked();
    },
  },
];
