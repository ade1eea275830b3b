/*
 * Describes each person's portrait as plain data, which pictures.ts looks up by key and hands to
 * the portrait drawing. There pictureOf turns a name such as "Ann Lee" into "ann-lee" and gives an
 * address only if that key stands here or among the scenes. Keys must therefore be lower-case
 * letters joined by single hyphens, or no name will lead to them. A key that is also a scene shows
 * the face. Browsers may keep a picture for an hour, so a changed look can take that long to
 * appear.
 */
import type { Look } from './portrait';

// Light grounds and plain clothes in the app's own colours.
const sand = '#fbecce';
/**
 * Five faces share this ground, among them grace-holt and ruth-adler, so a new value recolours
 * them all. Neighbours in the table have different grounds, which is worth keeping when a row is
 * added.
 */
const mint = '#b7eae8';
/**
 * The least used ground: henry-odell, george-whitaker and claire-ellis stand on it.
 */
const blush = '#ffe4dc';
/**
 * The guides draw the wall around their TV in the same value, written out there, so a change here
 * doesn't reach them.
 */
const linen = '#f1ece4';
const sky = '#d5e8f2';

/** The people of the stand-in, by the name in their picture's address. */
export const faces: Record<string, Look> = {
  'ann-lee': { skin: 'porcelain', hair: 'curls', hairColor: 'white', clothes: '#2b857f', ground: sand, senior: true, glasses: 'round', earrings: true },
  'bob-hart': { skin: 'light', hair: 'sides', hairColor: 'silver', clothes: '#17739c', ground: linen, senior: true, collar: true },
  'grace-holt': { skin: 'brown', hair: 'afro', hairColor: 'silver', clothes: '#c9224d', ground: mint, senior: true, earrings: true },
  'walter-finch': { skin: 'porcelain', hair: 'parted', hairColor: 'white', clothes: '#766546', ground: sky, senior: true, glasses: 'square' },
  'rosa-marin': { skin: 'olive', hair: 'bun', hairColor: 'gray', clothes: '#e37b7b', ground: sand, senior: true, earrings: true },
  'henry-odell': { skin: 'deep', hair: 'short', hairColor: 'silver', clothes: '#0a635d', ground: blush, senior: true, beard: true },
  'irene-cole': { skin: 'light', hair: 'bob', hairColor: 'silver', clothes: '#659edd', ground: linen, senior: true, glasses: 'round' },
  'leo-brandt': { skin: 'light', hair: 'sides', hairColor: 'white', clothes: '#5e4c4c', ground: mint, senior: true, glasses: 'square', beard: true },
  'mei-tanaka': { skin: 'porcelain', hair: 'bob', hairColor: 'gray', clothes: '#9e875d', ground: sky, senior: true },
  'samuel-okoye': { skin: 'deep', hair: 'sides', hairColor: 'gray', clothes: '#f5a623', ground: linen, senior: true, glasses: 'round' },
  'farida-rahmani': { skin: 'tan', hair: 'scarf', hairColor: 'teal', clothes: '#084440', ground: sand, senior: true },
  'george-whitaker': { skin: 'light', hair: 'parted', hairColor: 'silver', clothes: '#053d39', ground: blush, senior: true, collar: true },
  'joan-ellis': { skin: 'light', hair: 'curls', hairColor: 'silver', clothes: '#7a6bb0', ground: mint, senior: true, glasses: 'round' },
  'emily-lee': { skin: 'porcelain', hair: 'long', hairColor: 'brown', clothes: '#73c5c1', ground: linen },
  'daniel-lee': { skin: 'porcelain', hair: 'parted', hairColor: 'brown', clothes: '#17739c', ground: sand, glasses: 'square' },
  'marcus-holt': { skin: 'brown', hair: 'short', hairColor: 'black', clothes: '#766546', ground: mint, beard: true },
  'lucia-marin': { skin: 'olive', hair: 'long', hairColor: 'black', clothes: '#e37b7b', ground: sky, earrings: true },
  'claire-ellis': { skin: 'light', hair: 'bob', hairColor: 'auburn', clothes: '#0a635d', ground: blush },
  'dana-price': { skin: 'tan', hair: 'bun', hairColor: 'black', clothes: '#2b857f', ground: sand, collar: true },
  'tom-alvarez': { skin: 'olive', hair: 'short', hairColor: 'black', clothes: '#17739c', ground: linen, collar: true },
  'priya-nair': { skin: 'brown', hair: 'long', hairColor: 'black', clothes: '#2b857f', ground: sky, collar: true, glasses: 'round' },
  'ruth-adler': { skin: 'light', hair: 'bob', hairColor: 'blond', clothes: '#5e4c4c', ground: mint, collar: true },
};
