import type { BrowserContext, Page } from '@playwright/test';

/** Lets the pages of a context know every camera and microphone that they open. */
export const watchMedia = (context: BrowserContext) =>
  context.addInitScript(() => {
    const tracks: MediaStreamTrack[] = [];
    Object.assign(window, { countMedia: () => tracks.filter(({ readyState }) => readyState === 'live').length });
    const { mediaDevices } = navigator;
    if (!mediaDevices) return; // A page that is still blank.
    const open = mediaDevices.getUserMedia.bind(mediaDevices);
    mediaDevices.getUserMedia = async (wanted) => {
      const stream = await open(wanted);
      tracks.push(...stream.getTracks());
      return stream;
    };
  });

/** How many cameras and microphones the page has open. */
export const countMedia = (page: Page) =>
  page.evaluate(() => (window as unknown as { countMedia(): number }).countMedia());
