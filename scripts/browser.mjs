import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';

import { bin, run } from './run.mjs';

const onPath = () =>
  ['chromium', 'chromium-browser', 'google-chrome']
    .flatMap((name) => (process.env.PATH ?? '').split(delimiter).map((folder) => join(folder, name)))
    .find(existsSync);

async function must(command, ...args) {
  const { code, output } = await run(command, args, { DEBIAN_FRONTEND: 'noninteractive' });
  if (code !== 0) throw new Error(`${command} ${args.join(' ')} failed:\n${output}`);
}

/** The browser for the journeys: the one that CHROMIUM names, else the one on PATH, else one that is installed now. */
export async function findBrowser() {
  const found = process.env.CHROMIUM || onPath();
  if (found) return found;
  const isRoot = process.getuid?.() === 0;
  if (isRoot && existsSync('/etc/debian_version')) {
    await must('apt-get', 'update');
    await must('apt-get', 'install', '-y', '--no-install-recommends', 'chromium');
    // Ubuntu's package of that name only points to its own shop.
    const installed = onPath();
    if (installed && (await run(installed, ['--version'])).code === 0) return installed;
  }
  await must(bin('playwright'), 'install', ...(isRoot ? ['--with-deps'] : []), 'chromium');
  const { chromium } = await import('@playwright/test');
  return chromium.executablePath();
}
