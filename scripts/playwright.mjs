import { spawnSync } from 'node:child_process';

import { findBrowser } from './browser.mjs';
import { bin } from './run.mjs';

/** Runs tests in a real browser on the newest web build; the process ends as they do. */
export async function playwright(...args) {
  const build = spawnSync('node', ['scripts/build-web.mjs', '--extras'], { stdio: 'inherit' });
  if (build.status !== 0) process.exit(1);
  const env = { ...process.env, CHROMIUM: await findBrowser() };
  process.exitCode = spawnSync(bin('playwright'), ['test', ...args], { stdio: 'inherit', env }).status ?? 1;
}
