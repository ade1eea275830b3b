import type { Socket } from 'socket.io';

import { Refusal } from './http/route';
import type { Service } from './service';

/** Phones and pages may say anything. What goes wrong with it is written down, and the service goes on. */
export const outlive = async (what: string, work: () => unknown, failed?: () => void) => {
  try {
    await work();
  } catch (error) {
    if (!(error instanceof Refusal)) console.error(`${what}:`, error);
    failed?.();
  }
};

type Acknowledge = ((answer: unknown) => void) | undefined;

/** Handles what a socket says; who waits for an answer gets one. */
export const hear = (socket: Socket, event: string, handle: (said: unknown, done: Acknowledge) => unknown) =>
  socket.on(event, (said: unknown, answer: unknown) => {
    const done = typeof answer === 'function' ? (answer as Acknowledge) : undefined;
    void outlive(
      event,
      () => handle(said, done),
      () => done?.({ success: false }),
    );
  });

/** Does something after a while, but not in the next world. */
export const later = (service: Service, milliseconds: number, work: () => unknown) => {
  const { world } = service;
  setTimeout(() => service.world === world && void outlive('Later', work), milliseconds).unref();
};
