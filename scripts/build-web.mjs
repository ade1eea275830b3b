// Builds the web app into dist/, unless dist/ already holds this very build. Beside every file that
// compresses well lie its Brotli and gzip versions (name.br, name.gz), for servers to send to browsers that accept them.
// --extras adds what only developers need: the page of all widgets, /kit, pushes and shares that the local service or a link
// plays, bug reports to the local service, cards that don't exist, errors on the console. No build for others may have them.
import { createHash } from 'node:crypto';
import {
  copyFileSync,
  existsSync,
  mkdirSync,
  readdirSync,
  readFileSync,
  renameSync,
  rmSync,
  statSync,
  writeFileSync,
} from 'node:fs';
import { basename, dirname, join } from 'node:path';
import { brotliCompressSync, gzipSync } from 'node:zlib';

import { licenceNotices } from './licences.mjs';
import { expo } from './run.mjs';
import { splitScripts } from './split-web.mjs';

const FIRST_LOAD_LIMIT_KB = 330;
/** The area that everyone loads first. */
const SIGN_IN = 'sign_in';
const INPUTS = [
  'index.ts',
  'src',
  'public',
  'app.config.ts',
  'plugins',
  'babel.config.js',
  'metro.config.js',
  'package-lock.json',
  'patches',
  'scripts/build-web.mjs',
  'scripts/licences.mjs',
  'scripts/split-web.mjs',
];

if (process.argv.includes('--extras')) {
  process.env.EXPO_PUBLIC_EXTRAS = '1';
  process.env.EXPO_PUBLIC_TRACKER_URL ??= '/tracker/issue';
  process.env.EXPO_PUBLIC_PROD_STRIPE_KEY ??= 'local';
}

const filesIn = (path) =>
  !statSync(path).isDirectory()
    ? [path]
    : readdirSync(path)
        .sort()
        .flatMap((name) => filesIn(join(path, name)));

function fingerprint() {
  const hash = createHash('sha256');
  const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
  hash.update(JSON.stringify(settings.sort()));
  for (const file of INPUTS.flatMap(filesIn).filter((name) => !/\.(test|native)\.tsx?$/.test(name))) {
    hash.update(file).update(readFileSync(file));
  }
  return hash.digest('hex');
}

function compress(folder) {
  for (const file of filesIn(folder).filter((name) => /\.(js|css|html|json|svg|wasm)$/.test(name))) {
    const content = readFileSync(file);
    writeFileSync(`${file}.gz`, gzipSync(content, { level: 9 }));
    // The video tools are so large that Brotli would take most of the build's time.
    if (!file.startsWith(`${folder}/ffmpeg/`)) writeFileSync(`${file}.br`, brotliCompressSync(content));
  }
}

/** The source maps name the files in the scripts. They are needed for nothing else, and would be wrong once those are split. */
function takeSources(folder) {
  const maps = filesIn(folder).filter((file) => file.endsWith('.js.map'));
  const sources = maps.flatMap((file) => JSON.parse(readFileSync(file, 'utf8')).sources);
  for (const file of maps) rmSync(file);
  return sources;
}

const withoutMap = (script) => script.replace(/\n\/\/# (sourceMappingURL|debugId)=.*/g, '');

/** Splits the scripts anew, and gives back what the page loads at start and with each lazy import. */
function split(folder) {
  const page = readFileSync(`${folder}/index.html`, 'utf8');
  const tags = [...page.matchAll(/<script src="([^"]+)"[^>]*><\/script>/g)].filter(
    ([, address]) => !address.includes('/__common-'),
  );
  const old = filesIn(folder).filter((file) => file.endsWith('.js'));
  const { scripts, atStart, imports } = splitScripts(
    new Map(old.map((file) => [file.slice(folder.length), withoutMap(readFileSync(file, 'utf8'))])),
    tags.map(([, address]) => address),
  );
  for (const file of old) rmSync(file);
  for (const [address, text] of scripts) writeFileSync(folder + address, text);
  const newTags = atStart.map((address) => `<script src="${address}" defer></script>`).join('');
  writeFileSync(`${folder}/index.html`, page.replace(/<script src=.*<\/script>/, newTags));
  return { atStart, imports };
}

/** Prints what the start and each lazy import load, compressed, and gives back what is loaded before anyone signs in. */
function measure(folder, { atStart, imports }) {
  const sizeOf = (files) => files.reduce((sum, file) => sum + statSync(file).size / 1024, 0);
  const kb = (addresses) => sizeOf(addresses.map((address) => `${folder}${address}.br`));
  const print = (size, name) => console.log(`${size.toFixed(0).padStart(6)} KB  ${name}`);
  const fonts = filesIn(folder).filter((file) => /-latin-\d+-.*\.woff2$/.test(file));
  const firstLoad = kb(atStart) + kb(imports.find(({ name }) => name === SIGN_IN).addresses) + sizeOf(fonts);
  print(firstLoad, `before sign-in, compressed, with the fonts (limit ${FIRST_LOAD_LIMIT_KB} KB)`);
  for (const { name, addresses } of imports) print(kb(addresses), name);
  return firstLoad;
}

const wanted = fingerprint();
if (existsSync('dist/.inputs') && readFileSync('dist/.inputs', 'utf8') === wanted) {
  console.log('The web build is up to date.');
} else {
  console.log('Building the web app. The first time takes about half a minute.');
  // Built next door and moved in whole, so that a running server never shows half a build.
  const folder = 'dist-next';
  const { code, output } = await expo('export', '--platform', 'web', '--source-maps', '--output-dir', folder);
  if (code !== 0) {
    console.error(output);
    process.exit(1);
  }
  const notices = licenceNotices(takeSources(folder));
  const loads = split(folder);
  writeFileSync(join(folder, dirname(loads.atStart[0]), 'LICENSES.txt'), notices);
  // The bundler can't take this one in; the first call loads it.
  mkdirSync(`${folder}/vendor`, { recursive: true });
  copyFileSync('node_modules/@opentok/client/dist/js/opentok.min.js', `${folder}/vendor/opentok.min.js`);
  // Large, and loaded only for a video that needs them. Their licence lies beside them, in public/.
  for (const file of ['ffmpeg/dist/esm/worker.js', 'ffmpeg/dist/esm/const.js', 'ffmpeg/dist/esm/errors.js'])
    copyFileSync(`node_modules/@ffmpeg/${file}`, `${folder}/ffmpeg/${basename(file)}`);
  for (const file of ['ffmpeg-core.js', 'ffmpeg-core.wasm'])
    copyFileSync(`node_modules/@ffmpeg/core/dist/esm/${file}`, `${folder}/ffmpeg/${file}`);
  compress(folder);
  const firstLoad = measure(folder, loads);
  if (firstLoad > FIRST_LOAD_LIMIT_KB) {
    console.error(`The first load is ${(firstLoad - FIRST_LOAD_LIMIT_KB).toFixed(0)} KB over its limit.`);
    process.exit(1);
  }
  writeFileSync(`${folder}/.inputs`, wanted);
  rmSync('dist', { recursive: true, force: true });
  renameSync(folder, 'dist');
}
