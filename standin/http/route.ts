import type { Service } from '../service';
import type { Account } from '../world/records';
import type { World } from '../world/world';

export interface Upload {
  filename: string;
  type: string;
  data: Buffer;
}

/** One request, as the answers see it: query and form are one record of texts, whatever the method. */
export interface Call {
  service: Service;
  world: World;
  token: string;
  /** The signed-in account. Routes open to anyone never read it. */
  user: Account;
  input: Record<string, string>;
  json: unknown;
  files: Record<string, Upload>;
  /** The community asked about: `facility_id`, else the account's first. */
  communityId: string;
}

/**
 * Who may ask: "client" has registered its device, "staff" and "admin" work for the community asked about. A list: its
 * administrators, and staff whose role has one of these permissions.
 */
export type Access = 'anyone' | 'client' | 'user' | 'staff' | 'admin' | readonly string[];

export const forSettings = ['facility_settings'];
export const forRooms = ['room_preferences', 'resident_preferences', 'resident_edit', 'apt_remote_config'];

/** A row of the route table. The answer is the JSON body, or computes it. */
export type Route = [request: `${'GET' | 'POST' | 'PUT' | 'DELETE'} /${string}`, access: Access, answer: unknown];

export class Refusal extends Error {
  constructor(
    readonly status: number,
    readonly body: Record<string, unknown>,
  ) {
    super(JSON.stringify(body));
  }
}

export const refuse = (status: number, body: Record<string, unknown> | string): never => {
  throw new Refusal(status, typeof body === 'string' ? { error: body } : body);
};

export const notFound = () => refuse(404, 'Record not found');

/** An answer that is no JSON: a report, a table, a picture. */
export class FileAnswer {
  constructor(
    readonly type: string,
    readonly data: Buffer | string,
  ) {}
}

export const ok = { success: true };
export const isTrue = (text: string | undefined) => text === 'true' || text === '1';
/** "1,2,3" as a list; the texts that stand for nothing are left out. */
export const listOf = (text: string | undefined) =>
  (text ?? '')
    .split(',')
    .map((id) => id.trim())
    .filter((id) => !isNothing(id));
export const isNothing = (text: string | undefined) =>
  text === undefined || ['', 'null', 'undefined', 'NaN'].includes(text);

/** One page of a list; page numbers begin at 1 and no number means the first. */
export const page = <T>(items: T[], input: Record<string, string>, size = 10): T[] => {
  const perPage = Number(input.per_page) || size;
  const from = (Math.max(1, Number(input.page) || 1) - 1) * perPage;
  return items.slice(from, from + perPage);
};
