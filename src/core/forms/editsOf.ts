import { type Failure, isUncertain, type ServerResponse } from '@/core/http/serverResponse';

export const DELETED = 'It has been deleted meanwhile.';

/** A record that can't be read before a save: nothing was sent. */
const unread = ({ status }: ServerResponse): Failure =>
  status === 404
    ? { ok: false, reason: 'rejected', status, data: { error: DELETED } }
    : { ok: false, reason: 'notSent', data: {} };

/** A field may hold several values that belong together. */
export const same = (one: unknown, other: unknown) => one === other || JSON.stringify(one) === JSON.stringify(other);

/**
 * What a screen changes of a record: all that differs from what the server is known to hold, so after a save also first values
 * that were put back. `read` gives the record as it is now, in the form's own fields, or a 404 when it is gone (`mapAnswer`
 * makes one where a list lacks the record). Colleagues may change the record at any time: fields that weren't changed here aren't
 * sent, or go as the server has them now.
 */
export function editsOf<Values extends object>(
  opened: Partial<Values>,
  read: () => Promise<ServerResponse<Partial<Values>>>,
) {
  let held = opened;
  /** The record as it was read last, right before the last save. */
  let seen = opened;
  /** Changes whose answer got lost, and which the record doesn't show. They are sent again with the next save. */
  let lost: Partial<Values> = {};
  const changesIn = (values: Values) => {
    const names = Object.keys({ ...held, ...values }) as (keyof Values)[];
    const changed = names.filter((name) => name in lost || !same(values[name], held[name]));
    return Object.fromEntries(changed.map((name) => [name, values[name]])) as Partial<Values>;
  };
  /** Reads the record. A lost change has arrived if its field differs from before the save, whoever has changed it since. */
  const look = async () => {
    const now = await read();
    if (!now.ok) return now;
    const sent = lost;
    lost = {};
    for (const name of Object.keys(sent) as (keyof Values)[])
      if (same(now.data[name], seen[name])) lost[name] = sent[name];
      else held = { ...held, [name]: sent[name] };
    seen = now.data;
    return now;
  };
  const save = async (
    values: Values,
    request: (changes: Partial<Values>) => Promise<ServerResponse>,
  ): Promise<ServerResponse> => {
    const changes = changesIn(values);
    const answer = await request(changes);
    if (answer.ok) {
      held = { ...held, ...changes };
      lost = {};
    } else if (isUncertain(answer)) {
      lost = changes;
      const now = await look();
      // All changed fields show that the request has arrived. Without a changed field, nothing would show it.
      if (now.ok && Object.keys(changes).length && !Object.keys(lost).length) return { ok: true, data: {} };
    }
    return answer;
  };
  return {
    changesIn,
    isChanged: (values: Values) => Object.keys(changesIn(values)).length > 0,
    /** For a form that shows what others change: the record as it is now, with the changes made here. */
    async catchUp(values: () => Values): Promise<ServerResponse<Partial<Values>>> {
      const now = await look();
      if (!now.ok) return unread(now);
      const data = { ...now.data, ...changesIn(values()) };
      held = now.data;
      return { ok: true, data };
    },
    /** Sends the changes without reading the record first, which `catchUp` has just done. */
    save,
    /** Reads the record first. For a request that takes all fields, `whole` is the record as it is now, with the changes. */
    async saveWhole(
      values: Values,
      request: (whole: Partial<Values>, changes: Partial<Values>) => Promise<ServerResponse>,
    ) {
      const now = await look();
      return now.ok ? save(values, (changes) => request({ ...now.data, ...changes }, changes)) : unread(now);
    },
  };
}

export type Edits<Values extends object> = ReturnType<typeof editsOf<Values>>;
