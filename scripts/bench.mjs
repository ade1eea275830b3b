// The measurements in bench/, in a real browser on the web build: npm run bench [-- dashboard]
import { spawnSync } from 'node:child_process';

import { findBrowser } from './browser.mjs';
import { bin } from './run.mjs';

const build = spawnSync('node', ['scripts/build-web.mjs'], { stdio: 'inherit' });
if (build.status !== 0) process.exit(1);
const env = { ...process.env, CHROMIUM: await findBrowser() };
const args = ['test', '--config', 'bench/playwright.config.ts', ...process.argv.slice(2)];
process.exitCode = spawnSync(bin('playwright'), args, { stdio: 'inherit', env }).status ?? 1;
