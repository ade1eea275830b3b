/*
 * Shows the view of a TV box in a page that an app embeds, and lets one viewer at a time hold each
 * box. The page waits for its settings, opens an event stream to /webrtc/session and passes what
 * it hears on to the app, except "start", on which it shows the picture. The route checks the
 * account, then hands a viewer to LiveViews, which answers "start" or "busy". A closed connection
 * takes the viewer out again and frees the box if that viewer held it.
 */
import type { FastifyInstance } from 'fastify';
import { reach } from './http/reach';
import type { Service } from './service';
import { accountFor } from './world/people';

interface Message {
  type: string;
  [field: string]: unknown;
}

/** A page that shows a TV box, or waits until it may. */
interface Viewer {
  id: string;
  box: string;
  email: string;
  kind: string;
  say: (message: Message) => void;
}

/** One at a time looks through a TV box. */
export class LiveViews {
  private readonly holders = new Map<string, Viewer>();
  /**
   * Also keeps viewers that were told "busy" or to hang up, until their connection closes, so
   * messages about the box still reach them.
   */
  private readonly viewers = new Set<Viewer>();

  open(viewer: Viewer, takesFrom: string) {
    this.viewers.add(viewer);
    const holder = this.holders.get(viewer.box);
    // If viewer-1 holds the box, a newcomer is told "busy" with viewer-1 as senderId. A retry that
    // names viewer-1 takes over, unless someone else has become the holder meanwhile.
    if (holder && holder.id !== takesFrom) {
      viewer.say({ type: 'busy', reason: holder.kind, activeId: holder.email, senderId: holder.id });
      return;
    }
    holder?.say({ type: 'forceHangUp', reason: viewer.kind, activeId: viewer.email });
    this.holders.set(viewer.box, viewer);
    viewer.say({ type: 'start' });
  }

  close(viewer: Viewer) {
    this.viewers.delete(viewer);
    // A replaced viewer often closes after its successor has started. Without this comparison it
    // would take the box from the new holder.
    if (this.holders.get(viewer.box) === viewer) this.holders.delete(viewer.box);
  }

  /** Has every page that is about a TV box say something to its app. */
  say(box: string, message: Message) {
    for (const viewer of this.viewers) if (viewer.box === box) viewer.say(message);
  }
}

// It takes its settings and orders from the app around it, and tells it how the session goes.
const page = `<!doctype html><html lang="en"><title>Live View</title>
<style>body{margin:0;height:100vh;background:#000}img{width:100%;height:100%;object-fit:contain}</style><body>
<script>
  const app = window.ReactNativeWebView ?? { postMessage: (text) => parent.postMessage(text, '*') };
  const say = (message) => app.postMessage(JSON.stringify(message));
  let config;
  let line;
  function close() {
    line?.close();
    document.body.replaceChildren();
  }
  function show() {
    const picture = new Image();
    picture.src = '/pictures/photo-living-room.svg';
    picture.onload = () => {
      document.body.replaceChildren(picture);
      say({ type: 'is_loading', payload: false });
      say({ type: 'track_added' });
    };
  }
  function open(takesFrom = '') {
    close();
    say({ type: 'is_loading', payload: true });
    const { peer_id: box, auth_token: token, connectionType } = config;
    const kind = connectionType === 'dropIn' ? 'drop_in' : 'vantix';
    line = new EventSource('/webrtc/session?' + new URLSearchParams({ box, token, kind, takesFrom }));
    line.onmessage = ({ data }) => {
      const message = JSON.parse(data);
      if (message.type === 'start') show();
      else say(message);
    };
    line.onerror = () => {
      close();
      say({ type: 'unmount', payload: { reason: 'network_lost' } });
    };
  }
  addEventListener('message', ({ data }) => {
    if (data?.peer_id) {
      config = data;
      open();
    } else if (data?.type === 'hangUp') close();
    else if (data?.type === 'retry') open(data.activeSenderId);
  });
</script>`;

/**
 * Counts up for as long as the process runs, so an id never comes to mean a later viewer.
 */
let opened = 0;

/** The app server's page that shows what a TV box sees. */
export const serveLiveView = (app: FastifyInstance, service: Service) => {
  app.get('/webrtc', (_request, reply) => reply.type('text/html; charset=utf-8').send(page));

  app.get<{ Querystring: Record<'box' | 'token' | 'kind' | 'takesFrom', string> }>('/webrtc/session', (request, reply) => {
    const { box, token, kind, takesFrom } = request.query;
    const account = accountFor(service.world, service.sessions.emailOf(token) ?? '');
    // A box that doesn't exist and one that the account may not see get the same answer.
    if (!account || !reach.switch_id?.(service.world, account, box)) return reply.code(403).send();
    // From here on the stream is written by hand, and Fastify must not send an answer of its own
    // when the handler returns.
    reply.hijack();
    reply.raw.writeHead(200, { 'content-type': 'text/event-stream', 'cache-control': 'no-cache' });
    // The empty line ends an event. JSON escapes line breaks within texts, so a message always
    // fits on its one data line.
    const say = (message: Message) => void reply.raw.write(`data: ${JSON.stringify(message)}\n\n`);
    const viewer = { id: `viewer-${(opened += 1)}`, box, email: account.email, kind, say };
    service.liveViews.open(viewer, takesFrom);
    request.raw.on('close', () => service.liveViews.close(viewer));
    return undefined;
  });
};
