/*
 * Changes what the camera may do and what is kept in the Living Room Activity Feed, for the user
 * who is signed in by default. Two changes go through the feed's menu to a page of switches, and
 * the third opens a single event in the feed.
 */
import type { Page } from '@playwright/test';

import { button } from '../press';
import type { Change } from './change';

const openFeed = (page: Page) => page.getByText('Living Room Activity Feed').first().click();
/**
 * Takes the menu's item and gives back the opener that leads to it.
 */
const openMenu = (item: RegExp) => async (page: Page) => {
  await openFeed(page);
  await button(page, 'Menu').click();
  await page.getByText(item).last().click();
};
const vision = (page: Page) => page.getByRole('switch').first();
const photographed = (page: Page) => page.getByRole('switch', { name: 'TV turned on' });

/** Such as "6 PM". */
const thisHour = () =>
  new Date().toLocaleTimeString('en-US', { hour: 'numeric', timeZone: 'America/New_York' }).replace(/\s/, ' ');

export const feed: Change[] = [
  {
    name: 'the camera may look no more',
    request: 'POST /elder_care/rooms/velmora_tv_vision_setting',
    open: openMenu(/VelmoraTV Vision/),
    make: (page) => vision(page).click(),
    reading: (page) => vision(page).isChecked(),
  },
  {
    name: 'other events are photographed',
    request: 'POST /elder_care/rooms/activity_feed_pic_settings',
    open: openMenu(/^Settings$/),
    async make(page) {
      await photographed(page).click();
      await button(page, 'Save Changes').click();
    },
    reading: (page) => photographed(page).isChecked(),
  },
  {
    name: 'a photo of the feed is deleted',
    request: 'POST /elder_care/rooms/delete_activity_feed_media',
    // The event is made just before the page opens, so it stands under the present hour, by which
    // `open` finds it.
    prepare: ({ control }) => control.feedEvent({ resident: 'Ann Lee', type: 'user_presence', withPhoto: true }),
    async open(page) {
      await openFeed(page);
      // At 1:20 PM in New York this looks for a name that begins with "1 PM: "; the anchor keeps
      // "11 PM: " from matching.
      await button(page, new RegExp(`^${thisHour()}: `)).click();
    },
    async make(page) {
      await button(page, 'Open the photo').click();
      await button(page, 'Delete this photo').click();
      await button(page, 'Delete Photo').click();
    },
    reading: (page) => page.getByText('This photo was deleted.').last().isVisible(),
  },
];
