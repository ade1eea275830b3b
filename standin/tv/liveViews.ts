/*
 * Decides which page may look through a TV box and streams to each page what it should show. A
 * request to /webrtc/session is checked against the account's permissions, becomes a viewer and is
 * passed to open, which either makes it the box's holder or tells it who is in the way. After
 * that, changes to the box and calls reach the page through the same event stream until the
 * browser drops the connection. The two collections must be kept apart: a box has at most one
 * holder, while viewers also contains the pages that were refused or replaced.
 */
import type { FastifyInstance } from 'fastify';

import type { Service } from '../service';
import { accountFor, isAllowed } from '../world/people';
import type { Link } from '../world/records';
import { scriptTag } from './serve';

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

/** One at a time looks through a TV box, and nobody during a call. */
export class LiveViews {
  /**
   * Keyed by box id. Setting an entry replaces the former holder, which is what keeps it to one
   * per box.
   */
  private readonly holders = new Map<string, Viewer>();
  private readonly viewers = new Set<Viewer>();

  constructor(private readonly service: Service) {}

  /**
   * The viewer is registered before any check, so a page that gets "busy" still receives what say
   * sends to the box. A call comes first, and takesFrom can't get past it. Otherwise takesFrom has
   * to name the present holder: if viewer-3 holds the box, a page that sends "viewer-3" takes
   * over, but one that sends "viewer-2", read from an older answer, is told "busy" with the new
   * senderId.
   */
  open(viewer: Viewer, takesFrom: string) {
    this.viewers.add(viewer);
    const { tvs } = this.service;
    const call = tvs.callOn(viewer.box);
    if (call) {
      viewer.say({ type: 'busy', reason: call.autoConnect ? 'autoconnect' : 'video_call', activeId: call.withId });
      return;
    }
    const holder = this.holders.get(viewer.box);
    if (holder && holder.id !== takesFrom) {
      viewer.say({ type: 'busy', reason: holder.kind, activeId: holder.email, senderId: holder.id });
      return;
    }
    // The old holder is told while it can still be looked up; the next line overwrites its entry.
    // It stays among the viewers until its own connection closes.
    holder?.say({ type: 'forceHangUp', reason: viewer.kind, activeId: viewer.email });
    this.holders.set(viewer.box, viewer);
    if (viewer.kind === 'drop_in') viewer.say({ type: 'start', session: tvs.film(viewer.box, viewer.id) });
    else this.changed(viewer.box);
  }

  /** Who watches the TV sees it. */
  changed(box: string) {
    // Only a vantix holder gets pictures, since a drop_in page shows a video session instead. A
    // box that is offline or unknown gives "noframes".
    const holder = this.holders.get(box);
    if (holder?.kind !== 'vantix') return;
    const online = this.service.world.boxes.get(box)?.online;
    holder.say(online ? { type: 'picture', path: this.service.screens.pictureOf(box) } : { type: 'noframes' });
  }

  close(viewer: Viewer) {
    this.viewers.delete(viewer);
    // A replaced viewer closes later than its successor opened. Without this comparison its
    // closing would remove the new holder and end that one's turn.
    if (this.holders.get(viewer.box) !== viewer) return;
    this.holders.delete(viewer.box);
    this.service.tvs.film(viewer.box);
  }

  /** A call takes the TV. */
  interrupt(box: string, reason: string, activeId: string) {
    const holder = this.holders.get(box);
    if (!holder) return;
    // Removed first, so that when the page then closes its stream, close finds another state and
    // doesn't call film a second time.
    this.holders.delete(box);
    this.service.tvs.film(box);
    holder.say({ type: 'hangUp', reason, activeId });
  }

  /** Has every page that is about a TV box say something to its app. */
  say(box: string, message: Message) {
    for (const viewer of this.viewers) if (viewer.box === box) viewer.say(message);
  }
}

const page = `<!doctype html><html lang="en"><title>Live View</title>
<style>body{margin:0;height:100vh;background:#000}img,video{width:100%;height:100%;object-fit:contain!important}</style><body>${scriptTag('lookIn')}`;

/**
 * Counts up for as long as the process runs, giving viewer-1, viewer-2 and so on. The ids have to
 * differ, because takesFrom names a holder by them.
 */
let opened = 0;

/** The app server's page that shows what a TV box sees. */
export const serveLiveView = (app: FastifyInstance, service: Service) => {
  app.get('/webrtc', (_request, reply) => reply.type('text/html; charset=utf-8').send(page));

  app.get<{ Querystring: Record<'box' | 'token' | 'kind' | 'takesFrom', string> }>(
    '/webrtc/session',
    (request, reply) => {
      const { box, token, kind, takesFrom } = request.query;
      const account = accountFor(service.world, service.sessions.emailOf(token) ?? '');
      const roomId = service.world.boxes.get(box)?.room_id ?? '';
      // Both kinds need control_tv, and drop_in needs its own permission on top. A link with
      // control_tv alone may open the vantix view but gets a 403 for drop_in.
      const mayLook = ({ permissions }: Link) => permissions.control_tv && (kind !== 'drop_in' || permissions.drop_in);
      if (!account || !isAllowed(service.world, account, roomId, mayLook)) return reply.code(403).send();
      // From here on Fastify leaves the response to this code, which keeps it open as an event
      // stream. The 403 has to be sent before this point.
      reply.hijack();
      reply.raw.writeHead(200, { 'content-type': 'text/event-stream', 'cache-control': 'no-cache' });
      // An event ends at the blank line. JSON.stringify escapes line breaks inside texts, so a
      // message can't break apart into two events.
      const say = (message: Message) => void reply.raw.write(`data: ${JSON.stringify(message)}\n\n`);
      const viewer = { id: `viewer-${(opened += 1)}`, box, email: account.email, kind, say };
      service.liveViews.open(viewer, takesFrom);
      request.raw.on('close', () => service.liveViews.close(viewer));
      return undefined;
    },
  );
};
