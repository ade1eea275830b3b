// The quick checks, side by side: format, types for the web and the native files, lint, import rules.
import { existsSync } from 'node:fs';

import { bin, run, step } from './run.mjs';

const tsc = 'node_modules/typescript-fast/bin/tsc';
const folders = ['index.ts', 'src', 'standin', 'journeys', 'bench', 'app.config.ts', 'plugins'].filter((path) =>
  existsSync(path),
);

const results = await Promise.all([
  step('format (npm run format mends it)', () => run(bin('oxfmt'), ['--check', '.'])),
  step('types (web)', () => run('node', [tsc, '-p', 'tsconfig.json'])),
  step('types (native)', () => run('node', [tsc, '-p', 'tsconfig.native.json'])),
  step('lint', () => run(bin('oxlint'), ['--deny-warnings', ...folders])),
  step('imports', () =>
    run(bin('depcruise'), ['--config', '.dependency-cruiser.cjs', '--output-type', 'err', ...folders]),
  ),
]);
process.exitCode = results.every(Boolean) ? 0 : 1;
