import type { ServerResponse } from 'node:http';

import type { Service } from '../service';

export interface SocketInfo {
  user: string;
  rooms: string[];
}

export interface LoggedRequest {
  method: string;
  path: string;
  fields: Record<string, string>;
  /** Of the answer; absent while there is none, and when it was lost. */
  status?: number;
}

const SECRETS = /password|otp|token|connect_code/;
const KEPT = 500;

export const logRequest = (
  { requests }: Service,
  method: string,
  path: string,
  input: Record<string, string>,
  answer: ServerResponse,
) => {
  const fields = Object.entries(input).map(([name, value]) => [name, SECRETS.test(name) ? '…' : value]);
  const request: LoggedRequest = { method, path, fields: Object.fromEntries(fields) };
  answer.once('finish', () => (request.status = answer.statusCode));
  requests.push(request);
  if (requests.length > KEPT) requests.shift();
};
