// The measurements in bench/, the store's alone and those in a real browser on the web build: npm run bench [-- state | dashboard]
import { spawnSync } from 'node:child_process';

import { findBrowser } from './browser.mjs';
import { bin } from './run.mjs';

const [which] = process.argv.slice(2);
if (!which || which === 'state') {
  const { status } = spawnSync('node', ['--import', 'tsx', 'bench/state-events.ts'], { stdio: 'inherit' });
  if (which || status !== 0) process.exit(status ?? 1);
}

const build = spawnSync('node', ['scripts/build-web.mjs'], { stdio: 'inherit' });
if (build.status !== 0) process.exit(1);
const env = { ...process.env, CHROMIUM: await findBrowser() };
const args = ['test', '--config', 'bench/playwright.config.ts', ...process.argv.slice(2)];
process.exitCode = spawnSync(bin('playwright'), args, { stdio: 'inherit', env }).status ?? 1;
