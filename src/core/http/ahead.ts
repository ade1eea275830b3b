import { envConfig } from '@/core/config/envConfig';

import type { Call } from './createClient';
import type { ServerResponse } from './serverResponse';

/** Later an answer may be out of date. */
const KEPT = 30_000;
const asked = new Map<string, { at: number; answer: Promise<ServerResponse<unknown>> }>();

const keyOf = (address: string, { path, query = {} }: Call) => `${address} ${path} ${Object.entries(query).join('&')}`;

/** Keeps what was asked for before anybody needs it, for the first who does. */
export function keepAhead(address: string, call: Call, answer: Promise<ServerResponse<unknown>>) {
  asked.set(keyOf(address, call), { at: Date.now(), answer });
}

/**
 * The answer to what was asked ahead. Nothing if it wasn't asked, or failed soon: then it is worth asking again. After a whole
 * timeout the failure counts, so that the user doesn't wait for a second one.
 */
export async function takeAhead<Data>(address: string, call: Call) {
  const key = keyOf(address, call);
  const found = asked.get(key);
  asked.delete(key);
  if (!found || Date.now() - found.at > KEPT) return undefined;
  const answer = (await found.answer) as ServerResponse<Data>;
  return answer.ok || Date.now() - found.at >= envConfig.api_timeout ? answer : undefined;
}

/** Another user must not get it. */
export const forgetAhead = () => asked.clear();
