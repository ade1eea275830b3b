// The licence notices of the packages in a web build, which its users must get with it.
import { readdirSync, readFileSync } from 'node:fs';

/** For packages that come without theirs. */
const NOTICES = {
  '@ffmpeg/ffmpeg': 'public/ffmpeg/LICENSE-worker.txt',
  '@react-native/js-polyfills': 'node_modules/react/LICENSE',
  '@react-native/normalize-colors': 'node_modules/react/LICENSE',
  'metro-runtime': 'node_modules/react/LICENSE',
};
/** Its icons are in the app's pictures: see make-pictures.mjs. */
const ICONS = 'node_modules/@mdi/svg';

const PACKAGE = /^\/(.*node_modules\/(?:@[^/]+\/)?[^/]+)\//;

function noticeOf(folder) {
  const { name, version } = JSON.parse(readFileSync(`${folder}/package.json`, 'utf8'));
  const own = readdirSync(folder).filter((file) => /^(licen[cs]e|notice|copying)/i.test(file));
  const files = NOTICES[name] ? [NOTICES[name]] : own.map((file) => `${folder}/${file}`);
  if (files.length === 0) console.warn(`${name} comes without a licence notice. Name one in scripts/licences.mjs.`);
  return [`${name} ${version}`, ...files.map((file) => readFileSync(file, 'utf8').trim())].join('\n\n');
}

/** Takes the paths of the files in the build, as the bundler's source maps name them. */
export function licenceNotices(sources) {
  const folders = new Set([ICONS, ...sources.flatMap((source) => PACKAGE.exec(source)?.[1] ?? [])]);
  const notices = new Set([...folders].sort().map(noticeOf));
  return `${[...notices].join(`\n\n${'='.repeat(80)}\n\n`)}\n`;
}
