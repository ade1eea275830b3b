import { io, type Socket } from 'socket.io-client';

import type { BusMessage } from '@/core/bus/busMap';
import { envConfig } from '@/core/config/envConfig';
import { runtime } from '@/core/config/runtime';
import { log } from '@/core/logging/log';
import { appStorage } from '@/core/storage/appStorage';
import { appStore, sendBroadcastsWith } from '@/core/store/appStore';
import { type Broadcast, type ConnectionState, socketActions } from '@/core/store/socket';
import { unhold } from '@/core/time/unhold';

interface SocketEvent {
  data: BusMessage & { source?: string; sub_type?: string; request_id?: number };
}
export type RoomHandler = (error: undefined, event: SocketEvent, room: string) => void;

/** What the server says of a chat message. */
export interface ChatReceipt {
  success: boolean;
  msg?: string;
}

const CHAT_TIMEOUT = 15_000;
/** Not all servers confirm that a room was joined: after this time it counts as joined. */
const JOINED_WITHIN = 2000;
const LONGEST_PAUSE = 30_000;
/** A connection that held this long was a good one: the next closing is answered at once again. */
const STEADY_AFTER = 10_000;

const timedOut: ChatReceipt = { success: false, msg: 'Network timeout error.' };

let connection: Socket | undefined;
/** Counts the sign-outs: who asked for a room before one must not open the next connection. */
let session = 0;
/** In the order they were joined; one listener each. */
const rooms = new Map<string, ((event: SocketEvent) => void) | undefined>();

const setConnectionState = (state: ConnectionState) => appStore.dispatch(socketActions.updateConnectionState(state));

const joined = (asked: string[]) => appStore.dispatch(socketActions.roomsJoined(asked));

function countAsJoined(asked: string[]) {
  const id = connection?.id;
  unhold(setTimeout(() => connection?.connected && connection.id === id && joined(asked), JOINED_WITHIN));
}

/** Without a connection, the client library keeps this and sends it first on the next one. */
function joinRoom(room: string) {
  connection?.emit('room', room, (answer: unknown) => {
    log.debug('useSocket:: joined', room, answer);
    joined([room]);
  });
  if (connection?.connected) countAsJoined([room]);
}

/** The client library gives up on what the server closed or refused; each time without a steady one between waits longer. */
function reopenAfterClosing(socket: Socket) {
  let closings = 0;
  let openedAt = 0;

  const reopen = () => {
    if (openedAt && Date.now() - openedAt >= STEADY_AFTER) closings = 0;
    openedAt = 0;
    const pause = closings === 0 ? 0 : Math.min(1000 * 2 ** (closings - 1), LONGEST_PAUSE);
    closings += 1;
    setTimeout(() => {
      if (connection === socket) socket.connect();
    }, pause);
  };
  socket.on('connect', () => {
    openedAt = Date.now();
  });
  socket.on('disconnect', (reason) => {
    if (reason === 'io server disconnect') reopen();
  });
  socket.on('connect_error', () => {
    if (!socket.active) reopen();
  });
}

function connect(token: string) {
  const { api_base_url: address } = envConfig[runtime.env];
  const socket = io(`${address}${envConfig.socket_ns}`, {
    transports: ['websocket'],
    query: { token, user_agent: envConfig.client_ua },
    forceNew: true,
  });
  let connectedBefore = false;
  let failedBefore = false;

  socket.on('connect', () => {
    log.debug('useSocket:: connected', socket.id);
    countAsJoined([...rooms.keys()]);
    // Also a late first opening has missed events.
    if (connectedBefore || failedBefore) {
      log.error('socket reconnect....');
      setConnectionState('reconnected');
    }
    connectedBefore = true;
  });
  socket.on('disconnect', (reason) => {
    log.error('socket disconnect evt....', reason);
    setConnectionState('disconnected');
    for (const room of rooms.keys()) joinRoom(room);
  });
  socket.on('connect_error', (error) => {
    failedBefore = true;
    log.error('socket connect_error....', error.message);
    setConnectionState('connection_error');
  });
  socket.io.on('reconnect_error', (error) => {
    log.error('socket reconnect_error....', error.message);
    setConnectionState('reconnection_error');
  });
  socket.io.on('error', (error) => {
    log.error('socket connection error....', error.message);
    setConnectionState('error');
  });
  reopenAfterClosing(socket);
  return socket;
}

/** Joins a room, opening the connection when there is none. Joining one twice leaves a single listener, the newest. */
export async function initiateSocket(room: string, handler?: RoomHandler) {
  const asked = session;
  const user = await appStorage.getUser();
  if (asked !== session) return;
  if (!user?.access_token) {
    log.error('useSocket:: user object from session storage is null.');
    return;
  }
  if (!connection) {
    connection = connect(user.access_token);
    setConnectionState('connected');
  }
  const isNew = !rooms.has(room);
  const former = rooms.get(room);
  if (former) connection.off(room, former);
  const listener = handler && ((event: SocketEvent) => handler(undefined, event, room));
  rooms.set(room, listener);
  if (listener) connection.on(room, listener);
  if (isNew) joinRoom(room);
}

export function leaveRoom(room: string) {
  const listener = rooms.get(room);
  if (listener) connection?.off(room, listener);
  rooms.delete(room);
  connection?.emit('leave_room', room);
}

/** Forgets the rooms too: they belong to the user who leaves. */
export function disconnectSocket() {
  try {
    connection?.removeAllListeners();
    connection?.close();
  } catch (error) {
    log.error('useSocket::Disconnect error', error);
  }
  connection = undefined;
  session += 1;
  rooms.clear();
}

export function speakToChannel(
  room: string,
  message: { type: string; payload?: unknown; expires?: boolean },
  onReceipt?: (answer: unknown) => void,
) {
  const now = Date.now();
  const data = {
    payload: message.payload,
    request_id: now,
    server_timestamp: now,
    source: 'App',
    sub_type: '',
    type: message.type,
    sessionId: runtime.sessionId,
  };
  const line = message.expires ? connection?.volatile : connection;
  line?.emit('speak', { room, message: { data } }, (answer: unknown) => onReceipt?.(answer));
}

const inThisCommunity = (payload: Record<string, unknown>) => ({
  ...payload,
  facility_id: appStore.getState().user.selectedCommunityId,
});

/**
 * Sends a new chat message, at once or when a lost connection is back. The callback always comes: with the server's
 * receipt, or with an error after 15 seconds. A message given up on is not sent later.
 */
export function sendMessageWTimeout(
  room: string,
  payload: Record<string, unknown>,
  callback: (failed: boolean | undefined, receipt: ChatReceipt) => void,
) {
  if (!connection) {
    callback(true, timedOut);
    return;
  }
  const data = { type: 'NEW_CHAT_MESSAGE', payload: inThisCommunity(payload) };
  connection
    .timeout(CHAT_TIMEOUT)
    .emit('speak_chat', { room, message: { data } }, (error: Error | null, receipt: ChatReceipt) => {
      if (error) callback(true, timedOut);
      else callback(undefined, receipt);
    });
}

/** A read receipt, or the deletion of a message. */
export function updateMessage(
  room: string,
  payload: Record<string, unknown>,
  deletes = false,
  callback?: (sent: true) => void,
) {
  const data = {
    type: deletes ? 'DELETE_CHAT_MESSAGE' : 'UPDATE_MESSAGE_STATUS',
    payload: { ...inThisCommunity(payload), version: 2, ...(deletes ? {} : { status: 'read' }) },
  };
  connection?.emit('speak_chat', { room, message: { data } }, () => callback?.(true));
}

function roomOf({ chId, recipient, community }: Broadcast) {
  const { pubsubChannel, facilityChannelMap } = appStore.getState().socket;
  if (chId !== undefined) return chId;
  return recipient === 'user' ? pubsubChannel : facilityChannelMap[community];
}

sendBroadcastsWith((message) => {
  const room = roomOf(message);
  if (!room) {
    log.debug('Socket Slice: No channel id');
    return;
  }
  speakToChannel(room, message, (answer) => log.debug('Socket Slice: sent', message.type, answer));
});

export const socketClient = {
  initiateSocket,
  leaveRoom,
  disconnectSocket,
  speakToChannel,
  sendMessageWTimeout,
  updateMessage,
};
