import type { Id } from '@/core/records/common';

/** What the page of a live view needs to show a TV box. */
export interface webRtcSessionConfig {
  /** The TV box. */
  peer_id: Id;
  server_url: string;
  auth_token: string;
  user_agent: string;
  /** Whether the media may go through a relay. */
  use_xirsys: unknown;
  email?: string;
  name?: string;
  /** Milliseconds. */
  message_timeout: number;
  isMirunTalkEnabled: boolean;
  fwVer?: string;
  canForceHangup: boolean;
  connectionType?: 'dropIn';
}

/** What a TV is used for: "video_call", "autoconnect", "drop_in", "vantix"; "setup" and "entered_setup" for its settings. */
export type sessionKind = string;

/** Another session holds the TV, or has ended this one. */
type Conflict = {
  reason?: sessionKind;
  /** The relative behind it, by user id or e-mail address. */
  activeId?: Id;
};

/** What the page says. */
export type webRtcPageMessage =
  /** One frame of the TV's picture, as an address. */
  | { type: 'message'; data: string }
  /** Screenshots have to do. */
  | { type: 'fallback' }
  | { type: 'debug' | 'error'; data?: unknown[] }
  | ({ type: 'busy'; senderId?: Id } & Conflict)
  | ({ type: 'hangUp' | 'forceHangUp' } & Conflict)
  | { type: 'noframes' }
  /** It waits for the name of the resident's channel. */
  | { type: 'dc_open' }
  /** It has ended the session; "network_lost": not on purpose. */
  | { type: 'unmount'; payload?: { reason?: string } }
  | { type: 'is_loading'; payload?: boolean }
  /** The picture is there. */
  | { type: 'track_added' };

/** What the app tells the page, besides the configuration. */
export type LiveViewOrder =
  | { type: 'hangUp' }
  /** Tries again; with a sender, it ends that one's session first. */
  | { type: 'retry'; activeSenderId?: Id }
  | { type: 'pubsub_channel'; payload: string };

const types: readonly string[] = [
  'message',
  'fallback',
  'debug',
  'error',
  'busy',
  'hangUp',
  'forceHangUp',
  'noframes',
  'dc_open',
  'unmount',
  'is_loading',
  'track_added',
] satisfies webRtcPageMessage['type'][];

/** Nothing for what is no message. The page knows the user's token: it must not come back, into a log for one. */
export function readMessage(text: unknown, token: string): webRtcPageMessage | undefined {
  if (typeof text !== 'string') return undefined;
  try {
    const message = JSON.parse(token ? text.replaceAll(token, '[hidden]') : text) as webRtcPageMessage | null;
    return types.includes(message?.type ?? '') ? message! : undefined;
  } catch {
    return undefined;
  }
}
