// Everything: checks, unit tests, web build, phone bundles and journeys. What can run side by side does; the two that grow with
// the app, unit tests and journeys, get half of the processors each.
import { mkdirSync, readFileSync, rmSync } from 'node:fs';

import { bin, expo, run, step } from './run.mjs';

const REPORTS = '.cache/reports';
const started = Date.now();
const total = { passed: 0, failed: 0 };

const count = (passed, failed) => {
  total.passed += passed;
  total.failed += failed;
};

/** A step that counts as one test. */
async function single(name, work, note) {
  const passed = await step(name, work, note);
  count(passed ? 1 : 0, passed ? 0 : 1);
  return passed;
}

/** Journeys that passed only when tried again are named, so that somebody looks into them. */
const secondTries = (output) => output.match(/\n +\d+ flaky(?:\n {4}.*)+/)?.[0] ?? '';

/** A test runner: counts its own tests, from the report that it writes. */
async function runner(name, command, args, env, read) {
  let tests;
  const passed = await step(
    name,
    async () => {
      const { code, output } = await run(command, args, env);
      tests = read();
      return { code, output: output.replace(/^PASS .*\n/gm, '') };
    },
    (output) => (tests ? `: ${tests.passed} passed, ${tests.failed} failed${secondTries(output)}` : ''),
  );
  // A runner can fail without a failed test: it broke down, or found nothing to run.
  count(tests?.passed ?? 0, Math.max(tests?.failed ?? 0, passed ? 0 : 1));
}

const report = (file) => {
  try {
    return JSON.parse(readFileSync(`${REPORTS}/${file}`, 'utf8'));
  } catch {
    return undefined;
  }
};

const unitTests = () =>
  runner('unit tests', bin('jest'), ['--json', `--outputFile=${REPORTS}/unit.json`, '--maxWorkers=50%'], {}, () => {
    const result = report('unit.json');
    return (
      result && { passed: result.numPassedTests, failed: result.numFailedTests + result.numRuntimeErrorTestSuites }
    );
  });

const journeys = () =>
  runner(
    'journeys',
    'node',
    ['scripts/journeys.mjs', '--reporter=list,json', '--workers=50%'],
    { PLAYWRIGHT_JSON_OUTPUT_NAME: `${REPORTS}/journeys.json` },
    () => {
      const stats = report('journeys.json')?.stats;
      return stats && { passed: stats.expected + stats.flaky, failed: stats.unexpected };
    },
  );

const sizes = (output) =>
  output
    .match(/^.* KB .*$/gm)
    ?.map((line) => `\n     ${line}`)
    .join('') ?? '';

const bundle = (platform) =>
  single(`${platform} bundle`, () =>
    expo('export', '--platform', platform, '--output-dir', `dist-${platform}`, '--max-workers', '2'),
  );

rmSync(REPORTS, { recursive: true, force: true });
mkdirSync(REPORTS, { recursive: true });
await Promise.all([
  single('checks', () => run('node', ['scripts/check.mjs'])),
  single('web build', () => run('node', ['scripts/build-web.mjs', '--extras']), sizes).then(
    (built) => built && journeys(),
  ),
  unitTests(),
  single('phone projects', () => run('node', ['scripts/check-phone.mjs']))
    .then(() => bundle('android'))
    .then(() => bundle('ios')),
]);

console.log(`\n${total.passed} passed, ${total.failed} failed (${((Date.now() - started) / 1000).toFixed(0)} s)`);
process.exitCode = total.failed === 0 ? 0 : 1;
