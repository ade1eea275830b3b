// The journeys, in a real browser on the web build: npm run journeys [-- playwright's own options]
import { spawnSync } from 'node:child_process';

import { findBrowser } from './browser.mjs';
import { bin } from './run.mjs';

const build = spawnSync('node', ['scripts/build-web.mjs'], { stdio: 'inherit' });
if (build.status !== 0) process.exit(1);
const env = { ...process.env, CHROMIUM: await findBrowser() };
process.exitCode = spawnSync(bin('playwright'), ['test', ...process.argv.slice(2)], { stdio: 'inherit', env }).status ?? 1;
