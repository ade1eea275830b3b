import type { Server as HttpServer } from 'node:http';

import { Server, type Socket } from 'socket.io';

import { callRoom } from './chatEvents';
import type { Fault } from './control/faults';
import { familyChannel, staffChannel, userChannel } from './events';
import { toJson } from './http/answer';
import { outOfReach, reach, type Reach } from './http/reach';
import { hear } from './outlive';
import type { Service } from './service';
import { LiveViews } from './tv/liveViews';
import { Phones } from './tv/phones';
import { Screens } from './tv/screens';
import { openTvs } from './tv/tvs';
import { seconds } from './world/clock';
import { accountFor, communitiesOf, maySteer } from './world/people';
import type { Account } from './world/records';

interface Spoken {
  room: string;
  message: { data: { type: string; payload: Record<string, unknown> } };
}
const isSpoken = (value: unknown): value is Spoken => {
  const { room, message } = (value ?? {}) as Partial<Spoken>;
  return (
    typeof room === 'string' &&
    typeof message?.data?.type === 'string' &&
    typeof message.data.payload === 'object' &&
    message.data.payload !== null
  );
};

type SpeakChat = (
  service: Service,
  account: Account,
  type: string,
  payload: Record<string, string>,
) => { success: boolean; msg?: string } | undefined;

/** The channels that the app is told to join after a sign-in. */
export const channelsOf = (service: Service, account: Account) => [
  ...communitiesOf(service.world, account).map(({ community, role }) => ({
    id: community.id,
    type: 'Facility',
    channel: role === 'relative' ? familyChannel(community.id, account.id) : staffChannel(community.id),
  })),
  { id: account.id, type: 'UserChat', channel: userChannel(account.id) },
];

const pushRoom = (accountId: string) => `standin_push_${accountId}`;

/** Rooms of a session are named by their kind and the id of what they are about. */
const SESSION_ROOMS: [prefix: string, mayJoin: Reach | undefined][] = [
  [callRoom(''), reach.chat_message_id],
  ['VideoCall_', () => true],
  ['vantix_', maySteer],
  ['resident_channel_', reach.resident_id],
  ['resident_relative_channel_', (world, account, id) => world.links.get(id)?.account_id === account.id],
];

/** What a relative tells the community; the staff hear it on their own channel. */
const TOLD_BY_RELATIVES = ['RESIDENT_UPDATED', 'UPDATE_ROOM', 'READ_CALLBACK_REQUEST', 'COMM_CONTACT_INVITE_UPDATED'];
/** The fields by which these messages name residents, apartments and chats. */
const NAMES = {
  resident_ids: ['resident_id', 'selected_aptmt_resident_id', 'resident_removed_id'],
  room_ids: ['room_id', 'selected_aptmt_id', 'current_aptmt_id', 'resident_prev_room_id'],
  chat_room_ids: ['chat_room_id'],
};

const isAboutOwn = (service: Service, account: Account, payload: Record<string, unknown>) => {
  const named = Object.entries(NAMES).map(([kind, fields]) => [
    kind,
    fields.flatMap((field) => payload[field] ?? []).join(','),
  ]);
  return !outOfReach(service.world, account, Object.fromEntries(named) as Record<string, string>);
};

const mayJoin = (service: Service, account: Account, room: unknown) => {
  if (typeof room !== 'string') return false;
  if (room === pushRoom(account.id) || channelsOf(service, account).some(({ channel }) => channel === room))
    return true;
  const [prefix = '', allows] = SESSION_ROOMS.find(([start]) => room.startsWith(start)) ?? [];
  return allows?.(service.world, account, room.slice(prefix.length)) === true;
};

export const openSocket = (
  http: HttpServer,
  service: Service,
  speakChat: SpeakChat,
  joiningFault: () => Fault | undefined,
) => {
  const io = new Server(http, { cors: { origin: '*' }, serveClient: false });
  const namespace = io.of('/socket.io');
  const accountOf = (socket: Socket) =>
    accountFor(service.world, service.sessions.emailOf(String(socket.handshake.query.token)) ?? '');

  namespace.use((socket, next) => next(accountOf(socket) ? undefined : new Error('unauthorized')));

  namespace.on('connection', (socket) => {
    socket.data.email = accountOf(socket)?.email;

    hear(socket, 'room', async (room, done) => {
      const { delay, lost } = joiningFault() ?? {};
      if (typeof delay === 'number') await new Promise((resolve) => setTimeout(resolve, delay));
      const account = accountOf(socket);
      const success = Boolean(account && mayJoin(service, account, room));
      if (success) void socket.join(room as string);
      if (!lost) done?.({ success });
    });

    hear(socket, 'leave_room', (room) => socket.leave(room as string));

    hear(socket, 'speak', (spoken, done) => {
      if (!isSpoken(spoken)) return done?.({ success: false });
      const { room, message } = spoken;
      const account = accountOf(socket);
      const success = Boolean(account && mayJoin(service, account, room));
      // The sender hears itself too: the app counts on it.
      if (success) namespace.to(room).emit(room, message);
      if (success && message.data.type === 'control') service.tvs.heard(room, message.data.payload);
      if (success) service.phones.heard(room, message.data.type, message.data.payload);
      const community =
        account &&
        TOLD_BY_RELATIVES.includes(message.data.type) &&
        isAboutOwn(service, account, message.data.payload) &&
        communitiesOf(service.world, account).find((one) => familyChannel(one.community.id, account.id) === room);
      if (community)
        namespace.to(staffChannel(community.community.id)).emit(staffChannel(community.community.id), message);
      return done?.({ success });
    });

    hear(socket, 'speak_chat', (spoken, done) => {
      const account = accountOf(socket);
      if (!account || !isSpoken(spoken)) return done?.({ success: false, msg: 'Please sign in again.' });
      const { type, payload } = spoken.message.data;
      const texts = Object.entries(payload).flatMap(([name, value]) => (value === null ? [] : [[name, String(value)]]));
      const receipt = speakChat(service, account, type, Object.fromEntries(texts) as Record<string, string>);
      return receipt && done?.(receipt);
    });
  });

  service.send = (rooms, type, payload) => {
    const message = { data: { type, payload, server_timestamp: seconds(), sessionId: 'server' } };
    const whole: unknown = JSON.parse(toJson(message, service.url));
    for (const room of new Set(rooms)) namespace.to(room).emit(room, whole);
    service.tvs.refresh();
  };

  service.push = (accountId, type, payload, notification = { title: '', body: '' }) => {
    const room = pushRoom(accountId);
    namespace.to(room).emit(room, { data: { type, payload: JSON.stringify(payload) }, notification });
  };

  service.tvs = openTvs(io, service);
  service.liveViews = new LiveViews(service);
  service.screens = new Screens(service);
  service.phones = new Phones(service);

  /** Who has lost a right hears no more of what it opened, also on a page that stays open. */
  const checkRooms = () => {
    for (const socket of namespace.sockets.values()) {
      const account = accountOf(socket);
      for (const room of socket.rooms)
        if (room !== socket.id && !(account && mayJoin(service, account, room))) void socket.leave(room);
    }
  };
  return { io, namespace, checkRooms };
};

export type Sockets = ReturnType<typeof openSocket>;
