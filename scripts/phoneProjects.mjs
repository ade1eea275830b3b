import { mkdirSync } from 'node:fs';

import { expo, run } from './run.mjs';

const TEMPLATE = '.cache/template.tgz';

/** Expo would fetch its template past npm's settings (proxies, mirrors): it takes the installed one, packed. */
export async function makeProjects(folder, ...options) {
  mkdirSync('.cache', { recursive: true });
  const packed = await run('tar', ['-czf', TEMPLATE, '-C', 'node_modules', 'expo-template-bare-minimum']);
  if (packed.code !== 0) return packed;
  return expo('prebuild', folder, '--clean', '--no-install', '--template', TEMPLATE, ...options);
}
