import type { ComponentType, ReactNode, Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/** What the server gives to join a session. The key also says by which service it runs. */
export interface SessionKey {
  api_key: string;
  session_id: string;
  token: string;
}

/** What another participant sends. */
export interface FarStream {
  id: string;
  width: number;
  height: number;
  hasVideo: boolean;
}

export interface SessionEvents {
  /** Another participant is there or has left, whether or not they send anything. */
  onJoined?(): void;
  onLeft?(): void;
  onStream?(stream: FarStream): void;
  onStreamEnded?(id: string): void;
  /** Another participant's camera went on or off. */
  onVideo?(id: string, hasVideo: boolean): void;
  /** The own connection is lost and being restored; the streams stay. */
  onReconnecting?(): void;
  onReconnected?(): void;
  /** The session can't be joined or is lost for good. */
  onError?(): void;
  /** The software for it doesn't work here. */
  onClientError?(): void;
}

export interface SessionHandle {
  /** Tells every participant. */
  signal(type: string, data: string): void;
}

/** One record of the connection's own statistics. */
export type VideoStats = { type: string } & Record<string, unknown>;
type StatsProps = {
  /** Called every 5 seconds. */
  onStats?(records: VideoStats[]): void;
};

export interface Publishing {
  /** Whether there is a camera to use at all; decided at the start. */
  hasCamera: boolean;
  publishAudio: boolean;
  publishVideo: boolean;
  cameraPosition: 'front' | 'back';
  /** Such as "1280x720". */
  resolution: string;
  frameRate: number;
}

export interface Receiving {
  subscribeToVideo: boolean;
  preferredResolution?: { width: number; height: number };
}

type Look = { style?: StyleProp<ViewStyle> };

/** Takes part in the session while it is mounted. Only what lies inside can publish and show. */
export type VideoSession = ComponentType<
  Look & SessionEvents & { session: SessionKey; handle?: Ref<SessionHandle>; children: ReactNode }
>;

/** Sends this phone's camera and microphone while it is mounted, and shows the picture. Afterwards both are off. */
export type OwnVideo = ComponentType<
  Look & Publishing & StatsProps & { onPublished?(): void; onPublishError?(): void }
>;

/** Plays what another participant sends. */
export type FarVideo = ComponentType<Look & Receiving & StatsProps & { streamId: string }>;
