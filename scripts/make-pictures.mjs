// Draws the app's pictures (src/assets/pictures) and writes their catalogue. Run it after a change in scripts/pictures:
//   node scripts/make-pictures.mjs [sheet.png]     with a name: also a contact sheet of all pictures, to look at
import { mkdirSync, readFileSync, readdirSync, rmSync, writeFileSync } from 'node:fs';

import { chromium } from '@playwright/test';

import { drawings } from './pictures/drawings.mjs';
import { bin, run } from './run.mjs';

const FOLDER = 'src/assets/pictures';
const ICONS = 'src/assets/icons';
const GLYPH_PIXELS = 96;
// Shown 64 to 72 across, as the picture of a dialog.
const LARGE = [
  'blue_filled_check',
  'error_warning_line',
  'check_box_circle',
  'checkbox_circle_fill',
  'warning',
  'profile',
  'profile_fill',
];
const PIXELS_PER_UNIT = 3;
const JPEGS = { welcome: 'welcome.jpg', daily_checkin: 'daily_checkin.jpeg' };
const SAME_PICTURE = { battery_low: 'no_battery' };

const read = (path) => readFileSync(path, 'utf8');
const rows = (file) =>
  read(`scripts/pictures/${file}`)
    .split('\n')
    .filter((line) => line && !line.startsWith('#'))
    .map((line) => line.split(' '));
const palette = Object.fromEntries(
  [...read('src/ui/theme/colors.ts').matchAll(/(\w+): '([^']+)'/g)].map(([, name, value]) => [name, value]),
);
const glyph = (name) => / d="([^"]+)"/.exec(read(`node_modules/@mdi/svg/svg/${name}.svg`))[1];
const path = (name, fill, scale = 1) =>
  `<path fill="${fill}" transform="translate(${12 - 12 * scale} ${12 - 12 * scale}) scale(${scale})" d="${glyph(name)}"/>`;

function draw(name, colour = 'winter_green_3') {
  const fill = palette[colour];
  if (!fill) throw new Error(`no colour ${colour} for ${name}`);
  if (name.startsWith('@')) return `<circle cx="12" cy="12" r="12" fill="${fill}"/>${path(name.slice(1), '#fff', 0.6)}`;
  if (name.startsWith('#')) {
    const ink = { teal_8: 'winter_green_3', ochre_9: 'ochre_3', light_ochre_7: 'gray_2' }[colour];
    return `<rect width="24" height="24" fill="${fill}"/>${path(name.slice(1), palette[ink], 0.65)}`;
  }
  return path(name, fill);
}

const pictures = [
  ...rows('glyphs.txt').map(([key, name, colour]) => {
    const pixels = LARGE.includes(key) ? GLYPH_PIXELS * 2 : GLYPH_PIXELS;
    return { key, width: pixels, height: pixels, box: '24 24', content: draw(name, colour) };
  }),
  ...Object.entries(drawings(palette, glyph)).map(([key, [width, height, content]]) => ({
    key,
    width: width * PIXELS_PER_UNIT,
    height: height * PIXELS_PER_UNIT,
    box: `${width} ${height}`,
    content,
  })),
].map((picture) => ({ ...picture, file: JPEGS[picture.key] ?? `${picture.key}.png` }));

const font = readFileSync('node_modules/@expo-google-fonts/poppins/600SemiBold/Poppins_600SemiBold.ttf').toString(
  'base64',
);
const browser = await chromium.launch({ executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium' });
const page = await browser.newPage({ viewport: { width: 1500, height: 900 } });
for (const folder of [FOLDER, ICONS]) {
  mkdirSync(folder, { recursive: true });
  for (const old of readdirSync(folder)) rmSync(`${folder}/${old}`);
}

async function save(target, { width, height, box, content }) {
  const style = content.includes('<text')
    ? `<style>@font-face{font-family:Poppins;font-weight:600;src:url(data:font/ttf;base64,${font})}</style>`
    : '';
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${box}">${style}${content}</svg>`;
  const data = await page.evaluate(
    async ([source, type]) => {
      const image = new Image();
      image.src = `data:image/svg+xml;charset=utf-8,${encodeURIComponent(source)}`;
      await image.decode();
      const canvas = document.createElement('canvas');
      [canvas.width, canvas.height] = [image.width, image.height];
      canvas.getContext('2d').drawImage(image, 0, 0);
      return canvas.toDataURL(type, 0.9).split(',')[1];
    },
    [svg, target.endsWith('.png') ? 'image/png' : 'image/jpeg'],
  );
  writeFileSync(target, Buffer.from(data, 'base64'));
}

for (const picture of pictures) await save(`${FOLDER}/${picture.file}`, picture);
const icons = rows('icons.txt').map(([name]) => name);
for (const name of icons)
  await save(`${ICONS}/${name}.png`, {
    width: GLYPH_PIXELS,
    height: GLYPH_PIXELS,
    box: '24 24',
    content: path(name, '#000'),
  });

writeFileSync(
  'src/ui/theme/icons.ts',
  `// Written by scripts/make-pictures.mjs from scripts/pictures/icons.txt: add a glyph there.
import type { ImageSourcePropType } from 'react-native';

const glyphs = {
${icons.map((name) => `  '${name}': require('@/assets/icons/${name}.png'),`).join('\n')}
};

export type IconName = keyof typeof glyphs;

export const icons: Record<IconName, ImageSourcePropType> = glyphs;
`,
);

const files = Object.fromEntries(pictures.map(({ key, file }) => [key, file]));
for (const [key, other] of Object.entries(SAME_PICTURE)) files[key] = files[other];
writeFileSync(
  'src/ui/theme/appImages.ts',
  `// Written by scripts/make-pictures.mjs.
import type { ImageSourcePropType } from 'react-native';

const pictures = {
${Object.entries(files)
  .map(([key, file]) => `  ${key}: require('@/assets/pictures/${file}'),`)
  .join('\n')}
};

export type ImageName = keyof typeof pictures;

/** The app's pictures. Servers name them by these keys, so every key stays, also those that no screen uses. */
export const appImages: Record<ImageName, ImageSourcePropType> = pictures;

/** The picture of a key that may come from a server; an unknown key gives none. */
export const appImage = (key: string | undefined): ImageSourcePropType | undefined =>
  key !== undefined && Object.hasOwn(appImages, key) ? appImages[key as ImageName] : undefined;
`,
);

if (process.argv[2]) {
  const cells = pictures.map(({ key, file }) => {
    const type = file.endsWith('.png') ? 'png' : 'jpeg';
    return `<figure><img src="data:image/${type};base64,${readFileSync(`${FOLDER}/${file}`).toString('base64')}"><figcaption>${key}</figcaption></figure>`;
  });
  await page.setContent(`<style>body{font:11px sans-serif;display:flex;flex-wrap:wrap;gap:6px;background:#cfc7bd}figure{margin:0;width:112px;text-align:center;overflow:hidden}
    img{height:56px;max-width:110px;object-fit:contain}</style>${cells.join('')}`);
  await page.screenshot({ path: process.argv[2], fullPage: true });
}
await browser.close();
await run(bin('oxfmt'), ['src/ui/theme']);
console.log(`${Object.keys(files).length} keys, ${pictures.length} pictures`);
