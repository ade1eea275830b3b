type Hair = 'curls' | 'bob' | 'bun' | 'long' | 'short' | 'parted' | 'sides' | 'afro' | 'scarf';

export interface Look {
  skin: keyof typeof skins;
  hair: Hair;
  hairColor: keyof typeof hairColors;
  clothes: string;
  ground: string;
  senior?: boolean;
  glasses?: 'round' | 'square';
  beard?: boolean;
  earrings?: boolean;
  collar?: boolean;
}

/** Skin, its shade (neck, ears, nose) and the blush on the cheeks. */
const skins = {
  porcelain: ['#f6d8c3', '#dfb89f', '#f0a79a'],
  light: ['#f0c7a4', '#d8a67f', '#e8937f'],
  olive: ['#dcae84', '#bf8d62', '#cf7d63'],
  tan: ['#c48d5f', '#a26f45', '#b0603f'],
  brown: ['#93603d', '#74482b', '#a0513a'],
  deep: ['#6b4430', '#50301f', '#86402f'],
} as const;

/** Hair, and the darker tone behind the head. */
const hairColors = {
  white: ['#efece6', '#d8d4cd'],
  silver: ['#c9c9cb', '#acadb1'],
  gray: ['#8f9195', '#74767b'],
  blond: ['#e7c27d', '#c99f56'],
  auburn: ['#a2502f', '#803c22'],
  brown: ['#6b4630', '#523422'],
  black: ['#2f2a2b', '#1f1b1c'],
  teal: ['#359f9b', '#2b857f'],
} as const;

const circles = (color: string, dots: [x: number, y: number, r: number][]) =>
  dots.map(([x, y, r]) => `<circle cx="${x}" cy="${y}" r="${r}" fill="${color}"/>`).join('');
const both = (dots: [number, number, number][]): [number, number, number][] => [
  ...dots,
  ...dots.map(([x, y, r]): [number, number, number] => [200 - x, y, r]),
];
const shape = (color: string, d: string) => `<path d="${d}" fill="${color}"/>`;

/** What lies behind the head, and what lies over the forehead. */
const styles: Record<Hair, (front: string, back: string) => [behind: string, before: string]> = {
  curls: (front, back) => [
    circles(back, [
      [100, 48, 30],
      ...both([
        [64, 58, 26],
        [46, 86, 22],
        [46, 110, 18],
      ]),
    ]),
    circles(front, [
      [100, 56, 24],
      ...both([
        [78, 60, 20],
        [61, 73, 19],
      ]),
    ]),
  ],
  bob: (front, back) => [
    shape(back, 'M44 104c0-46 22-70 56-70s56 24 56 70v28c0 8-8 12-16 10H60c-8 2-16-2-16-10z'),
    shape(front, 'M52 98c-2-36 18-58 48-58s50 22 48 58c-8-6-14-18-16-28-18 8-50 10-64 2-4 10-8 20-16 26z'),
  ],
  bun: (front, back) => [
    circles(back, [[100, 28, 20]]) + shape(back, 'M50 96c0-36 20-58 50-58s50 22 50 58z'),
    shape(front, 'M53 96c-3-34 18-54 47-54s50 20 47 54c-5-16-20-30-47-30S58 80 53 96z'),
  ],
  long: (front, back) => [
    shape(back, 'M42 104c0-46 24-72 58-72s58 26 58 72c0 28 4 44 8 62H34c4-18 8-34 8-62z'),
    shape(front, 'M52 100c-4-36 16-60 48-60s52 24 48 60c-10-8-18-22-22-38-14 18-50 22-62 18-2 8-6 16-12 20z'),
  ],
  short: (front, back) => [
    shape(back, 'M51 98c-4-40 18-62 49-62s53 22 49 62z'),
    shape(front, 'M54 90c-6-32 14-52 46-52s52 20 46 52c-4-8-8-14-10-20-20 4-54 4-72 0-2 6-6 12-10 20z'),
  ],
  parted: (front, back) => [
    shape(back, 'M51 98c-4-40 18-62 49-62s53 22 49 62z'),
    shape(front, 'M54 92c-8-34 12-56 48-56 30 0 50 18 44 56-4-6-8-14-10-22-26 2-48-8-56-16-4 16-14 26-26 38z'),
  ],
  sides: (front, back) => [
    shape(back, 'M44 108c-4-22 2-40 16-46v46zM156 108c4-22-2-40-16-46v46z'),
    shape(front, 'M54 100c-4-14-1-28 8-35 0 12-2 24-8 35zM146 100c4-14 1-28-8-35 0 12 2 24 8 35z'),
  ],
  afro: (front, back) => [
    circles(back, [
      [100, 56, 46],
      ...both([
        [62, 70, 28],
        [52, 92, 20],
      ]),
    ]),
    circles(front, [
      [100, 54, 22],
      ...both([
        [80, 57, 18],
        [64, 68, 14],
      ]),
    ]),
  ],
  scarf: (front, back) => [
    shape(back, 'M42 106c0-48 24-74 58-74s58 26 58 74c0 30-8 52-16 66H58c-8-14-16-36-16-66z'),
    shape(front, 'M52 112c-6-44 14-72 48-72s54 28 48 72c-2-30-20-46-48-46s-46 16-48 46z'),
  ],
};

const eye = (x: number) =>
  `<ellipse cx="${x}" cy="101" rx="4.2" ry="5" fill="#3b2d2a"/><circle cx="${x + 1.4}" cy="99.4" r="1.3" fill="#fff"/>`;
const line = (d: string, color: string, width: number) =>
  `<path d="${d}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round"/>`;

const glasses = { round: 15, square: 6 };

const frame = (kind: keyof typeof glasses) =>
  [66, 104]
    .map(
      (x) =>
        `<rect x="${x}" y="87" width="30" height="27" rx="${glasses[kind]}" fill="#fff" fill-opacity=".14" stroke="#4a3c3a" stroke-width="3"/>`,
    )
    .join('') + line('M96 98c2-2 6-2 8 0M66 97l-11-3M134 97l11-3', '#4a3c3a', 3);

/** Head and shoulders of a smiling person, as an SVG of any size. */
export const portrait = (look: Look): string => {
  const [skin, shade, blush] = skins[look.skin];
  const [hair, hairBack] = hairColors[look.hairColor];
  const [behind, before] = styles[look.hair](hair, hairBack);
  const brow = look.hairColor === 'white' || look.hairColor === 'teal' ? shade : hairBack;
  return [
    '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 200 200" width="576" height="576">',
    `<rect width="200" height="200" fill="${look.ground}"/>`,
    behind,
    look.hair === 'scarf' ? '' : circles(shade, both([[53, 104, 9]])),
    look.earrings ? circles('#f2c230', both([[52, 117, 4]])) : '',
    shape(shade, 'M80 138h40v32c0 14-40 14-40 0z'),
    shape(look.clothes, 'M14 200c6-28 34-40 64-44 4 16 40 16 44 0 30 4 58 16 64 44z'),
    look.collar
      ? shape('#ffffff', 'M78 155l-8 6 18 22 12-14 12 14 18-22-8-6c-6 12-38 12-44 0z')
      : line('M76 158c8 20 40 20 48 0', '#ffffff66', 6),
    `<path d="M54 96c0-30 18-46 46-46s46 16 46 46c0 36-20 58-46 58s-46-22-46-58z" fill="${skin}"/>`,
    look.beard
      ? shape(hair, 'M55 108c4 6 8 10 14 12 10-8 52-8 62 0 6-2 10-6 14-12 0 32-20 52-45 52s-45-20-45-52z')
      : '',
    before,
    circles(blush, both([[70, 119, 8]])).replaceAll('/>', ' opacity=".45"/>'),
    eye(81) + eye(119),
    line('M73 88c4-4 11-4 15-1M112 87c4-3 11-3 15 1', brow, 3),
    line('M95 114c3 3 7 3 10 0', shade, 3),
    look.senior ? line('M73 124c-2 4-2 7-1 10M127 124c2 4 2 7 1 10M64 97l-4-2M136 97l4-2', shade, 2) : '',
    '<path d="M82 126c10 4 26 4 36 0-1 11-8 17-18 17s-17-6-18-17z" fill="#b8404c"/><path d="M85 127.500c9 3 21 3 30 0l-1.500 4.500c-8 2-19 2-27 0z" fill="#fff"/>',
    look.glasses ? frame(look.glasses) : '',
    '</svg>',
  ].join('');
};
