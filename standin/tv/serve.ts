/*
 * Serves the web pages on which a person plays a resident's TV, and the scripts they run. /tv
 * lists the TVs or, with a box in the query, gives an almost empty page whose script fills it.
 * That script and its imports come from /tv/scripts, where the TypeScript sources are turned into
 * JavaScript at each request, so there is no build step. The addresses there mirror the source
 * tree, which lets relative imports between the scripts work unchanged.
 */
import { readFile } from 'node:fs/promises';
import { resolve } from 'node:path';

import type { FastifyInstance } from 'fastify';

import { htmlPage } from '../http/pages';
import type { Service } from '../service';

const SOCKET = 'node_modules/socket.io-client/dist/socket.io.esm.min.js';
/** What the pages run: their own scripts, and the app's code for calls between pages. */
const SCRIPTS = [
  'standin/tv/page',
  'standin/tv/lookIn',
  'src/platform/webVideo/local',
  'src/platform/webVideo/ownMedia',
];

/**
 * Script names and the socket client's path are both resolved from here, two folders up.
 */
const ROOT = resolve(__dirname, '../..');

/**
 * Loads the compiler only when a script is first asked for. Each file is converted by itself:
 * types are dropped without being checked, and imports stay as they are for the browser to follow.
 */
const toBrowser = async (file: string) => {
  const { default: typescript } = await import('typescript');
  const { ModuleKind, ScriptTarget } = typescript;
  const source = await readFile(resolve(ROOT, `${file}.ts`), 'utf8');
  return typescript.transpileModule(source, {
    compilerOptions: { target: ScriptTarget.ES2022, module: ModuleKind.ESNext },
  }).outputText;
};

/**
 * The import map has to stand before the module script, because a browser can't resolve the bare
 * name "socket.io-client" without it.
 */
export const scriptTag = (name: 'page' | 'lookIn') =>
  `<script type="importmap">{"imports":{"socket.io-client":"/tv/scripts/socket.io-client"}}</script>
<script type="module" src="/tv/scripts/standin/tv/${name}"></script>`;

/**
 * The words are positioned so that they are painted above the far video, which fills the whole
 * screen behind them.
 */
const style = `
main{max-width:960px}
#tv{position:relative;aspect-ratio:16/9;border:12px solid #1b1f22;border-radius:16px;background:#032522;color:#fff;overflow:hidden;display:flex;flex-direction:column;align-items:center;justify-content:center;gap:16px;text-align:center;font-size:24px}
#tv img{width:160px;height:160px;border-radius:20px}
#far{position:absolute;inset:0}
#far video{object-fit:contain!important}
#own{position:absolute;right:16px;bottom:16px;width:20%;aspect-ratio:4/3;border-radius:12px;overflow:hidden}
#words{position:relative;text-shadow:0 0 8px #000}
#remote{display:flex;flex-wrap:wrap;gap:12px;margin:24px 0}
#panels{display:grid;grid-template-columns:repeat(auto-fill,minmax(280px,1fr));gap:16px}
section{background:#fff;border-radius:12px;padding:16px}
section h2{font-size:18px;margin:0}
section p{margin:8px 0;font-size:16px}
section img{max-width:100%;max-height:160px}
section input{box-sizing:border-box;width:100%;height:44px;margin:8px 0;font:inherit}
section button{margin:8px 8px 0 0!important}
:is(#remote,section) button{width:auto;min-width:160px;padding:0 20px;margin:0;font-size:16px;cursor:pointer}
#remote button.quiet{background:#f1e6e1;color:#292929}
#remote button.end{background:#fa8080;color:#220606}`;

/** The TVs of the residents, at /tv. */
export const serveTv = (app: FastifyInstance, service: Service) => {
  app.get<{ Params: { '*': string } }>('/tv/scripts/*', async (request, reply) => {
    const name = request.params['*'];
    // The name becomes a file path, so only listed names get that far. They carry no ".ts", just
    // like the imports that ask for them.
    if (name !== 'socket.io-client' && !SCRIPTS.includes(name))
      return reply.code(404).send({ error: 'No such script' });
    // The socket client is already JavaScript for browsers and goes out as it is.
    return reply
      .type('text/javascript; charset=utf-8')
      .send(name === 'socket.io-client' ? await readFile(resolve(ROOT, SOCKET), 'utf8') : await toBrowser(name));
  });

  app.get<{ Querystring: { box?: string } }>('/tv', (request, reply) => {
    // Boxes that stand in no room have no resident to play.
    const boxes = service.world.boxes.all().filter((box) => box.room_id !== '');
    const { box } = request.query;
    // With a single TV there is nothing to choose.
    if (!box && boxes.length === 1) return reply.redirect(`/tv?box=${boxes[0]?.id}`);
    const links = boxes.map(({ id, room_id, sub_room_id }) => {
      const resident = service.world.residents.find({ room_id })?.name ?? 'Nobody';
      return `<p><a href="/tv?box=${id}">${resident}, ${service.world.subRooms.get(sub_room_id)?.name ?? 'TV'}</a></p>`;
    });
    // The three inner parts of the TV, the remote and the panels start empty. The list of links
    // stops at 100.
    const body = box
      ? `<style>${style}</style><div id="tv"><div id="far"></div><div id="words"></div><div id="own"></div></div><div id="remote"></div><div id="panels"></div>
${scriptTag('page')}`
      : links.slice(0, 100).join('');
    return reply.type('text/html; charset=utf-8').send(htmlPage(box ? 'The resident’s TV' : 'Whose TV?', body));
  });
};
