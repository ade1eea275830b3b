import type { FastifyInstance } from 'fastify';
import { faces } from './faces';
import { portrait } from './portrait';
import { drawScene, scenes } from './scenes';

/** The address of a drawn picture: a person's, a community's, or a photo that someone sent. */
export const pictureOf = (name: string) => {
  const key = name.toLowerCase().replace(/[^a-z]+/g, '-');
  return key in faces || key in scenes ? `/pictures/${key}.svg` : '';
};

const draw = (key: string) => {
  const [face, scene] = [faces[key], scenes[key]];
  return face ? portrait(face) : scene && drawScene(scene);
};

export const servePictures = (app: FastifyInstance) => {
  app.get<{ Params: { name: string } }>('/pictures/:name', (request, reply) => {
    const svg = draw(request.params.name.replace('.svg', ''));
    return svg
      ? reply.type('image/svg+xml').header('cache-control', 'public, max-age=3600').send(svg)
      : reply.code(404).send({ error: 'There is no such picture.' });
  });
};
