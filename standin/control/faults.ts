import type { FastifyInstance } from 'fastify';

import type { Service } from '../service';
import { logRequest } from './readings';

export interface Fault {
  /** A path as the app asks it, without the query; a "*" at the end stands for anything. */
  path: string;
  method?: string;
  /** Absent: the request is answered as ever, only late. */
  status?: number;
  body?: unknown;
  /** Milliseconds before the answer; "never" leaves the request open. */
  delay?: number | 'never';
  /** The work is done, and the answer is lost on its way. */
  lost?: boolean;
  times?: number;
}

const matches = (fault: Fault, method: string, path: string) =>
  (!fault.method || fault.method === method) &&
  (fault.path.endsWith('*') ? path.startsWith(fault.path.slice(0, -1)) : path === fault.path);

/** The fault that is due for a request, counted as happened. */
const takeFault = (faults: Fault[], method: string, path: string) => {
  const fault = faults.find((one) => matches(one, method, path));
  if (fault?.times !== undefined && --fault.times <= 0) faults.splice(faults.indexOf(fault), 1);
  return fault;
};

/** Under the path "room" phones join the socket's rooms late, or aren't told that they have ("lost"). */
export const joiningFault = (faults: Fault[]) => () => takeFault(faults, '', 'room');

/** What is said on the chat's socket fails under the path "speak_chat"; without a status nobody hears what came of it. */
export const withFaults =
  <Said extends unknown[], Answer>(faults: Fault[], speakChat: (...said: Said) => Answer) =>
  (...said: Said) => {
    const fault = takeFault(faults, '', 'speak_chat');
    if (!fault) return speakChat(...said);
    if (fault.status) return { success: false, ...(fault.body as object) };
    if (fault.lost) speakChat(...said);
    return undefined;
  };

/** Lets chosen requests fail, wait or hang before anything else sees them. Orders always arrive: one of them ends it. */
export const addFaults = (app: FastifyInstance, service: Service, faults: Fault[]) => {
  app.addHook('onRequest', async (request, reply) => {
    if (request.method === 'OPTIONS' || request.url.startsWith('/standin')) return;
    const fault = takeFault(faults, request.method, request.url.split('?')[0] ?? '');
    if (!fault) return;
    const { delay, status, body, lost } = fault;
    if (delay === 'never') await new Promise(() => {});
    else if (delay) await new Promise((resolve) => setTimeout(resolve, delay));
    if (lost) {
      // A browser asks again by itself when a connection ends without a word.
      reply.raw.end = () => {
        reply.raw.flushHeaders();
        setTimeout(() => reply.raw.destroy(), 10);
        return reply.raw;
      };
    }
    if (status) {
      const [path = '', query] = request.url.split('?');
      logRequest(service, request.method, path, Object.fromEntries(new URLSearchParams(query)), reply.raw);
      await reply.code(status).send(body ?? { error: 'This request was told to fail.' });
    }
  });
};
