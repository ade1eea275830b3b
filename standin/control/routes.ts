import type { FastifyInstance } from 'fastify';

import { Refusal } from '../http/route';
import type { Service } from '../service';
import type { Sockets } from '../socket';
import { signIns } from '../world/scenarios';
import type { Fault } from './faults';
import { ordersFor } from './orders';
import type { SocketInfo } from './readings';

export const addControlRoutes = (app: FastifyInstance, service: Service, sockets: Sockets, faults: Fault[]) => {
  const orders = ordersFor(service, sockets, faults);

  const readings: Record<string, () => unknown> = {
    mailbox: () => service.mailbox,
    requests: () => service.requests,
    sockets: (): SocketInfo[] =>
      [...sockets.namespace.sockets.values()].map((socket) => ({
        user: String(socket.data.email),
        rooms: [...socket.rooms].filter((room) => room !== socket.id),
      })),
  };

  app.get('/standin', () => ({
    scenario: service.scenario,
    signIns: signIns[service.scenario],
    code: service.code,
    read: Object.keys(readings).map((name) => `GET /standin/${name}`),
    order: Object.keys(orders).map((name) => `POST /standin/${name}`),
  }));

  app.get<{ Params: { name: string } }>('/standin/:name', (request, reply) => {
    const reading = readings[request.params.name];
    return reading ? reply.send(reading()) : reply.code(404).send({ error: 'See GET /standin for what there is.' });
  });

  app.post<{ Params: { name: string } }>('/standin/:name', async (request, reply) => {
    const order = (orders as Record<string, ((order: unknown) => unknown) | undefined>)[request.params.name];
    if (!order) return reply.code(404).send({ error: 'See GET /standin for what there is.' });
    try {
      return await reply.send(order(request.body ?? {}) ?? {});
    } catch (error) {
      if (error instanceof Refusal) return reply.code(error.status).send(error.body);
      throw error;
    }
  });

  return Object.keys(orders);
};
