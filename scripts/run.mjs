import { spawn } from 'node:child_process';

export const bin = (name) => `node_modules/.bin/${name}`;

/** Runs a command to its end and keeps what it prints. */
export const run = (command, args, env = {}) =>
  new Promise((resolve) => {
    let output = '';
    const child = spawn(command, args, {
      env: { ...process.env, FORCE_COLOR: '0', ...env },
      stdio: ['ignore', 'pipe', 'pipe'],
    });
    child.stdout.on('data', (text) => (output += text));
    child.stderr.on('data', (text) => (output += text));
    child.on('error', (error) => resolve({ code: 1, output: `${output}${error.message}\n` }));
    child.on('close', (code) => resolve({ code: code ?? 1, output }));
  });

/** Expo's commands must neither ask, nor report, nor look for updates. */
export const expo = (...args) => run(bin('expo'), args, { EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', CI: '1' });

/** Runs a step and prints one line with its time and a note, and all its output if it failed. Tells whether it passed. */
export async function step(name, work, note = (_output) => '') {
  const started = Date.now();
  const { code, output } = await work();
  const time = ((Date.now() - started) / 1000).toFixed(1);
  console.log(`${code === 0 ? 'ok  ' : 'FAIL'} ${name} (${time} s)${note(output)}`);
  if (code !== 0) console.log(output);
  return code === 0;
}
