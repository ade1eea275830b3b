import { io } from 'socket.io-client';

import type { FarStream, Receiving, SessionEvents, SessionKey, VideoStats } from '../videoSession.types';
import type { Connection } from './connection.types';
import { addVideo, openCamera, OwnMedia } from './ownMedia';

/** Another participant, by the name that it gave itself. */
type Peer = string;

/** What two participants tell each other. Only who publishes makes offers, so that they never cross. */
type Told = { offer: string; stream: FarStream } | { answer: string } | { hasVideo: boolean } | { ended: true };

interface Received {
  stream: FarStream;
  link: RTCPeerConnection;
  media: MediaStream;
}

/** On one machine the first addresses are enough, and they are there at once. */
const gathered = (link: RTCPeerConnection) =>
  new Promise<void>((done) => {
    link.onicegatheringstatechange = () => link.iceGatheringState === 'complete' && done();
    setTimeout(done, 1000);
  });

async function describe(link: RTCPeerConnection) {
  await link.setLocalDescription();
  await gathered(link);
  return link.localDescription?.sdp ?? '';
}

async function statsOf(link: RTCPeerConnection | undefined) {
  const records: VideoStats[] = [];
  (await link?.getStats())?.forEach((record: VideoStats) => records.push(record));
  return records;
}

/** Soon: two seconds without a picture end a call. */
const RETRY = 200;
const GIVE_UP = 60_000;

/**
 * A session between browser pages, without a provider. The local service passes on what they tell each other; the token
 * names its port, since the page may come from another one.
 */
export function connectLocally(
  { session_id, token }: SessionKey,
  events: SessionEvents,
  openVideo = openCamera,
): Connection {
  const socket = io(`${location.protocol}//${location.hostname}:${token.split(':')[1]}/video`, {
    transports: ['websocket'],
    forceNew: true,
    reconnectionDelay: RETRY,
    reconnectionDelayMax: RETRY,
    auth: { session_id, token, name: crypto.randomUUID() },
  });
  const received = new Map<Peer, Received>();
  const sent = new Map<Peer, { link: RTCPeerConnection; video: RTCRtpSender }>();
  let peers: Peer[] = [];
  let joined = false;
  let lostAt = 0;
  let own: { media: OwnMedia; stream: FarStream; onPublished?(): void } | undefined;

  // Without a connection the socket would keep it, and an old offer would come before the new one.
  const tell = (peer: Peer, told: Told) => socket.connected && socket.emit('tell', peer, told);
  const tellAll = (told: Told) => peers.forEach((peer) => tell(peer, told));
  const closeLinks = () => [...sent.values(), ...received.values()].forEach(({ link }) => link.close());

  async function offer(peer: Peer) {
    if (!own) return;
    const { media, stream } = own;
    const link = new RTCPeerConnection();
    const audio = link.addTransceiver('audio', { direction: 'sendonly' }).sender;
    const video = link.addTransceiver('video', { direction: 'sendonly' }).sender;
    sent.get(peer)?.link.close();
    sent.set(peer, { link, video });
    await Promise.all([audio.replaceTrack(media.audio ?? null), video.replaceTrack(media.video ?? null)]);
    const sdp = await describe(link);
    if (sent.get(peer)?.link === link) tell(peer, { offer: sdp, stream });
  }

  function publish() {
    if (!own || !joined || lostAt) return;
    for (const peer of peers) void offer(peer);
    own.onPublished?.();
    own.onPublished = undefined;
  }

  function drop(peer: Peer) {
    const former = received.get(peer);
    former?.link.close();
    received.delete(peer);
    if (former) events.onStreamEnded?.(former.stream.id);
  }

  /** A stream that comes back after a lost connection goes on in the same place. */
  async function receive(peer: Peer, sdp: string, stream: FarStream) {
    if (received.get(peer)?.stream.id !== stream.id) drop(peer);
    const former = received.get(peer);
    former?.link.close();
    const link = new RTCPeerConnection();
    const media = former?.media ?? new MediaStream();
    for (const track of media.getTracks()) media.removeTrack(track);
    link.ontrack = ({ track }) => media.addTrack(track);
    received.set(peer, { link, media, stream });
    await link.setRemoteDescription({ type: 'offer', sdp });
    tell(peer, { answer: await describe(link) });
    if (!former && received.get(peer)?.link === link) events.onStream?.(stream);
  }

  function forget(peer: Peer) {
    peers = peers.filter((other) => other !== peer);
    sent.get(peer)?.link.close();
    sent.delete(peer);
    drop(peer);
    events.onLeft?.();
  }
  function greet(peer: Peer) {
    peers = [...peers, peer];
    events.onJoined?.();
  }

  socket.on('peers', (there: Peer[]) => {
    for (const peer of peers) if (!there.includes(peer)) forget(peer);
    for (const peer of there) if (!peers.includes(peer)) greet(peer);
    if (lostAt) events.onReconnected?.();
    lostAt = 0;
    joined = true;
    publish();
  });
  socket.on('joined', (peer: Peer) => {
    greet(peer);
    void offer(peer);
  });
  socket.on('left', forget);
  socket.on('told', (peer: Peer, told: Told) => {
    const far = received.get(peer);
    if ('offer' in told) void receive(peer, told.offer, told.stream);
    else if ('answer' in told) void sent.get(peer)?.link.setRemoteDescription({ type: 'answer', sdp: told.answer });
    else if ('ended' in told) drop(peer);
    else if (far) events.onVideo?.(far.stream.id, told.hasVideo);
  });

  const connectLater = () => !socket.active && setTimeout(() => lostAt && socket.connect(), RETRY);
  socket.on('disconnect', (reason) => {
    if (reason === 'io client disconnect') return;
    lostAt = Date.now();
    // Without a network nothing arrives either; the last picture stays.
    closeLinks();
    events.onReconnecting?.();
    connectLater();
  });
  socket.on('connect_error', () => {
    if (joined && Date.now() - lostAt < GIVE_UP) {
      connectLater();
      return;
    }
    socket.disconnect();
    events.onError?.();
  });

  function leave() {
    window.removeEventListener('pagehide', leave);
    own?.media.close();
    own = undefined;
    closeLinks();
    lostAt = 0;
    socket.disconnect();
  }
  // A page that is closed or loaded anew leaves at once, while a lost connection may come back.
  window.addEventListener('pagehide', leave);

  return {
    publish(place, settings, { onPublished }) {
      const media = new OwnMedia(place, settings, openVideo);
      let closed = false;
      void media.open().then(() => {
        if (closed) return;
        const { width = 640, height = 480 } = media.video?.getSettings() ?? {};
        own = {
          media,
          onPublished,
          stream: { id: crypto.randomUUID(), width, height, hasVideo: Boolean(media.video) },
        };
        publish();
      });
      return {
        async update(next) {
          if (!(await media.update(next)) || !own) return;
          own.stream.hasVideo = Boolean(media.video);
          for (const { video } of sent.values()) void video.replaceTrack(media.video ?? null).catch(() => {});
          tellAll({ hasVideo: own.stream.hasVideo });
        },
        stats: () => statsOf([...sent.values()][0]?.link),
        close() {
          closed = true;
          media.close();
          if (own?.media !== media) return;
          own = undefined;
          tellAll({ ended: true });
          for (const { link } of sent.values()) link.close();
          sent.clear();
        },
      };
    },

    play(place, streamId, settings) {
      const far = () => [...received.values()].find(({ stream }) => stream.id === streamId);
      const element = addVideo(place, far()?.media ?? new MediaStream());
      // Browsers play sound only on pages where somebody pressed something.
      element.play().catch(() => {
        element.muted = true;
        element.play().catch(() => {});
      });
      const update = ({ subscribeToVideo }: Receiving) => {
        for (const track of far()?.media.getVideoTracks() ?? []) track.enabled = subscribeToVideo;
      };
      update(settings);
      return { update, stats: () => statsOf(far()?.link), close: () => element.remove() };
    },

    signal: (type, data) => void socket.emit('signal', { type, data }),
    leave,
  };
}
