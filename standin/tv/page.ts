/*
 * Plays a TV in a browser tab, with its picture, its remote and its panels. The server sends the
 * whole state over a socket, and the page redraws itself from that; a button only emits an order
 * and changes nothing here until the next state arrives. Besides the elements, the page remembers
 * the call it has joined, the session it is being filmed for, the panels it drew last and the
 * chimes it has played. The call and the filming share the element for the TV's own picture, which
 * is why the state handler's order of steps matters.
 */
import { io } from 'socket.io-client';

import type { Publishing } from '../../src/platform/videoSession.types';
import type { Connection } from '../../src/platform/webVideo/connection.types';
import { connectLocally } from '../../src/platform/webVideo/local';
import { openCamera, type OpenVideo } from '../../src/platform/webVideo/ownMedia';
import type { TvOrder, TvState } from './tvs';

type Call = NonNullable<TvState['call']>;

const place = (id: string) => document.getElementById(id)!;
/**
 * The order of the ids must match the names on the left. The cast hides a mix-up from the
 * compiler, and an id that isn't in the page would only fail when it is first used.
 */
const [far, own, words, remote, panels] = ['far', 'own', 'words', 'remote', 'panels'].map(place) as [
  HTMLElement,
  HTMLElement,
  HTMLElement,
  HTMLElement,
  HTMLElement,
];
const box = new URLSearchParams(location.search).get('box') ?? '';
const socket = io('/tv', { auth: { box }, transports: ['websocket'] });
const order = (wanted: TvOrder) => socket.emit('order', wanted);

/** A computer without a camera sends a drawn picture that moves. */
const openPicture: OpenVideo = (settings) =>
  openCamera(settings).catch(() => {
    const canvas = document.createElement('canvas');
    Object.assign(canvas, { width: 640, height: 360 });
    const pen = canvas.getContext('2d')!;
    // The first call passes no time and draws at 0; after that requestAnimationFrame passes its
    // own timestamp in milliseconds.
    const draw = (time = 0) => {
      pen.fillStyle = '#b7eae8';
      pen.fillRect(0, 0, 640, 360);
      pen.fillStyle = '#084440';
      pen.beginPath();
      // The sine moves the center between x = 200 and x = 440. With a radius of 60 the circle
      // covers 140 to 500 at most and stays inside the 640 pixels. An end angle of 7 is more than
      // a full turn of about 6.28, so the circle is closed.
      pen.arc(320 + 120 * Math.sin(time / 500), 180, 60, 0, 7);
      pen.fill();
      requestAnimationFrame(draw);
    };
    draw();
    return canvas.captureStream(15).getVideoTracks()[0]!;
  });

/**
 * The id tells whether a new state is still about the same call, and update lets the camera go on
 * or off without joining again.
 */
let session: { id: string; connection: Connection; update(settings: Publishing): void } | undefined;
const camera = {
  hasCamera: true,
  publishAudio: true,
  cameraPosition: 'front',
  resolution: '1280x720',
  frameRate: 30,
} as const;
/**
 * Only the camera follows the call's state. Sound, size and frame rate stay as they are in camera.
 */
const settingsOf = ({ cameraOn }: Call): Publishing => ({ ...camera, publishVideo: cameraOn });

function join(call: Call) {
  const connection = connectLocally(
    call.session,
    {
      onStream: ({ id }) => void connection.play(far, id, { subscribeToVideo: true }),
      onStreamEnded: () => far.replaceChildren(),
    },
    openPicture,
  );
  // A broadcast is only watched, so nothing is published. The empty function lets the state
  // handler call update without asking what kind of call it is.
  const update = call.broadcast ? () => {} : connection.publish(own, settingsOf(call), {}).update;
  session = { id: call.id, connection, update };
}

let filming: { id: string; connection: Connection } | undefined;

function film(key: TvState['filming']) {
  // State messages come for many reasons. The same session id, or none both times, means nothing
  // has changed, and the running connection is left alone.
  if (filming?.id === key?.session_id) return;
  filming?.connection.leave();
  filming = undefined;
  // During a call this element shows the call's own picture, so it is emptied only when no call
  // has been joined.
  if (!session) own.replaceChildren();
  if (!key) return;
  const connection = connectLocally({ ...key, token: `${key.token}:tv` }, {}, openPicture);
  connection.publish(own, { ...camera, publishVideo: true }, {});
  filming = { id: key.session_id, connection };
}

function leave() {
  session?.connection.leave();
  session = undefined;
  far.replaceChildren();
  own.replaceChildren();
}

/**
 * The fields are set as properties, not attributes, hence className and onclick. They go in before
 * the children, because setting textContent afterwards would remove them. Text from the server
 * passed as textContent is shown as text and isn't read as HTML.
 */
function element(tag: string, fields: object, ...children: Node[]) {
  const made = Object.assign(document.createElement(tag), fields);
  made.append(...children);
  return made;
}

function button(title: string, wanted: TvOrder, kind = '') {
  return element('button', { textContent: title, className: kind, onclick: () => order(wanted) });
}

/**
 * The order of the cases counts. A broadcast is handled before ongoing, so it offers nothing but
 * Close even while it runs. In an ongoing call a request for the camera replaces the on/off button
 * with Allow Video and Not Now, so there is never a choice of both. What remains at the end is an
 * incoming call that still rings.
 */
const buttonsFor = ({ call, people }: TvState) => {
  if (!call) return people.map(({ id, name }) => button(`Call ${name}`, { do: 'call', to: id }));
  if (call.broadcast) return [button('Close', { do: 'hangUp' }, 'end')];
  if (call.ongoing) {
    return [
      button('Hang Up', { do: 'hangUp' }, 'end'),
      ...(call.cameraAsked
        ? [button('Allow Video', { do: 'camera', on: true }), button('Not Now', { do: 'camera', on: false }, 'quiet')]
        : []),
      ...(call.cameraAsked
        ? []
        : [button(call.cameraOn ? 'Camera Off' : 'Camera On', { do: 'camera', on: !call.cameraOn }, 'quiet')]),
      button('No Network for 1 Second', { do: 'loseNetwork', seconds: 1 }, 'quiet'),
      button('No Network for 3 Seconds', { do: 'loseNetwork', seconds: 3 }, 'quiet'),
    ];
  }
  if (call.outgoing) return [button('Cancel', { do: 'hangUp' }, 'end')];
  return [
    button('Answer', { do: 'answer' }),
    button('Decline', { do: 'decline' }, 'end'),
    button('On Another Call', { do: 'refuse', status: 'busyonanothercall' }, 'quiet'),
    button('TV Is Busy', { do: 'refuse', status: 'busysystem' }, 'quiet'),
  ];
};

/**
 * Being offline outranks everything, even a call. An ongoing call without a camera request gives
 * an empty first entry, which the state handler filters out, so only the volume line is drawn.
 */
const wordsFor = ({ call, box: { resident, room, online }, volume }: TvState) => {
  if (!online) return ['This TV is offline.'];
  if (!call) return [`${resident}’s TV, ${room}`, `Volume ${volume}`];
  if (call.broadcast) return [call.name];
  if (call.ongoing) return [call.cameraAsked ? `${call.name} would like to see you.` : '', `Volume ${volume}`];
  return [
    call.outgoing
      ? `Calling ${call.name} …`
      : `${call.name} is calling${call.autoConnect ? ' and will be connected' : ''}.`,
  ];
};

const heard = new Set<string>();

/** Browsers keep silent until somebody has pressed something on the page. */
function chime(id: string) {
  // A panel keeps its chime id for as long as it is shown, and any change to the panels draws them
  // all again. Remembering the id makes it sound once per page load.
  if (heard.has(id)) return;
  heard.add(id);
  const audio = new AudioContext();
  // The 880 Hz tone starts at once and the 660 Hz tone 0.4 seconds later. Each lasts 0.8 seconds,
  // so they overlap for 0.4 and the chime is over after 1.2.
  for (const [index, frequency] of [880, 660].entries()) {
    const tone = Object.assign(audio.createOscillator(), { type: 'sine' });
    const volume = audio.createGain();
    const start = audio.currentTime + index * 0.4;
    tone.frequency.value = frequency;
    volume.gain.setValueAtTime(0.3, start);
    // An exponential ramp can't go to zero, so it ends at 0.001, which is practically silent. It
    // starts from the value set on the line before.
    volume.gain.exponentialRampToValueAtTime(0.001, start + 0.8);
    tone.connect(volume).connect(audio.destination);
    tone.start(start);
    tone.stop(start + 0.8);
  }
}

/** Staff may have typed anything as an address: only pages open. */
const link = ({ text: textContent, address }: { text: string; address: string }) =>
  /^(https?:\/\/|\/(?!\/))/i.test(address)
    ? element('a', { textContent, href: address, target: '_blank', rel: 'noreferrer' })
    : element('span', { textContent });

let drawn = '';

/** Drawn anew only when something is different, so that nobody loses what they type. */
function drawPanels(state: TvState) {
  // Panels contain a text field, and replacing them would empty it. The comparison covers the
  // panels alone, so a change of volume or call leaves them untouched.
  if (drawn === JSON.stringify(state.panels)) return;
  drawn = JSON.stringify(state.panels);
  const sections = state.panels.map(({ title, lines = [], pictures = [], links = [], ask, buttons }) => {
    // The field is made for every panel but placed on the page only if the panel asks something.
    // That way press can read its value in both cases.
    const typed = Object.assign(document.createElement('input'), { placeholder: ask ?? '', ariaLabel: ask ?? '' });
    const press = (name: string) => {
      order({ do: 'press', panel: title, button: name, typed: typed.value });
      typed.value = '';
    };
    return element(
      'section',
      {},
      element('h2', { textContent: title }),
      ...lines.map((textContent) => element('p', { textContent })),
      ...pictures.map((src) => element('img', { src, alt: '' })),
      ...links.map((one) => element('p', {}, link(one))),
      ...(ask ? [typed] : []),
      ...buttons.map((name) => element('button', { textContent: name, onclick: () => press(name) })),
    );
  });
  panels.replaceChildren(...sections);
  for (const panel of state.panels) if (panel.chime) chime(panel.chime);
}

socket.on('state', (state: TvState) => {
  const { call } = state;
  // Covers a call that has ended as well as one replaced by another. It must run first: the lines
  // below join only when no session is left.
  if (session && session.id !== call?.id) leave();
  // An ongoing call stops the filming. This comes before join, because film may empty the element
  // into which join then publishes the TV's own picture.
  film(call?.ongoing ? undefined : state.filming);
  if (call?.ongoing && !session) join(call);
  else if (call) session?.update(settingsOf(call));
  words.replaceChildren(
    ...(call && !call.ongoing && call.picture ? [Object.assign(new Image(), { src: call.picture })] : []),
    ...wordsFor(state)
      .filter(Boolean)
      .map((text) => Object.assign(document.createElement('div'), { textContent: text })),
  );
  // Unlike the panels, the remote's buttons are made anew with each state. They hold nothing that
  // could be lost.
  remote.replaceChildren(...buttonsFor(state));
  drawPanels(state);
});
