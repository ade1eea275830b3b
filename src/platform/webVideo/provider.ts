import type * as OpenTok from '@opentok/client';

import type { VideoStats } from '../videoSession.types';
import type { Connect } from './connection.types';
import { show } from './ownMedia';

type Sdk = typeof OpenTok;
type Resolution = NonNullable<OpenTok.PublisherProperties['resolution']>;
type FrameRate = NonNullable<OpenTok.PublisherProperties['frameRate']>;

let sdk: Promise<Sdk> | undefined;

/** A file of its own, loaded by the first call: the bundler can't take it in, and most visits need none of it. */
const loadSdk = () =>
  (sdk ??= new Promise<Sdk>((resolve, reject) => {
    const script = document.createElement('script');
    script.src = '/vendor/opentok.min.js';
    script.onload = () => resolve((window as unknown as { OT: Sdk }).OT);
    script.onerror = () => {
      sdk = undefined;
      reject(new Error('The video software could not be loaded.'));
    };
    document.head.append(script);
  }));

const records = (report: Map<string, VideoStats> | undefined) => [...(report?.values() ?? [])];

/** Sessions of the video provider. */
export async function loadProvider(): Promise<Connect> {
  const OT = await loadSdk();
  return ({ api_key, session_id, token }, events) => {
    const session = OT.initSession(api_key, session_id);
    const streams = new Map<string, OpenTok.Stream>();
    const end = (id: string) => streams.delete(id) && events.onStreamEnded?.(id);

    session.on(
      'connectionCreated',
      ({ connection }) => connection.connectionId !== session.connection?.connectionId && events.onJoined?.(),
    );
    session.on(
      'connectionDestroyed',
      ({ connection }) => connection.connectionId !== session.connection?.connectionId && events.onLeft?.(),
    );
    session.on('streamCreated', ({ stream }) => {
      streams.set(stream.streamId, stream);
      events.onStream?.({ id: stream.streamId, hasVideo: stream.hasVideo, ...stream.videoDimensions });
    });
    session.on('streamDestroyed', ({ stream }) => end(stream.streamId));
    session.on('streamPropertyChanged', (event) => {
      if (event.changedProperty === 'hasVideo') events.onVideo?.(event.stream.streamId, event.newValue);
    });
    session.on('sessionReconnecting', () => events.onReconnecting?.());
    session.on('sessionReconnected', () => events.onReconnected?.());
    session.on('sessionDisconnected', () => {
      for (const id of streams.keys()) end(id);
    });
    const connected = session.connect.promise(token);
    connected.catch(() => events.onError?.());

    return {
      publish(place, first, { onPublished, onPublishError }) {
        const publisher = OT.initPublisher(undefined, {
          insertDefaultUI: false,
          videoSource: first.hasCamera ? undefined : null,
          publishAudio: first.publishAudio,
          publishVideo: first.hasCamera && first.publishVideo,
          facingMode: first.cameraPosition === 'front' ? 'user' : 'environment',
          resolution: first.resolution as Resolution,
          frameRate: first.frameRate as FrameRate,
        });
        let settings = first;
        let closed = false;
        publisher.on('videoElementCreated', ({ element }) => show(place, element));
        publisher.on('streamCreated', () => onPublished?.());
        const publish = async () => {
          await connected;
          if (!closed) await session.publish.promise(publisher);
        };
        publish().catch(() => closed || onPublishError?.());
        return {
          update(next) {
            if (next.publishAudio !== settings.publishAudio) publisher.publishAudio(next.publishAudio);
            if (next.publishVideo !== settings.publishVideo) publisher.publishVideo(next.publishVideo);
            if (next.cameraPosition !== settings.cameraPosition) publisher.cycleVideo().catch(() => {});
            settings = next;
          },
          stats: async () =>
            (await publisher.getRtcStatsReport()).flatMap(({ rtcStatsReport }) =>
              records(rtcStatsReport as unknown as Map<string, VideoStats>),
            ),
          close() {
            closed = true;
            publisher.destroy();
          },
        };
      },

      play(place, streamId, first) {
        const stream = streams.get(streamId);
        const { preferredResolution, subscribeToVideo } = first;
        const subscriber =
          stream &&
          session.subscribe(stream, undefined, { insertDefaultUI: false, preferredResolution, subscribeToVideo });
        subscriber?.on('videoElementCreated', ({ element }) => show(place, element));
        return {
          update(next) {
            subscriber?.subscribeToVideo(next.subscribeToVideo);
            if (next.preferredResolution)
              void subscriber?.setPreferredResolution(next.preferredResolution).catch(() => {});
          },
          stats: async () => records(await subscriber?.getRtcStatsReport()),
          close: () => subscriber && streams.has(streamId) && session.unsubscribe(subscriber),
        };
      },

      signal: (type, data) => void session.signal({ type, data }).catch(() => {}),
      leave: () => void session.disconnect(),
    };
  };
}
