import { messageService } from '@/core/bus/messageService';
import { rememberUser, tellNobody } from '@/core/community/asker';
import { addPicFormdata, getFormData } from '@/core/forms/formData';
import { apiClient } from '@/core/http/clients';
import type { Query, RequestOptions } from '@/core/http/createClient';
import { sendAgain, type Subject } from '@/core/http/sendAgain';
import type { ServerResponse } from '@/core/http/serverResponse';
import { log } from '@/core/logging/log';
import { leaveOut } from '@/core/records/leaveOut';
import { getState } from '@/core/store/access';

type Fields = Record<string, unknown>;
interface Extra {
  options?: RequestOptions;
  /** For the calls of a sign-in, made before any user is stored. */
  token?: string | null;
  logResponse?: boolean;
}
/**
 * Whether a change may arrive twice. With `sets` or `removes` it goes out once more when its answer got lost. Without them it
 * goes once, as messages, codes, payments and whatever is added must.
 */
interface Change extends Extra {
  /** For a value that is set: the kind of thing and its ids. A newer change of the same isn't overtaken by an older one. */
  sets?: Subject;
  /** The same for one thing that is taken away: the second time it's gone. */
  removes?: Subject;
  /** Nobody else can set this value or bring back what was removed: the change may also go out again after a long wait. */
  alone?: true;
  /** The change is about this phone, whoever uses it: its answer also counts after a sign-out. */
  ofPhone?: true;
}

/** For the few requests that have a body and a query at once. */
export const withQuery = (route: string, query: Record<string, string | undefined>) =>
  `${route}?${Object.entries(query)
    .flatMap(([key, value]) => (value === undefined ? [] : `${key}=${encodeURIComponent(value)}`))
    .join('&')}`;

/** A picture of this phone; one that is already on the server has no `uri` and is not sent again. */
export type NewPicture = Parameters<typeof addPicFormdata>[2];

const formOf = (fields: Fields | FormData) => (fields instanceof FormData ? fields : getFormData(fields));

/** The fields first, then the picture, if it is a new one. */
export function withPicture(fields: Fields, name: string, picture: NewPicture) {
  const form = getFormData(fields);
  addPicFormdata(form, name, picture);
  return form;
}

/** A TV box, or where one may stand. */
const namesPlace = (field: string) => /^(switch|room|facility_sub_room)_ids?$/.test(field);

/** Tells when an apartment or a TV box is refused: what the app knows of them may be out of date. */
async function noticing<Data>(fields: object = {}, request: Promise<ServerResponse<Data>>) {
  const answer = await request;
  if (!answer.ok && answer.status === 403 && Object.keys(fields).some(namesPlace))
    messageService.send({ type: 'PLACE_REFUSED' });
  return answer;
}

// The vocabulary of the API objects: one line an endpoint.

type EntryOf<List> = List extends (infer Entry)[] ? Entry : never;
type KeyOf<Entry> = Entry extends unknown[] ? never : Entry extends object ? keyof Entry & string : never;
/** A field's name, or the way to one in a record within, such as "resident.id". */
type Field<Entry> = Entry extends unknown
  ? KeyOf<Entry> | { [Key in KeyOf<Entry>]: `${Key}.${Field<NonNullable<Entry[Key]>>}` }[KeyOf<Entry>]
  : never;

const lacks = (entry: unknown, field: string) => {
  const value = field.split('.').reduce((held, key) => (held as Fields | null | undefined)?.[key], entry);
  return value === undefined || value === null || value === '';
};

interface Reading<Data> extends Extra {
  /** The field that holds the answer's list, or true if the body is the list. An answer without the list counts as failed. */
  list?: Data extends unknown[] ? true : keyof Data;
  /**
   * The fields that each entry of the list must have. Entries that lack one are left out, so that one odd record hides nothing
   * else. For a list that is saved as a whole, name only what its save sends: the save deletes what was left out. Without
   * `list`, the answer itself must have these fields.
   */
  needs?: readonly Field<Data | EntryOf<Data extends unknown[] ? Data : Data[keyof Data]>>[];
}

export async function get<Data>(
  route: string,
  query: Query = {},
  { options, token, logResponse, list, needs = [] }: Reading<Data> = {},
): Promise<ServerResponse<Data>> {
  const answer = await noticing(query, apiClient.getData<Data>(route, query, options, token, { logResponse }));
  if (!answer.ok) return answer;
  const isOdd = (entry: unknown) => needs.some((field) => lacks(entry, field));
  const unreadable = { ok: false, reason: 'unreadable', status: answer.status, data: {} } as const;
  if (list === undefined) return isOdd(answer.data) ? unreadable : answer;
  const found: unknown = list === true ? answer.data : answer.data[list as keyof Data];
  if (!Array.isArray(found)) return unreadable;
  if (!needs.length) return answer;

  const usable = leaveOut<unknown>(found, isOdd);
  if (usable.length < found.length) log.error('Left out for want of', needs, route, found.length - usable.length);
  // A list that lost all its entries isn't empty but unreadable, unless earlier pages have some.
  if (found.length && !usable.length && !(Number(query.page) > 1)) return unreadable;
  return { ...answer, data: list === true ? (usable as Data) : { ...answer.data, [String(list)]: usable } };
}

/** A change whose answer comes when its user has left counts as not sent: nothing more is done in the next one's name. */
async function forItsUser<Data>(answer: Promise<ServerResponse<Data>>): Promise<ServerResponse<Data>> {
  const sameUser = rememberUser();
  const given = await answer;
  if (sameUser()) return given;
  tellNobody();
  return { ok: false, reason: 'notSent', data: {} };
}

const sendChange = <Data>(
  { sets, removes, alone, ofPhone, options }: Change,
  send: () => Promise<ServerResponse<Data>>,
) => {
  const about = sets ?? removes;
  const answer = about ? sendAgain({ about, send, gone: removes && 404, alone, signal: options?.signal }) : send();
  return ofPhone ? answer : forItsUser(answer);
};

/** Without fields there is no body: Android fails on a form without any part. */
export const post = <Data>(route: string, fields?: Fields | FormData, change: Change = {}) => {
  const body = fields && formOf(fields);
  const { options, token, logResponse } = change;
  const send = () => apiClient.postData<Data>(route, body, options, token, { logResponse });
  return noticing(fields, sendChange(change, send));
};
export const postJson = <Data>(route: string, body: Fields, { options, token }: Extra = {}) =>
  forItsUser(apiClient.postData<Data>(route, body, options, token));
export const put = <Data>(route: string, fields: Fields | FormData, change: Change = {}) => {
  const body = formOf(fields);
  return sendChange(change, () => apiClient.putData<Data>(route, body, change.options));
};
/** Removes one thing. `gone` is what the server answers once it's gone. */
export const remove = <Data>(route: string, query: Query = {}, { gone = 404 } = {}) =>
  forItsUser(
    sendAgain({
      about: [route, ...Object.values(query)],
      send: () => apiClient.deleteData<Data>(route, query),
      gone,
      alone: true,
    }),
  );

export const selectedCommunity = () => getState().user.selectedCommunityId;
/** The selected community behind the caller's fields, whatever these say. */
export const inCommunity = (fields: Fields = {}) => ({ ...fields, facility_id: selectedCommunity() });
/** The selected community, unless the caller's fields name another. */
export const here = (fields: Fields = {}) => ({ facility_id: selectedCommunity(), ...fields });

const hasModule = (...names: string[]) => {
  const { profile, moduleConfig } = getState().user;
  return Boolean(profile) && names.some((name) => moduleConfig?.includes(name));
};

/** The answer to what the package or the role doesn't allow, given without asking the server. */
export const refused = {
  ok: false as const,
  reason: 'notSent' as const,
  status: 403,
  data: {},
  message: 'Unauthorised Access',
};

/**
 * Sends the request only when the community's package has one of the modules. Else it answers by itself, without a
 * status: with the empty record that its callers read, or as a failure where they look at `ok`.
 */
export async function gated<Data>(
  modules: string | string[],
  refusal: { empty: Data } | 'fails',
  request: () => Promise<ServerResponse<Data>>,
): Promise<ServerResponse<Data>> {
  if (hasModule(...[modules].flat())) return request();
  return refusal === 'fails' ? refused : { ok: true, data: refusal.empty };
}
