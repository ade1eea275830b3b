import { existsSync } from 'node:fs';
import { join, resolve } from 'node:path';

import fastifyStatic from '@fastify/static';
import type { FastifyInstance } from 'fastify';

import { pageHeaders } from './pageHeaders';

const NO_BUILD = 'There is no web build yet. Run "npm run build:web", then load this page again.';
const HASHED = /[.-][0-9a-f]{32}\./;
const FILE = /\.\w+$/;

/** The built app, with the compressed files that the build leaves beside the others. */
export const serveWebApp = async (app: FastifyInstance, folder: string) => {
  const root = resolve(folder);
  await app.register(fastifyStatic, {
    root,
    preCompressed: true,
    cacheControl: false,
    setHeaders: (reply, path) => {
      reply.setHeader('cache-control', HASHED.test(path) ? 'public, max-age=31536000, immutable' : 'no-cache');
      for (const [name, value] of Object.entries(pageHeaders)) reply.setHeader(name, value);
    },
  });

  // The app's own page paths all get the start page, from which it finds its screen.
  app.setNotFoundHandler((request, reply) => {
    const path = request.url.split('?')[0] ?? '/';
    if (request.method !== 'GET' || FILE.test(path))
      return reply.code(404).send({ error: `There is no ${request.method} ${path}.` });
    return existsSync(join(root, 'index.html'))
      ? reply.sendFile('index.html')
      : reply.code(503).type('text/plain; charset=utf-8').send(NO_BUILD);
  });
};
