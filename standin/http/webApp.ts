import fastifyStatic from '@fastify/static';
import type { FastifyInstance } from 'fastify';
import { existsSync, readFileSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { gzipSync } from 'node:zlib';

const NO_BUILD = 'There is no web build yet. Run "npm run build:web", then load this page again.';
const COMPRESSED = /\.(js|json|css|html|svg)$/;
const HASHED = /-[0-9a-f]{32}\.|\.[0-9a-f]{32}\./;
const FOREVER = 'public, max-age=31536000, immutable';

/** The built app. Its own page paths all answer with the start page, from which the app finds its screen. */
export const serveWebApp = async (app: FastifyInstance, folder: string) => {
  const root = resolve(folder);
  const zipped = new Map<string, Buffer>();
  const cacheControl = (path: string) => (HASHED.test(path) ? FOREVER : 'no-cache');

  if (existsSync(root)) {
    await app.register(fastifyStatic, { root, serve: false, setHeaders: (reply, path) => void reply.setHeader('cache-control', cacheControl(path)) });
  }

  app.setNotFoundHandler((request, reply) => {
    const path = decodeURIComponent(request.url.split('?')[0] ?? '/');
    if (request.method !== 'GET') return reply.code(404).send({ error: `There is no ${request.method} ${path}.` });
    if (!existsSync(join(root, 'index.html'))) return reply.code(503).type('text/plain; charset=utf-8').send(NO_BUILD);

    const isFile = /\.\w+$/.test(path) && !path.includes('..');
    const name = isFile ? path.slice(1) : 'index.html';
    const file = join(root, name);
    if (!existsSync(file)) return reply.code(404).send({ error: `There is no ${path}.` });
    if (!COMPRESSED.test(name) || !request.headers['accept-encoding']?.includes('gzip')) return reply.sendFile(name);

    const bytes = zipped.get(file) ?? gzipSync(readFileSync(file));
    if (HASHED.test(name)) zipped.set(file, bytes);
    return reply
      .headers({ 'content-encoding': 'gzip', vary: 'accept-encoding', 'cache-control': cacheControl(name) })
      .type(TYPES[name.split('.').at(-1) ?? ''] ?? 'application/octet-stream')
      .send(bytes);
  });
};

const TYPES: Record<string, string> = {
  js: 'text/javascript; charset=utf-8',
  json: 'application/json; charset=utf-8',
  css: 'text/css; charset=utf-8',
  html: 'text/html; charset=utf-8',
  svg: 'image/svg+xml',
};
