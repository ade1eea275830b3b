import type { Id } from './common';

/** A room that the server wants the user to join. */
export type SocketChannel = { id: Id; type: 'Facility' | 'UserChat' | 'User'; channel: string };

export type SocketMessage<T = unknown> = {
  type: string;
  payload: T;
  /** The sender's clock in milliseconds; from the server its own, in seconds for some types. */
  server_timestamp?: number;
  request_id?: number;
  source?: string;
  sub_type?: string;
  /** Names one run of one app, which so knows its own echo. */
  sessionId?: string;
};

export type SocketEnvelope<T = unknown> = { room: string; message: { data: SocketMessage<T> } };
