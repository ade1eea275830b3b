/*
 * Serves drawn pictures, guides and sample documents, each made anew for its request. pictureOf
 * gives out addresses only for known faces and scenes, while draw also answers logo names, which
 * it tries first.
 */
import type { FastifyInstance } from 'fastify';

import { faces } from './faces';
import { drawGuide } from './guides';
import { simplePdf } from './pdf';
import { portrait } from './portrait';
import { drawScene, scenes } from './scenes';

/** The address of a drawn picture: a person's, a community's, or a photo that someone sent. */
export const pictureOf = (name: string) => {
  // Each run of other characters, digits included, becomes one hyphen. A name without a picture
  // gets an empty text.
  const key = name.toLowerCase().replace(/[^a-z]+/g, '-');
  return key in faces || key in scenes ? `/pictures/${key}.svg` : '';
};

/**
 * Lets through only characters that can stand in SVG without escaping.
 */
const LOGO = /^logo-([a-z0-9-]+)$/;
const COLORS = ['#17739c', '#c9224d', '#0a635d', '#766546', '#5e4c4c', '#ed8c1b'];

/** A channel or an app: its name in white on a colour of its own. */
const drawLogo = (name: string) => {
  const words = name.toUpperCase().split('-');
  // The sum of the letters picks the colour, so a name keeps it: "tv" gives 116 + 118 = 234, and
  // 234 % 6 = 0, the first.
  const color = COLORS[[...name].reduce((sum, letter) => sum + letter.charCodeAt(0), 0) % COLORS.length];
  // Lines lie 44 apart around 112: one word sits at 112, two at 90 and 134.
  const lines = words
    .map((word, index) => `<text x="100" y="${112 + (index - (words.length - 1) / 2) * 44}">${word}</text>`)
    .join('');
  return [
    '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 200 200" width="320" height="320">',
    `<rect width="200" height="200" rx="24" fill="${color}"/>`,
    `<g fill="#fff" font-family="Poppins, Arial, sans-serif" font-weight="600" font-size="34" text-anchor="middle">${lines}</g></svg>`,
  ].join('');
};

const draw = (key: string) => {
  const logo = LOGO.exec(key)?.[1];
  if (logo) return drawLogo(logo);
  const [face, scene] = [faces[key], scenes[key]];
  return face ? portrait(face) : scene && drawScene(scene);
};

/** Documents hold a week. */
const DAYS = [1, 2, 3, 4, 5, 6, 7];

export const servePictures = (app: FastifyInstance) => {
  app.get<{ Params: { name: string } }>('/documents/:name', (request, reply) => {
    const name = request.params.name.replace('.pdf', '');
    return reply.type('application/pdf').send(simplePdf(...DAYS.map((day) => `${name}, day ${day}`)));
  });
  // Both folders share one handler, and whatever a drawer doesn't know becomes a 404.
  for (const [folder, drawn] of Object.entries({ pictures: draw, guide: drawGuide }))
    app.get<{ Params: { name: string } }>(`/${folder}/:name`, (request, reply) => {
      const svg = drawn(request.params.name.replace('.svg', ''));
      return svg
        ? reply.type('image/svg+xml').header('cache-control', 'public, max-age=3600').send(svg)
        : reply.code(404).send({ error: 'There is no such picture.' });
    });
};
