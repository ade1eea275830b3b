import { readFileSync } from 'node:fs';

type Glyph = [name: string, color: string, x: number, y: number, size: number];

interface Scene {
  ground: string;
  /** A second colour below this height, as earth, sea or a table. */
  floor?: [color: string, from: number];
  glyphs: Glyph[];
  /** Written beside the picture, which is as wide as three then. */
  name?: string;
}

const emblem = (ground: string, color: string, name: string): Scene => ({
  ground,
  glyphs: [[name, color, 36, 36, 128]],
});

/** Emblems of communities, spaces and groups, and the photos that people send each other. */
export const scenes: Record<string, Scene> = {
  'maple-court': emblem('#fbecce', '#e33836', 'leaf-maple'),
  'birch-terrace': emblem('#d5e8f2', '#0a635d', 'tree'),
  'velmoratv-at-home': { ...emblem('#b7eae8', '#084440', 'home-heart'), name: 'VelmoraTV' },
  library: emblem('#f1ece4', '#766546', 'book-open-page-variant'),
  'dining-room': emblem('#fbecce', '#766546', 'silverware-fork-knife'),
  'book-club': emblem('#d5e8f2', '#17739c', 'book-open-page-variant'),
  'garden-friends': emblem('#b7eae8', '#0a635d', 'flower-tulip'),
  'photo-garden': {
    ground: '#d5e8f2',
    floor: ['#6db7b2', 124],
    glyphs: [
      ['white-balance-sunny', '#fccf50', 140, 14, 44],
      ['flower', '#e37b7b', 20, 88, 56],
      ['flower-tulip', '#c9224d', 74, 96, 62],
      ['flower', '#fcd286', 134, 90, 54],
    ],
  },
  'photo-dog': {
    ground: '#ffe4dc',
    floor: ['#d7cac2', 142],
    glyphs: [
      ['flower', '#c9224d', 148, 104, 44],
      ['dog-side', '#5e4c4c', 32, 46, 116],
    ],
  },
  'photo-cake': { ground: '#fbecce', floor: ['#9e875d', 148], glyphs: [['cake-variant', '#c9224d', 44, 42, 116]] },
  'photo-lake': {
    ground: '#ffdf86',
    floor: ['#48add9', 116],
    glyphs: [
      ['white-balance-sunny', '#ed8c1b', 20, 20, 50],
      ['sail-boat', '#ffffff', 78, 50, 92],
      ['pine-tree', '#0a635d', 150, 68, 54],
    ],
  },
  'photo-living-room': {
    ground: '#f1ece4',
    floor: ['#d7cac2', 146],
    glyphs: [
      ['television', '#464646', 16, 60, 70],
      ['sofa', '#2b857f', 88, 66, 104],
    ],
  },
};

const pathOf = (name: string) =>
  / d="([^"]+)"/.exec(readFileSync(require.resolve(`@mdi/svg/svg/${name}.svg`), 'utf8'))?.[1] ?? '';

export const glyph = (name: string, color: string, x: number, y: number, size: number) =>
  `<path transform="translate(${x} ${y}) scale(${size / 24})" fill="${color}" d="${pathOf(name)}"/>`;

/** For pictures with words: they can't use the app's fonts. */
export const fontFace = () => {
  const font = readFileSync(
    require.resolve('@expo-google-fonts/poppins/600SemiBold/Poppins_600SemiBold.ttf'),
    'base64',
  );
  return `<style>@font-face{font-family:Poppins;src:url(data:font/ttf;base64,${font})}</style>`;
};

export const drawScene = ({ ground, floor, glyphs, name }: Scene) =>
  [
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${name ? 630 : 200} 200" height="576">`,
    `<rect width="200" height="200" fill="${ground}"/>`,
    floor ? `<rect y="${floor[1]}" width="200" height="200" fill="${floor[0]}"/>` : '',
    ...glyphs.map((one) => glyph(...one)),
    // Small letters are drawn wider than their font says: they must fit all the same.
    name
      ? `${fontFace()}<text x="220" y="126" fill="#084440" font-family="Poppins" font-size="70" textLength="396" lengthAdjust="spacingAndGlyphs">${name}</text>`
      : '',
    '</svg>',
  ].join('');
