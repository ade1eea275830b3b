import {
  OTPublisher,
  OTSession,
  OTSubscriber,
  OTSubscriberView,
  type OTPublisherProperties,
  type Stream,
} from 'opentok-react-native';
import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import { Platform, StyleSheet, TurboModuleRegistry, type EventSubscription, type TurboModule } from 'react-native';

import { STATS_EVERY, useSessionEvents } from './useSessionEvents';
import type * as Types from './videoSession.types';

type Listen<Event> = (listener: (event: Event) => void) => EventSubscription;
/** The part of the provider's module that its components leave out. */
interface SessionModule extends TurboModule {
  onSessionConnected: Listen<{ sessionId: string }>;
  onSessionError: Listen<object>;
  onStreamPropertyChanged: Listen<{
    stream: { sessionId: string; streamId: string };
    changedProperty: string;
    newValue: unknown;
  }>;
  onSessionDisconnected: Listen<{ sessionId: string }>;
  onSessionReconnecting: Listen<object | null>;
  onSessionReconnected: Listen<object | null>;
}
const provider = TurboModuleRegistry.get<SessionModule>('OpentokReactNative');

// Android tells of these two without an event, and the components' own listeners would fail on reading it.
if (provider) {
  for (const name of ['onSessionReconnecting', 'onSessionReconnected'] as const) {
    const listen = provider[name];
    provider[name] = (listener) => listen((event) => listener(event ?? {}));
  }
}

type Signaller = { signal(signal: { type: string; data: string }): void };

/** What the session's components call; they keep the handlers that they are created with. */
function handlersFor(heard: Types.SessionEvents) {
  const streams = new Set<string>();
  const end = (id: string) => {
    if (streams.delete(id)) heard.onStreamEnded?.(id);
  };
  return {
    connectionCreated: () => heard.onJoined?.(),
    connectionDestroyed: () => heard.onLeft?.(),
    streamCreated({ streamId, width, height, hasVideo }: Stream) {
      streams.add(streamId);
      heard.onStream?.({ id: streamId, width, height, hasVideo });
    },
    streamDestroyed: ({ streamId }: Stream) => end(streamId),
    endAll: () => streams.forEach(end),
  };
}

/** Sessions of the video provider; phones know no other. */
export const VideoSession: Types.VideoSession = ({ session, handle, style, children, ...events }) => {
  const client = useRef<Signaller>(null);
  const heard = useSessionEvents(events);
  const [handlers] = useState(() => handlersFor(heard));
  useImperativeHandle(handle, () => ({ signal: (type, data) => client.current?.signal({ type, data }) }));
  useEffect(() => {
    let joined = false;
    const listening = [
      provider?.onSessionConnected(({ sessionId }) => {
        joined ||= sessionId === session.session_id;
      }),
      // The components pass on only what names its session, and these two don't. Later errors don't end it.
      provider?.onSessionError(() => (joined ? undefined : heard.onError?.())),
      provider?.onStreamPropertyChanged(({ stream, changedProperty, newValue }) => {
        if (changedProperty === 'hasVideo' && stream.sessionId === session.session_id)
          heard.onVideo?.(stream.streamId, newValue === true);
      }),
      provider?.onSessionReconnecting(() => heard.onReconnecting?.()),
      provider?.onSessionReconnected(() => heard.onReconnected?.()),
      provider?.onSessionDisconnected(({ sessionId }) => {
        if (sessionId === session.session_id) handlers.endAll();
      }),
    ];
    return () => listening.forEach((one) => one?.remove());
  }, [session, handlers, heard]);

  return (
    <OTSession
      ref={client as never}
      apiKey={session.api_key}
      sessionId={session.session_id}
      token={session.token}
      eventHandlers={handlers}
      options={Platform.select({ android: { androidZOrder: 'mediaOverlay', androidOnTop: 'publisher' } })}
      style={[styles.fill, style]}
    >
      {children}
    </OTSession>
  );
};

type Report = { jsonArrayOfReports: string };
type Reporter = { getRtcStatsReport(): void };

/** The provider answers with an event. */
function useStats(onStats: unknown) {
  const client = useRef<Reporter>(null);
  const wanted = Boolean(onStats);
  useEffect(() => {
    const timer = wanted ? setInterval(() => client.current?.getRtcStatsReport(), STATS_EVERY) : undefined;
    return () => clearInterval(timer);
  }, [wanted]);
  return client;
}

const parse = (text: string | undefined) => JSON.parse(text || '[]') as Types.VideoStats[];

export const OwnVideo: Types.OwnVideo = ({
  style,
  onStats,
  onPublished,
  onPublishError,
  hasCamera,
  publishVideo,
  resolution,
  frameRate,
  ...rest
}) => {
  const client = useStats(onStats);
  return (
    <OTPublisher
      ref={client as never}
      style={style}
      properties={{
        ...rest,
        // Without it the provider would wait for a permission that nobody gives.
        videoTrack: hasCamera,
        publishVideo: hasCamera && publishVideo,
        resolution: resolution as OTPublisherProperties['resolution'],
        frameRate: frameRate as OTPublisherProperties['frameRate'],
      }}
      eventHandlers={{
        streamCreated: () => onPublished?.(),
        error: () => onPublishError?.(),
        rtcStatsReport: (reports) =>
          onStats?.((reports as Report[]).flatMap(({ jsonArrayOfReports }) => parse(jsonArrayOfReports))),
      }}
    />
  );
};

export const FarVideo: Types.FarVideo = ({ streamId, style, onStats, subscribeToVideo, preferredResolution: size }) => {
  const client = useStats(onStats);
  return (
    <OTSubscriber
      ref={client as never}
      style={style}
      // Not by stream: from those the provider makes a size that Android's view can't take.
      properties={{
        subscribeToAudio: true,
        subscribeToVideo,
        preferredResolution: size && `${size.width}x${size.height}`,
      }}
      eventHandlers={{ rtcStatsReport: (report) => onStats?.(parse(report.jsonStats)) }}
    >
      {
        // The streams that it would name are only those announced from now on.
        (() => [<OTSubscriberView key={streamId} streamId={streamId} />]) as never
      }
    </OTSubscriber>
  );
};

const styles = StyleSheet.create({ fill: { flex: 1 } });
