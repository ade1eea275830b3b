import { useLayoutEffect, useState } from 'react';

import type { SessionEvents } from './videoSession.types';

export const STATS_EVERY = 5000;

const names = [
  'onJoined',
  'onLeft',
  'onStream',
  'onStreamEnded',
  'onVideo',
  'onReconnecting',
  'onReconnected',
  'onError',
  'onClientError',
] as const;
type Call = (...details: unknown[]) => void;

class Relay {
  #newest: SessionEvents = {};
  readonly events = Object.fromEntries(
    names.map((name) => [name, (...details: unknown[]) => (this.#newest[name] as Call | undefined)?.(...details)]),
  ) as SessionEvents;
  follow(newest: SessionEvents) {
    this.#newest = newest;
  }
}

/** Handlers that stay the same and call the newest ones; after the component is gone nothing is called. */
export function useSessionEvents(newest: SessionEvents): SessionEvents {
  const [relay] = useState(() => new Relay());
  useLayoutEffect(() => relay.follow(newest));
  useLayoutEffect(() => () => relay.follow({}), [relay]);
  return relay.events;
}
