/*
 * Draws the small pictures that go with setup instructions: a TV with one of three screens, or a
 * single button icon. The screens are built once on loading from text and row, and drawGuide puts
 * the chosen one inside the TV's frame.
 */
import { fontFace, glyph } from './scenes';

/**
 * x is the middle of the words and y their baseline. The words are not escaped.
 */
const text = (x: number, y: number, size: number, words: string, color = '#ffffff') =>
  `<text x="${x}" y="${y}" font-family="Poppins" font-size="${size}" text-anchor="middle" fill="${color}">${words}</text>`;

/**
 * The icon of 16 sits 4 below the top of a row of 24. Menu rows start 28 apart, which leaves a gap
 * of 4.
 */
const row = (y: number, icon: string, words: string, chosen: boolean) =>
  `<rect x="76" y="${y}" width="148" height="24" rx="6" fill="${chosen ? '#73c5c1' : '#0a635d'}"/>` +
  glyph(icon, chosen ? '#032522' : '#ffffff', 84, y + 4, 16) +
  text(158, y + 17, 13, words, chosen ? '#032522' : '#ffffff');

/** What the TV shows on the way to the invite code. */
const screens: Record<string, string> = {
  remote:
    text(150, 62, 17, 'Good morning!') +
    text(150, 88, 13, 'Press + for the menu') +
    glyph('plus-box', '#73c5c1', 138, 98, 24),
  menu: row(34, 'video', 'Call', false) + row(62, 'cog', 'Settings', true) + row(90, 'account-group', 'Family', true),
  code:
    text(150, 52, 14, 'Your invite code') +
    '<rect x="84" y="62" width="132" height="40" rx="8" fill="#ffffff"/>' +
    text(150, 91, 24, 'ANN101', '#032522'),
};

const ICONS = ['plus-box', 'cog', 'account-group'];

/** A TV of 300 by 165 with one of these on its screen, or a button that the words name. */
export const drawGuide = (name: string) => {
  if (ICONS.includes(name))
    return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 24 24" width="72" height="72">${glyph(name, '#0a635d', 0, 0, 24)}</svg>`;
  // An unknown name gives undefined, which servePictures answers with 404.
  return (
    screens[name] &&
    [
      '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 300 165" width="600" height="330">',
      '<rect width="300" height="165" rx="12" fill="#f1ece4"/><rect x="120" y="134" width="60" height="12" fill="#464646"/><rect x="94" y="144" width="112" height="6" rx="3" fill="#464646"/>',
      '<rect x="46" y="14" width="208" height="122" rx="8" fill="#292929"/><rect x="52" y="20" width="196" height="110" rx="4" fill="#084440"/>',
      fontFace(),
      screens[name],
      '</svg>',
    ].join('')
  );
};
