import type { BusMessage } from '@/core/bus/busMap';
import type { Id } from '@/core/records/common';

import { declareSlice } from './declareSlice';

export interface SocketChannel {
  id?: string;
  type: 'Facility' | 'UserChat' | 'User' | (string & {});
  channel: string;
}

export type ConnectionState =
  | ''
  | 'connected'
  | 'reconnected'
  | 'disconnected'
  | 'connection_error'
  | 'reconnection_error'
  | 'error';

const troubles: readonly ConnectionState[] = ['disconnected', 'connection_error', 'reconnection_error', 'error'];
/** Whether what is said in the socket's rooms goes past this phone. */
export const isDeaf = ({ socket }: { socket: Pick<SocketState, 'connectionState'> }) =>
  troubles.includes(socket.connectionState);

/** A change that other devices must see: to one room, to the user's own devices, or to the community. */
export type Broadcast = Pick<BusMessage, 'type'> & {
  payload?: unknown;
  recipient?: 'user' | (string & {});
  /** Without a connection it is dropped, not sent when there is one again. */
  expires?: boolean;
} & (
    | { chId: string; community?: undefined }
    /** The community in which the change began, taken before the first wait: another may be selected when the answer comes. */
    | { chId?: undefined; community: Id }
  );

interface SocketState {
  channelId: string | null;
  connectionState: ConnectionState;
  facilityChannelMap: Record<string, string>;
  selectedCommunityId: string;
  pubsubChannel: string;
  channels: SocketChannel[];
  /** The rooms that this connection is in. */
  joined: string[];
  /** Counts how often the app began to hear what is said in the rooms of its channel list. */
  hearings: number;
  screenshareChannel: string;
}

const initial: SocketState = {
  channelId: null,
  connectionState: '',
  facilityChannelMap: {},
  selectedCommunityId: '',
  pubsubChannel: '',
  channels: [],
  joined: [],
  hearings: 0,
  screenshareChannel: '',
};

const hears = ({ channels, joined }: SocketState) =>
  channels.length > 0 && channels.every(({ channel }) => joined.includes(channel));

export const socket = declareSlice({
  name: 'socket',
  scope: 'user',
  initial,
  actions: {
    updateConnectionState(state, connection: ConnectionState) {
      state.connectionState = connection;
      if (connection === 'disconnected') state.joined = [];
    },
    roomsJoined(state, rooms: string[]) {
      const heard = hears(state);
      state.joined.push(...rooms.filter((room) => !state.joined.includes(room)));
      if (!heard && hears(state)) state.hearings += 1;
    },
    /** Changes no state: the store's middleware stamps the community on it and sends it. */
    broadcastMessage(_state, _message: Broadcast) {},
  },
});

export const socketActions = socket.actions;
