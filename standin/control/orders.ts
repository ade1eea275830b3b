/** Accounts are named by their e-mail address, residents by their name or id. */
export interface EmitOrder {
  user?: string;
  community?: string;
  room?: string;
  type: string;
  payload?: Record<string, unknown>;
}

export interface BoxOrder {
  id: string;
  online?: boolean;
  power?: 'on' | 'off' | 'unknown';
  /** The remote's battery, in percent. */
  battery?: number;
  /** Any other fields of the box's state document. */
  state?: Record<string, unknown>;
  /** How far an installation is; null completes it. */
  install?: { step: string; installation_type: string } | null;
}

export interface SayOrder {
  resident: string;
  /** A relative; absent: the community's staff. */
  to?: string;
  text?: string;
  type?: 'text' | 'callback_request';
}

export interface CallOrder {
  resident: string;
  to?: string;
}

export interface LostNetwork {
  chat_message_id: string;
  side: 'tv' | 'app';
  seconds: number;
}

/** What the page of a live view tells the app, such as { type: 'hangUp', reason: 'video_call' }. */
export interface LiveViewOrder {
  box: string;
  message: { type: string; [field: string]: unknown };
}

export interface CheckInOrder {
  resident: string;
  /** Such as FIRST_ALERT_NOTIFIED (started), NOTIFIED (overdue) or RESIDENT_ACKNOWLEDGED. */
  status: string;
  /** When the family is alerted; below 0: to come. */
  alertMinutesAgo?: number;
  /** "captured", or why there is no photo. */
  photo?: string;
}

export interface Fault {
  /** A path as the app asks it, without the query; a "*" at the end stands for anything. */
  path: string;
  method?: string;
  /** Absent: the request is answered as ever, only late. */
  status?: number;
  body?: unknown;
  /** Milliseconds before the answer; "never" leaves the request open. */
  delay?: number | 'never';
  times?: number;
}

export interface PushOrder {
  user: string;
  type: string;
  payload?: Record<string, unknown>;
  title?: string;
  body?: string;
}

export interface SocketInfo {
  user: string;
  rooms: string[];
}

export interface LoggedRequest {
  method: string;
  path: string;
  fields: Record<string, string>;
}
