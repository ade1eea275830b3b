import type { Server } from 'socket.io';

interface Participant {
  session_id: string;
  /** Ends in ":tv" for a TV. */
  token: string;
  name: string;
}

/** Who has left a video session: by closing it, or because the connection was lost. */
type Left = (sessionId: string, isTv: boolean, lost: boolean) => void;

/** Passes on what the two sides of a call tell each other to connect their cameras; the pictures travel without it. */
export const relayVideo = (io: Server, onLeft: Left) => {
  const namespace = io.of('/video');
  const offline = new Map<string, number>();
  const seat = ({ session_id, name }: Participant) => `${session_id}/${name}`;
  const isTv = ({ token }: Participant) => token.endsWith(':tv');

  namespace.use((socket, next) => {
    const one = socket.handshake.auth as Participant;
    const known = [one.session_id, one.name, one.token].every((text) => typeof text === 'string' && text !== '');
    next(known && (offline.get(seat(one)) ?? 0) < Date.now() ? undefined : new Error('No network'));
  });

  namespace.on('connection', (socket) => {
    const one = socket.handshake.auth as Participant;
    const { session_id, name } = one;
    const others = [...namespace.sockets.values()]
      .map((other) => other.handshake.auth as Participant)
      .filter((other) => other.session_id === session_id && other.name !== name);
    socket.emit(
      'peers',
      others.map((other) => other.name),
    );
    socket.to(session_id).emit('joined', name);
    void socket.join([session_id, seat(one)]);

    socket.on(
      'tell',
      (peer: unknown, told: unknown) =>
        typeof peer === 'string' && namespace.to(`${session_id}/${peer}`).emit('told', name, told),
    );
    socket.on('signal', (signal: unknown) => namespace.to(session_id).emit('signal', signal));
    socket.on('disconnect', (reason) => {
      namespace.to(session_id).emit('left', name);
      onLeft(session_id, isTv(one), reason !== 'client namespace disconnect');
    });
  });

  return {
    has: (sessionId: string, tv: boolean) =>
      [...namespace.sockets.values()].some(({ handshake }) => {
        const one = handshake.auth as Participant;
        return one.session_id === sessionId && isTv(one) === tv;
      }),
    /** Takes the network from one side of a session for a while. */
    cut: (sessionId: string, tv: boolean, seconds: number) => {
      for (const socket of namespace.sockets.values()) {
        const one = socket.handshake.auth as Participant;
        if (one.session_id !== sessionId || isTv(one) !== tv) continue;
        offline.set(seat(one), Date.now() + seconds * 1000);
        socket.conn.close();
      }
    },
  };
};
