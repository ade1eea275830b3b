import type { AddressInfo } from 'node:net';

import multipart from '@fastify/multipart';
import Fastify from 'fastify';

import { speakChat } from './chatEvents';
import { standinControl } from './control/client';
import { addFaults, type Fault, joiningFault, withFaults } from './control/faults';
import { addControlRoutes } from './control/routes';
import { addRoutes } from './http/answer';
import { Codes } from './http/codes';
import { Media } from './http/media';
import { servePages } from './http/pages';
import { Sessions } from './http/sessions';
import { serveWebApp } from './http/webApp';
import { servePictures } from './pictures/pictures';
import { runDueReminders } from './reminderRuns';
import { routes } from './routes';
import type { Letter, Service } from './service';
import { openSocket } from './socket';
import { serveLiveView } from './tv/liveViews';
import { serveSharedScreen } from './tv/phones';
import { servePicture } from './tv/screens';
import { serveTv } from './tv/serve';
import { setClock } from './world/clock';
import { scenarios, type ScenarioName } from './world/scenarios';

interface StandinOptions {
  /** Absent: any free port. */
  port?: number;
  scenario?: ScenarioName;
  /** When it begins there, as `setClock` reads it. Absent: now. */
  startAt?: string;
  code?: string;
  /** The folder of the built web app. */
  webApp?: string;
  /** Where sign-ins are kept, so that they outlive a restart. Absent: in memory. */
  sessionsFile?: string;
  /** Called for each letter and text message that the service would send. */
  onLetter?: (letter: Letter) => void;
}

const readBody = (read: () => unknown, done: (error: Error | null, body?: unknown) => void) => {
  try {
    done(null, read());
  } catch (error) {
    done(Object.assign(error as Error, { statusCode: 400 }));
  }
};

export const startStandin = async ({
  port = 0,
  scenario = 'roads',
  startAt,
  code = '246810',
  webApp = 'dist',
  sessionsFile,
  onLetter,
}: StandinOptions = {}) => {
  const app = Fastify({
    routerOptions: { ignoreTrailingSlash: true },
    bodyLimit: 10_000_000,
    forceCloseConnections: true,
  });
  setClock(startAt);
  const mailbox: Letter[] = [];
  const service = {
    world: scenarios[scenario](),
    scenario,
    code,
    url: '',
    sessions: new Sessions(sessionsFile),
    codes: new Codes(),
    links: new Map(),
    media: new Media(),
    mailbox,
    requests: [],
    post: (letter: Letter) => {
      mailbox.push(letter);
      onLetter?.(letter);
    },
    send: () => {},
    push: () => {},
    // The sockets bring the TVs along.
  } as unknown as Service;

  app.addHook('onRequest', async (request, reply) => {
    if (request.url.startsWith('/standin')) return;
    reply.header('access-control-allow-origin', '*');
    if (request.method !== 'OPTIONS') return;
    await reply
      .headers({
        'access-control-allow-methods': 'GET, POST, PUT, DELETE',
        'access-control-allow-headers': 'authorization, content-type, user-agent',
      })
      .code(204)
      .send();
  });
  app.addHook('onResponse', async ({ method }) => {
    if (method === 'GET') return;
    service.tvs.refresh();
    sockets.checkRooms();
  });
  const faults: Fault[] = [];
  addFaults(app, service, faults);
  await app.register(multipart);
  // Requests without a body still name its type.
  app.removeContentTypeParser('application/json');
  app.addContentTypeParser('application/json', { parseAs: 'string' }, (_request, text, done) =>
    readBody(() => JSON.parse(String(text || '{}')), done),
  );
  app.addContentTypeParser('application/x-www-form-urlencoded', { parseAs: 'string' }, (_request, text, done) =>
    readBody(() => Object.fromEntries(new URLSearchParams(String(text))), done),
  );
  addRoutes(app, service, routes);
  service.media.serve(app);
  servePictures(app);
  servePages(app);
  serveTv(app, service);
  servePicture(app, service);
  serveSharedScreen(app);
  serveLiveView(app, service);
  await serveWebApp(app, webApp);

  const sockets = openSocket(app.server, service, withFaults(faults, speakChat), joiningFault(faults));
  const orders = addControlRoutes(app, service, sockets, faults);
  await app.listen({ port, host: '127.0.0.1' });
  service.url = `http://127.0.0.1:${(app.server.address() as AddressInfo).port}`;

  const ticking = setInterval(() => runDueReminders(service), 1000);

  return {
    url: service.url,
    control: standinControl(service.url, orders),
    close: async () => {
      clearInterval(ticking);
      const closed = sockets.io.close();
      // Browsers open connections in store, and a server waits a minute for the first word on them.
      app.server.closeAllConnections();
      await closed;
      await app.close();
    },
  };
};
