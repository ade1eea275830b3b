import { useSyncExternalStore } from 'react';

import type { ServerResponse } from '@/core/http/serverResponse';
import type { servicePlan as billing } from '@/core/records/billing';

import { forgetRecord, lookAtRecord, renewRecord } from './billingRecord';
import type { Refusable } from './servicePlanApi';

let moving = false;
const listeners = new Set<() => void>();
function setMoving(next: boolean) {
  moving = next;
  for (const listener of listeners) listener();
}

/**
 * Does something about money unless something is under way: a second press, also on a screen that was left and opened again,
 * does nothing. A busy state of the screen would only be there with its next drawing.
 */
export async function oncePressed(work: () => Promise<unknown>) {
  if (moving) return;
  setMoving(true);
  await work().finally(() => setMoving(false));
}

/** Whether something about money is under way. */
export const useMoving = () =>
  useSyncExternalStore(
    (listener) => {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
    () => moving,
  );

interface Move<Data> {
  request: () => Promise<ServerResponse<Data>>;
  accepts?: (data: Data) => boolean;
  /** How the billing record tells that it was done; undefined where it can't. */
  shows: (record: billing) => boolean | undefined;
  /** The record is gone with the membership. */
  ends?: boolean;
}

const isRefusal = (data: Refusable) => Boolean(data.error_message);

/**
 * Sends a request that moves money, once. Where nobody can tell from the answer what came of it, the billing record does:
 * "unknown" means that it couldn't be read either.
 */
export async function moveMoney<Data extends object>({ request, accepts, shows, ends }: Move<Data>) {
  const answer = await request();
  if (answer.ok) {
    const accepted = accepts ? accepts(answer.data) : !isRefusal(answer.data);
    // Until the new record is there, nobody may read the old price.
    if (accepted) forgetRecord();
    if (!ends || !accepted) void renewRecord();
    return accepted ? 'done' : 'refused';
  }
  if (answer.reason === 'notSent') return 'refused';
  // A server in trouble may have done it before.
  if (answer.reason === 'rejected' && (answer.status ?? 0) < 500) {
    void renewRecord();
    return 'refused';
  }
  const record = await lookAtRecord(shows);
  if (!record) forgetRecord();
  const done = record && shows(record);
  return done === undefined ? 'unknown' : done ? 'done' : 'refused';
}
