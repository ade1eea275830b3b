/*
 * Plays the resident's phone while a relative looks at it or steers it, and serves the page on
 * which both meet. Phones keeps two maps in memory: the phone of each resident, and what each TV
 * box was last told about it. A session starts with ring, goes on with answer, and ends through
 * answer, a "cancelled" status or a "stop" from the TV's controls. Messages from the apps come in
 * through heard, which finds the resident or the box by the room's name and then has the TVs
 * refreshed, so that they show the new state.
 */
import type { FastifyInstance } from 'fastify';

import { userChannel } from '../events';
import { later } from '../outlive';
import type { Service } from '../service';
import { fullName } from '../world/people';
import type { Account, Box, Resident } from '../world/records';
import type { Command } from './screens';

const RINGS_AFTER = 1000;
/**
 * The link's uuid is appended to this when sending and cut off again in heard. Both directions
 * rely on the same prefix.
 */
const ROOM = 'resident_relative_channel_';

/** A resident's phone, which a relative may see and steer. */
interface Phone {
  /** The relative's link, which names the room that both speak in. */
  uuid: string;
  /**
   * An ended or declined phone has no state of its own; its entry is deleted.
   */
  state: 'ringing' | 'shared';
}

/** What the TV box hears for the phone beside it. */
interface Steering {
  session: string;
  input: string;
}

export class Phones {
  /**
   * Keyed by resident id, so a resident has one phone and a new ring replaces the earlier entry.
   * The steering map goes by box id instead.
   */
  private readonly phones = new Map<string, Phone>();
  private readonly steering = new Map<string, Steering>();

  constructor(private readonly service: Service) {}

  reset() {
    this.phones.clear();
    this.steering.clear();
  }

  of = (resident: Resident) => this.phones.get(resident.id);
  steeringOf = (box: Box) => this.steering.get(box.id);

  /**
   * Falls back step by step: the full name, then the email if the name is empty, and "Somebody" if
   * the link or its account can't be found.
   */
  nameOf(uuid: string) {
    const { links, accounts } = this.service.world;
    const account = accounts.get(links.get(uuid)?.account_id);
    return account ? fullName(account) || account.email : 'Somebody';
  }

  private residentOf = (uuid: string) =>
    this.service.world.residents.get(this.service.world.links.get(uuid)?.resident_id);

  /**
   * An unknown link is passed over silently. The payload is spread last, so a field in it with the
   * name facility_id or senderId would replace the one set here.
   */
  say(uuid: string, type: string, payload: Record<string, unknown>) {
    const resident = this.residentOf(uuid);
    if (resident)
      this.service.send([ROOM + uuid], type, {
        facility_id: resident.community_id,
        senderId: `phone_${resident.id}`,
        ...payload,
      });
  }

  private tell = (uuid: string, status: string, more: object = {}) =>
    this.say(uuid, 'RESIDENT_RELATIVE_SS_STATUS', { status, ...more });

  /** A relative would like to see the phone. */
  ring(uuid: string) {
    const resident = this.residentOf(uuid);
    if (!resident) return;
    this.phones.set(resident.id, { uuid, state: 'ringing' });
    // The relative's app hears "received" a second after the ring, as if a real phone had needed
    // that time to react.
    later(this.service, RINGS_AFTER, () => this.tell(uuid, 'received'));
  }

  /** The resident would like a relative to see it. */
  ask(resident: Resident, account: Account) {
    const uuid = this.service.world.links.find({ resident_id: resident.id, account_id: account.id })?.id;
    this.service.send([userChannel(account.id)], 'RESIDENT_RELATIVE_SS', { facility_id: resident.community_id, uuid });
  }

  /**
   * Ignored when no phone is ringing or shared for this resident. Joining keeps the uuid and
   * changes only the state, while any other answer deletes the entry. The relative can still be
   * told afterwards, because phone was read before the deletion. Only "joined" carries
   * featuresSupported.
   */
  answer(resident: Resident, status: 'joined' | 'declined' | 'ended') {
    const phone = this.phones.get(resident.id);
    if (!phone) return;
    if (status === 'joined') this.phones.set(resident.id, { ...phone, state: 'shared' });
    else this.phones.delete(resident.id);
    this.tell(phone.uuid, status, status === 'joined' ? { featuresSupported: { mouse: true } } : {});
  }

  heard(room: string, type: string, payload: Record<string, unknown>) {
    if (room.startsWith('vantix_') && type === 'control') {
      // The rest of the room's name is the box id: "vantix_b7" leads to box "b7". Such a message
      // then leaves the method at the next check, as its room doesn't start with ROOM.
      const box = this.service.world.boxes.get(room.slice('vantix_'.length));
      if (box) this.control(box, payload as unknown as Command);
    }
    if (!room.startsWith(ROOM)) return;
    const uuid = room.slice(ROOM.length);
    const resident = this.residentOf(uuid);
    // No real connection is negotiated. The page below sends an offer with a fixed text, and this
    // replies in kind, which is enough for it to show "Connected".
    if (type === 'offer') this.say(uuid, 'answer', { sdp: 'standin' });
    // Looks at the status whatever the message's type is, so a cancelled request takes the phone
    // away while it rings as well as later.
    if (resident && payload.status === 'cancelled') this.phones.delete(resident.id);
    this.service.tvs.refresh();
  }

  /**
   * Takes the orders a relative gives through the TV box. A session order and a control order each
   * replace one half of the steering and keep the other. For a box without an entry,
   * "phone_control" therefore stores the session "stop" with the new input, and a following
   * "phone_session" changes the session and keeps that input. Other commands change neither half
   * but still refresh the TVs.
   */
  control({ id, room_id }: Box, { command, data }: Command) {
    const resident = this.service.world.residents.find({ room_id });
    // Who has called for the phone has hung up.
    if (data === 'stop' && resident && this.of(resident)?.state === 'shared') this.phones.delete(resident.id);
    const { session, input } = this.steering.get(id) ?? { session: 'stop', input: '' };
    if (command === 'phone_session') this.steering.set(id, { session: String(data as string), input });
    else if (command === 'phone_control')
      this.steering.set(id, {
        session,
        input: JSON.stringify((data as { properties?: { payload?: unknown } }).properties?.payload),
      });
    this.service.tvs.refresh();
  }
}

/**
 * The script is loaded as a module, which browsers run only after the page is parsed. That is why
 * it can look up its elements at once.
 */
const page = `<!doctype html><html lang="en"><title>Phone</title>
<style>body{margin:0;height:100vh;display:flex;flex-direction:column;background:#1b1f22;color:#fff;font:18px Poppins,Arial,sans-serif;text-align:center}
#pad{flex:1;margin:16px;border-radius:20px;background:#084440;display:flex;align-items:center;justify-content:center;touch-action:none}
button{flex:1;height:52px;margin:0 8px 16px;border:0;border-radius:6px;font:inherit;background:#b7eae8;color:#032522}#end{background:#fa8080}</style>
<p id="words">Waiting for the phone …</p><div id="pad">Touch here to move the pointer</div>
<div style="display:flex;padding:0 8px"><button id="share">Show the Phone</button><button id="end">End</button></div>
<script type="module" src="/screenshare/page.js"></script>`;

/**
 * Browser code kept as a string, so the compiler doesn't check it, and a backtick or an unescaped
 * ${ in it would break the string. The pad sends movements, not positions: pressing sends 0, 0
 * with LEFT, dragging sends rounded steps, and letting go sends NONE. A pointer that moves with no
 * button down sends nothing. Only the side that called makes the offer, so there is one per
 * session.
 */
const script = `const say = (type, payload) => {
  const text = JSON.stringify({ type, payload });
  if (window.ReactNativeWebView) ReactNativeWebView.postMessage(text); else parent.postMessage(text, '*');
};
const [words, pad, share, end] = ['words', 'pad', 'share', 'end'].map((id) => document.getElementById(id));
let shared = false;
share.onclick = () => {
  shared = !shared;
  share.textContent = shared ? 'Hide the Phone' : 'Show the Phone';
  say('isScreenshareEnabled', shared);
};
end.onclick = () => say('ended');
const mouse = (x, y, click) => say('mouse', { type: 'mouse', payload: { x, y, click, scroll: null } });
pad.onpointerdown = () => mouse(0, 0, 'LEFT');
pad.onpointerup = () => mouse(0, 0, 'NONE');
pad.onpointermove = ({ movementX, movementY, buttons }) => buttons && mouse(Math.round(movementX), Math.round(movementY), 'LEFT');
addEventListener('message', ({ data }) => {
  if (data?.type === 'call_type') words.textContent = data.payload.outgoing ? 'You called.' : 'You were called.';
  if (data?.type === 'call_type' && data.payload.outgoing) say('offer', { sdp: 'standin' });
  if (data?.type === 'answer') words.textContent = 'Connected';
});
`;

/** The app server's page on which the two sides of a Control Phone session meet. */
export const serveSharedScreen = (app: FastifyInstance) => {
  // Both answers are fixed strings without any data of a resident; what is particular to a session
  // comes later, in messages from the app around the page.
  app.get('/screenshare', (_request, reply) => reply.type('text/html; charset=utf-8').send(page));
  app.get('/screenshare/page.js', (_request, reply) => reply.type('text/javascript; charset=utf-8').send(script));
};
