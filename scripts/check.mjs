// The quick checks, side by side: types for the web and the native files, lint, import rules.
import { spawn } from 'node:child_process';
import { existsSync } from 'node:fs';

const bin = (name) => `node_modules/.bin/${name}`;
const tsc = 'node_modules/typescript-fast/bin/tsc';
const folders = ['index.ts', 'src', 'standin', 'journeys'].filter((path) => existsSync(path));

const checks = {
  'types (web)': ['node', [tsc, '-p', 'tsconfig.json']],
  'types (native)': ['node', [tsc, '-p', 'tsconfig.native.json']],
  lint: [bin('oxlint'), ['--deny-warnings', ...folders]],
  imports: [bin('depcruise'), ['--config', '.dependency-cruiser.cjs', '--output-type', 'err', ...folders]],
};

const run = ([command, args]) =>
  new Promise((resolve) => {
    let output = '';
    const child = spawn(command, args, { env: { ...process.env, FORCE_COLOR: '0' } });
    child.stdout.on('data', (text) => (output += text));
    child.stderr.on('data', (text) => (output += text));
    child.on('close', (code) => resolve({ code, output }));
  });

const results = await Promise.all(
  Object.entries(checks).map(async ([name, check]) => {
    const started = Date.now();
    const { code, output } = await run(check);
    console.log(`${code === 0 ? 'ok  ' : 'FAIL'} ${name} (${((Date.now() - started) / 1000).toFixed(1)} s)`);
    if (code !== 0) console.log(output);
    return code === 0;
  }),
);
process.exitCode = results.every(Boolean) ? 0 : 1;
