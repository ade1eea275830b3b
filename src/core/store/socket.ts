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
    /** The community in which the change began, taken before the first wait: another may be selected by the answer. */
    | { chId?: undefined; community: Id }
  );

interface SocketState {
  channelId: string | null;
  connectionState: ConnectionState;
  facilityChannelMap: Record<string, string>;
  selectedCommunityId: string;
  pubsubChannel: string;
  channels: SocketChannel[];
  screenshareChannel: string;
}

const initial: SocketState = {
  channelId: null,
  connectionState: '',
  facilityChannelMap: {},
  selectedCommunityId: '',
  pubsubChannel: '',
  channels: [],
  screenshareChannel: '',
};

export const socket = declareSlice({
  name: 'socket',
  scope: 'user',
  initial,
  actions: {
    updateConnectionState(state, connection: ConnectionState) {
      state.connectionState = connection;
    },
    /** Changes no state: the store's middleware stamps the community on it and sends it. */
    broadcastMessage(_state, _message: Broadcast) {},
  },
});

export const socketActions = socket.actions;
