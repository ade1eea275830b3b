// Builds the web app into dist/, unless dist/ already holds this very build. Beside every file that
// compresses well lies its gzip version (name.gz), for servers to send to browsers that accept it.
// RELEASE=1 leaves out what only developers need (the page of all widgets, /kit).
import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, renameSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';

import { expo } from './run.mjs';

const FIRST_LOAD_LIMIT_KB = 350;
const INPUTS = ['index.ts', 'src', 'public', 'app.config.ts', 'plugins', 'babel.config.js', 'metro.config.js', 'package-lock.json', 'scripts/build-web.mjs'];

process.env.EXPO_PUBLIC_KIT = process.env.RELEASE === '1' ? '' : '1';

const filesIn = (path) =>
  !statSync(path).isDirectory() ? [path] : readdirSync(path).sort().flatMap((name) => filesIn(join(path, name)));

function fingerprint() {
  const hash = createHash('sha256');
  const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
  hash.update(JSON.stringify(settings.sort()));
  for (const file of INPUTS.flatMap(filesIn).filter((name) => !/\.(test|native)\.tsx?$/.test(name))) {
    hash.update(file).update(readFileSync(file));
  }
  return hash.digest('hex');
}

// What two lazily loaded files share, Expo puts into one file that the page loads at start: most of the
// app, before anyone has signed in. The page only names it, and src/platform/lazyCommon loads it.
function postponeSharedScript(html) {
  return html.replace(/<script src="([^"]*\/__common-[^"]*)"[^>]*><\/script>/, '<meta name="shared-script" content="$1" />');
}

function compress(folder) {
  for (const file of filesIn(folder).filter((name) => /\.(js|css|html|json|svg|ttf|wasm)$/.test(name))) {
    writeFileSync(`${file}.gz`, gzipSync(readFileSync(file), { level: 9 }));
  }
}

function printSizes(folder, html) {
  const atStart = [...html.matchAll(/<script src="([^"]+)"/g)].map((match) => match[1]);
  const scripts = filesIn(folder)
    .filter((file) => file.endsWith('.js'))
    .map((file) => ({ name: file.slice(folder.length), kb: statSync(`${file}.gz`).size / 1024 }))
    .sort((a, b) => b.kb - a.kb);
  const size = (kb) => `${kb.toFixed(0).padStart(6)} KB`;
  const firstLoad = scripts.filter(({ name }) => atStart.includes(name)).reduce((sum, { kb }) => sum + kb, 0);
  console.log(`${size(firstLoad)}  first load, compressed (limit ${FIRST_LOAD_LIMIT_KB} KB)`);
  for (const { name, kb } of scripts.filter((script) => !atStart.includes(script.name))) {
    console.log(`${size(kb)}  ${name.replace(/^.*\//, '').replace(/-[0-9a-f]{32}/, '')}`);
  }
  return firstLoad;
}

const wanted = fingerprint();
if (existsSync('dist/.inputs') && readFileSync('dist/.inputs', 'utf8') === wanted) {
  console.log('The web build is up to date.');
} else {
  console.log('Building the web app. The first time takes about half a minute.');
  // Built next door and moved in whole, so that a running server never shows half a build.
  const folder = 'dist-next';
  const { code, output } = await expo('export', '--platform', 'web', '--output-dir', folder);
  if (code !== 0) {
    console.error(output);
    process.exit(1);
  }
  const html = postponeSharedScript(readFileSync(`${folder}/index.html`, 'utf8'));
  writeFileSync(`${folder}/index.html`, html);
  compress(folder);
  const firstLoad = printSizes(folder, html);
  if (firstLoad > FIRST_LOAD_LIMIT_KB) {
    console.error(`The first load is ${(firstLoad - FIRST_LOAD_LIMIT_KB).toFixed(0)} KB over its limit.`);
    process.exit(1);
  }
  writeFileSync(`${folder}/.inputs`, wanted);
  rmSync('dist', { recursive: true, force: true });
  renameSync(folder, 'dist');
}
