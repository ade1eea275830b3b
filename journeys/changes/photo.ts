/*
 * Supplies a tiny PNG and hands it to a file chooser.
 */
import type { Page } from '@playwright/test';

export const PHOTO = Buffer.from(
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mP8z8BQDwAEhQGAhKmMIQAAAABJRU5ErkJggg==',
  'base64',
);

/** Gives the phone's picker a photo. */
export async function choosePhoto(page: Page, press: () => Promise<unknown>) {
  // Listens before the press, or the event could be missed.
  const chooser = page.waitForEvent('filechooser');
  await press();
  await (await chooser).setFiles({ name: 'cake.png', mimeType: 'image/png', buffer: PHOTO });
}
