import type { Publishing, Receiving, SessionEvents, SessionKey, VideoStats } from '../videoSession.types';

/** A stream on the page: its video element stands in the given place until it is closed. */
export interface Played<Settings> {
  update(settings: Settings): void;
  stats(): Promise<VideoStats[]>;
  close(): void;
}

export interface Connection {
  publish(
    place: HTMLElement,
    settings: Publishing,
    events: { onPublished?(): void; onPublishError?(): void },
  ): Played<Publishing>;
  play(place: HTMLElement, streamId: string, settings: Receiving): Played<Receiving>;
  signal(type: string, data: string): void;
  leave(): void;
}

/** A way to join sessions in the browser. */
export type Connect = (session: SessionKey, events: SessionEvents) => Connection;
