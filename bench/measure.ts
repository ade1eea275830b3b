import type { Page } from '@playwright/test';

export const report = (name: string, value: number, aim?: number, unit = 'ms') =>
  console.log(`${value.toFixed(0).padStart(6)} ${unit}  ${name}${aim ? ` (aim: under ${aim})` : ''}`);

/** Runs in the page, complete in itself. */
type Shows<Value> = (value: Value) => boolean;

/** When, since the page was opened, it `shows` something painted. Ask before it does. */
export const whenPainted = <Value>(page: Page, shows: Shows<Value>, value: Value) =>
  page.evaluate<number>(`new Promise((done) => {
    const look = () =>
      (${shows})(${JSON.stringify(value)}) ? setTimeout(() => done(performance.now())) : requestAnimationFrame(look);
    look();
  })`);

/** Opens an address and gives back how long the page takes to paint what it should show. */
export async function timeToOpen<Value>(page: Page, address: string, shows: Shows<Value>, value: Value) {
  await page.goto(address, { waitUntil: 'commit' });
  return whenPainted(page, shows, value);
}

/** From the last press or typed character of `act` to the painted result. */
export async function timeToAnswer<Value>(page: Page, act: () => Promise<unknown>, shows: Shows<Value>, value: Value) {
  await page.evaluate(() => {
    const note = ({ timeStamp }: Event) => Object.assign(window, { lastAct: timeStamp });
    for (const type of ['click', 'input']) addEventListener(type, note, true);
  });
  const painted = whenPainted(page, shows, value);
  await act();
  const end = await painted;
  return end - (await page.evaluate(() => (window as unknown as { lastAct: number }).lastAct));
}

/** How long the page ever kept others waiting while something happened. */
export async function longestPause(page: Page, meanwhile: () => Promise<unknown>) {
  await page.evaluate(() => {
    const watch = { longest: 0 };
    Object.assign(window, { watch });
    let last = performance.now();
    const tick = new MessageChannel();
    tick.port1.onmessage = () => {
      const now = performance.now();
      watch.longest = Math.max(watch.longest, now - last);
      last = now;
      setTimeout(() => tick.port2.postMessage(0));
    };
    tick.port2.postMessage(0);
  });
  await meanwhile();
  return page.evaluate(() => (window as unknown as { watch: { longest: number } }).watch.longest);
}
