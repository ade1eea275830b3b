// Makes the native projects, android/ and ios/: npm run prebuild [-- --platform android]
// Expo would fetch its template past npm's settings (proxies, mirrors), so npm fetches it.
import { spawnSync } from 'node:child_process';
import { mkdirSync, readdirSync } from 'node:fs';

import { bin } from './run.mjs';

const FOLDER = '.cache/template';
const template = () => readdirSync(FOLDER).find((name) => name.endsWith('.tgz'));
const must = (command, args, env) => {
  const { status } = spawnSync(command, args, { stdio: 'inherit', env: { ...process.env, ...env } });
  if (status !== 0) process.exit(status ?? 1);
};

mkdirSync(FOLDER, { recursive: true });
if (!template()) must('npm', ['pack', '--silent', '--pack-destination', FOLDER, 'expo-template-bare-minimum@57']);
must(
  bin('expo'),
  ['prebuild', '--clean', '--no-install', '--template', `${FOLDER}/${template()}`, ...process.argv.slice(2)],
  {
    EXPO_OFFLINE: '1',
    EXPO_NO_TELEMETRY: '1',
    CI: '1',
  },
);
