// The measurements in bench/, the store's alone and those in a real browser on the web build: npm run bench [-- state | dashboard]
import { spawnSync } from 'node:child_process';

import { playwright } from './playwright.mjs';

const [which] = process.argv.slice(2);
if (!which || which === 'state') {
  const { status } = spawnSync('node', ['--import', 'tsx', 'bench/state-events.ts'], { stdio: 'inherit' });
  if (which || status !== 0) process.exit(status ?? 1);
}
await playwright('--config', 'bench/playwright.config.ts', ...process.argv.slice(2));
